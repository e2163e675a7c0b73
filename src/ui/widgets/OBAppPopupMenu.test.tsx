import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { BackHandler, Dimensions, Modal, StyleSheet, View } from "react-native";
import type { ReactTestInstance } from "react-test-renderer";
import { OBAppPopupMenu } from "./OBAppPopupMenu";
import { PickerField } from "./PickerField";

beforeEach(() => {
  jest.spyOn(View.prototype, "measureInWindow").mockImplementation((done) => done(300, 50, 35, 35));
});

const open = () => fireEvent.press(screen.getByRole("button", { name: "Más opciones" }));

it("runs the chosen option after the menu has closed", () => {
  const calls: string[] = [];
  const share = { text: "Compartir", onPress: () => calls.push("share") };
  render(<OBAppPopupMenu buttons={[undefined, share, false]} onSelect={() => calls.push("selected")} />);

  open();
  fireEvent.press(screen.getByText("Compartir"));
  expect(screen.queryByText("Compartir")).toBeNull();
  expect(calls).toEqual([]);
  act(() => screen.UNSAFE_getByType(Modal).props.onDismiss());
  expect(calls).toEqual(["share", "selected"]);
});

it("closes with the back button, which would otherwise close the screen beneath", () => {
  const listen = jest.spyOn(BackHandler, "addEventListener");
  render(<OBAppPopupMenu buttons={[{ text: "Compartir" }]} />);
  open();
  act(() => expect(listen.mock.lastCall?.[1]({ type: "hardwareBackPress", timeStamp: 0 })).toBe(true));
  expect(screen.queryByText("Compartir")).toBeNull();
});

it("opens above a field near the bottom of the screen, and marks the field's value", () => {
  const { height } = Dimensions.get("window");
  const field = { y: height - 100, height: 48 };
  jest.spyOn(View.prototype, "measureInWindow").mockImplementation((done) => done(15, field.y, 300, field.height));
  render(<PickerField label="Tipo de vía" value="Plaza" list={[{ text: "Calle" }, { text: "Plaza" }]} />);

  fireEvent.press(screen.getByRole("button", { name: "Tipo de vía. Plaza" }));
  const placed = () => screen.UNSAFE_getAllByType(View).find(({ props }) => "top" in StyleSheet.flatten([props.style]));
  fireEvent(placed() as ReactTestInstance, "layout", { nativeEvent: { layout: { height: 98 } } });
  expect(StyleSheet.flatten(placed()?.props.style).top).toBe(field.y - 98);
  expect(screen.getByRole("radio", { checked: true })).toHaveTextContent("Plaza");
});

it("loads missing options instead of opening an empty menu", () => {
  const load = jest.fn();
  const { rerender } = render(<OBAppPopupMenu buttons={[]} blockPressFunction={load} />);
  open();
  open();
  expect(load).toHaveBeenCalledTimes(2);

  rerender(<OBAppPopupMenu buttons={[{ text: "Calle" }]} />);
  expect(screen.queryByText("Calle")).toBeNull();
  open();
  expect(screen.getByText("Calle")).toBeTruthy();
});
