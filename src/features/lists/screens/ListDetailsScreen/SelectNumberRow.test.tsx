/*
 * Presses the buttons of SelectNumberRow with values inside, at and beyond the limits, and checks
 * which quantity it asks for and how it writes it.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { OBToast } from "#/ui/toast/OBToast";
import { SelectNumberRow } from "./SelectNumberRow";

// Each case holds a title, then value, minimum, maximum and interval, then the button's spoken
// label and the values asked for. An empty array means that the callback must stay silent.
it.each([
  ["less", [2, 1, 9, 1], "Menos cantidad", [1]],
  ["less than the least", [0.5, 0.5, 9, 0.5], "Eliminar", [0]],
  ["more without rounding errors", [0.1, 0.1, 9, 0.2], "Más cantidad", [0.3]],
  ["more than the most", [8, 1, 9, 2], "Más cantidad", [9]],
  ["more, and still too little", [0.1, 1, 9, 0.2], "Más cantidad", []],
  ["less, and still too much", [12, 1, 9, 1], "Menos cantidad", []],
])("asks for %s", (_, [value, minValue, maxValue, interval], button, expected) => {
  const onChangeValue = jest.fn();
  const show = jest.spyOn(OBToast, "show").mockReturnValue();
  render(<SelectNumberRow {...{ value, minValue, maxValue, interval, onChangeValue }} />);
  fireEvent.press(screen.getByRole("button", { name: button }));
  expect(onChangeValue.mock.calls.flat()).toEqual(expected);
  // The toast is due just when the maximum is what was asked for; with an empty array expected[0]
  // is undefined, so none may show.
  expect(show).toHaveBeenCalledTimes(expected[0] === maxValue ? 1 : 0);
  show.mockRestore();
});

it("writes the value with a decimal comma and its unit", () => {
  render(
    <SelectNumberRow value={1.5} minValue={1} maxValue={9} interval={1} onChangeValue={() => {}} valueSuffix="kg" />,
  );
  expect(screen.getByText("1,5\u00A0kg")).toBeOnTheScreen();
});
