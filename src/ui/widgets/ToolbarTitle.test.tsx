import { render, screen } from "@testing-library/react-native";
import { Dimensions, StyleSheet, Text } from "react-native";
import { ToolbarTitle } from "./ToolbarTitle";

it.each([
  ["as large as the others", 1, 30, 18, undefined],
  ["smaller when it would need a second line", 1, 17, 16.2, undefined],
  ["cut off when that does not help", 1, 10, 14.4, 1],
  ["no larger than usual when the phone's text size is large", 1.5, 13, 12.06, undefined],
])("a title is %s", (_, fontScale, largestThatFits, fontSize, numberOfLines) => {
  Dimensions.set({ window: { ...Dimensions.get("window"), fontScale } });
  function getBoundingClientRect(this: Text) {
    const isTooLong = Number(StyleSheet.flatten(this.props.style).fontSize) > largestThatFits;
    return { height: isTooLong ? 80 : 30 };
  }
  Object.assign(Text.prototype, { getBoundingClientRect });
  render(<ToolbarTitle title="Les meues dades personals" />);
  const title = screen.getByRole("header");
  expect(title).toHaveStyle({ fontSize });
  expect(title.props.numberOfLines).toBe(numberOfLines);
});
