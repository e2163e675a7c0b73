import { fireEvent, render, screen } from "@testing-library/react-native";
import { Keyboard, StyleSheet, Text } from "react-native";
import { AboveKeyboard } from "./AboveKeyboard.android";

it("ends above a keyboard that is open already when a dialog opens", () => {
  jest.spyOn(Keyboard, "metrics").mockReturnValue({ screenX: 0, screenY: 500, width: 390, height: 300 });
  render(
    <AboveKeyboard>
      <Text>Aceptar</Text>
    </AboveKeyboard>,
  );
  const view = screen.root;
  fireEvent(view, "layout", { nativeEvent: { layout: { x: 0, y: 40, width: 390, height: 780 } } });
  expect(StyleSheet.flatten(view.props.style).paddingBottom).toBe(320);
});
