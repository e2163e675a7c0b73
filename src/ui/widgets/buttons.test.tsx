import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { AppColors } from "#/ui/theme/AppColors";
import { CheckboxButton } from "./CheckboxButton";
import { OBButton } from "./OBButton";
import { OBRadioButton } from "./OBRadioButton";
import { OBTouchableImage } from "./OBTouchableImage";
import { RoundedButton } from "./RoundedButton";
import { TextButton } from "./TextButton";

describe("presses", () => {
  const onPress = jest.fn();
  beforeEach(() => onPress.mockClear());

  it.each<[string, () => ReactElement, number]>([
    ["a grey main button still counts them", () => <OBButton text="OK" enabled={false} onPress={onPress} />, 1],
    ["a blocked main button ignores them", () => <OBButton text="OK" touchable onPress={onPress} />, 0],
    ["a loading main button ignores them", () => <OBButton text="OK" isLoading onPress={onPress} />, 0],
    ["a loading text button counts them", () => <TextButton accessibilityLabel="OK" loading onPress={onPress} />, 1],
    [
      "a disabled radio button ignores them",
      () => <OBRadioButton accessibilityLabel="OK" disabled onPress={onPress} />,
      0,
    ],
    [
      "the settings of the touch area have the last word",
      () => <OBTouchableImage accessibilityLabel="OK" onPress={onPress} touchableProps={{ disabled: true }} />,
      0,
    ],
  ])("%s", (_, draw, times) => {
    render(draw());
    fireEvent.press(screen.getByLabelText("OK"));
    expect(onPress).toHaveBeenCalledTimes(times);
  });

  it.each<[string, () => ReactElement]>([
    ["text", () => <TextButton accessibilityLabel="OK" />],
    ["rounded", () => <RoundedButton accessibilityLabel="OK" />],
    ["checkbox", () => <CheckboxButton accessibilityLabel="OK" />],
  ])("a %s button without an action is disabled", (_, draw) => {
    render(draw());
    expect(screen.getByLabelText("OK")).toBeDisabled();
  });
});

it.each([
  ["orange", {}, AppColors.ORANGE_F8951D],
  ["darker with a picture", { image: 1 }, AppColors.ORANGE_EE7128],
  ["grey when switched off, also with a picture", { image: 1, enabled: false }, AppColors.GREY_6C6C6C],
  ["the caller's own colour above all", { enabled: false, style: { backgroundColor: "red" } }, "red"],
])("the main button is %s", (_, props, backgroundColor) => {
  render(<OBButton text="OK" {...props} />);
  expect(screen.getByRole("button")).toHaveStyle({ backgroundColor });
});
