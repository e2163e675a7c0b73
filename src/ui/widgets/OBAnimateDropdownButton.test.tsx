import { fireEvent, render, screen } from "@testing-library/react-native";
import { Dimensions, Text } from "react-native";
import { OBAnimateDropdownButton } from "./OBAnimateDropdownButton";

const CLOSED = 100;
const OPEN = 300;

const layout = (height: number) => ({ nativeEvent: { layout: { height } } });
/** Where the finger is when the panel has this height. 35 is the height of the bar above the content. */
const fingerAt = (height: number) => ({
  nativeEvent: { pageX: 0, pageY: Dimensions.get("window").height - 35 - height },
});

function touch(...heights: number[]) {
  const details = screen.getByText("Descuentos");
  fireEvent(details, "responderGrant", fingerAt(0));
  for (const height of heights) fireEvent(details, "responderMove", fingerAt(height));
  fireEvent(details, "responderRelease", fingerAt(heights.at(-1) ?? 0));
}

const isOpen = () => screen.getByRole("button", { name: "Detalles" }).props.accessibilityState.expanded;

beforeEach(() => {
  render(
    <OBAnimateDropdownButton everShowView={<Text>Total</Text>}>
      <Text>Descuentos</Text>
    </OBAnimateDropdownButton>,
  );
  fireEvent(screen.getByText("Descuentos"), "layout", layout(OPEN));
  fireEvent(screen.getByText("Total"), "layout", layout(CLOSED));
});

it("opens and closes with a tap", () => {
  expect(isOpen()).toBe(false);
  // A finger never rests quite still.
  touch(0, 5);
  expect(isOpen()).toBe(true);
  touch();
  expect(isOpen()).toBe(false);
});

it.each([
  ["opens from the middle on", [150, 200], true],
  ["closes just below the middle", [290, 199], false],
  ["closes when the finger leaves below the panel", [250, -50], false],
  ["opens when the finger leaves above it", [150, 900], true],
])("after a drag, the panel %s", (_, heights, isOpenAfterwards) => {
  touch(...heights);
  expect(isOpen()).toBe(isOpenAfterwards);
});

it.each([
  ["Total", CLOSED + 20],
  ["Descuentos", OPEN + 20],
])("closes when its content changes its height: %s", (name, height) => {
  touch();
  fireEvent(screen.getByText(name), "layout", layout(height));
  expect(isOpen()).toBe(false);
});
