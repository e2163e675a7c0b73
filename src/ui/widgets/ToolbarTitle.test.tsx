import { render, screen } from "@testing-library/react-native";
import { StyleSheet, Text } from "react-native";
import { ToolbarTitle } from "./ToolbarTitle";

it.each([
  ["as large as the others", 30, 18, undefined],
  ["smaller where it would need a second line", 17, 16.2, undefined],
  ["cut where that does not help", 10, 14.4, 1],
])("a title is %s", (_, largestThatFits, fontSize, numberOfLines) => {
  function getBoundingClientRect(this: Text) {
    const isTooLong = Number(StyleSheet.flatten(this.props.style).fontSize) > largestThatFits;
    return { height: isTooLong ? 80 : 40 };
  }
  Object.assign(Text.prototype, { getBoundingClientRect });
  render(<ToolbarTitle title="Les meues dades personals" />);
  const title = screen.getByRole("header");
  expect(title).toHaveStyle({ fontSize });
  expect(title.props.numberOfLines).toBe(numberOfLines);
});
