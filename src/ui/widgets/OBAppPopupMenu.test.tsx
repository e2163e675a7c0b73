import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Modal, View } from "react-native";
import { OBAppPopupMenu } from "./OBAppPopupMenu";

beforeEach(() => {
  jest.spyOn(View.prototype, "measureInWindow").mockImplementation((done) => done(300, 50, 35, 35));
});

const open = () => fireEvent.press(screen.getByRole("button", { name: "Más opciones" }));

it("runs the option that was picked, once the list has gone", () => {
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

it("loads missing options in place of opening an empty list", () => {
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
