import { act, render, screen } from "@testing-library/react-native";
import { DURATION, OBToast } from "./OBToast";

// Fading takes no time in these tests.
beforeEach(() => {
  jest.useFakeTimers();
  render(<OBToast />);
});
afterEach(() => jest.useRealTimers());

const show = (...message: Parameters<typeof OBToast.show>) => act(() => OBToast.show(...message));
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it("appears, stays long enough to be read, and disappears by itself", () => {
  const onGone = jest.fn();
  show("Lista guardada", undefined, onGone);
  pass(1700);
  expect(screen.getByText("Lista guardada")).toBeOnTheScreen();
  expect(onGone).not.toHaveBeenCalled();
  pass(200);
  expect(screen.queryByText("Lista guardada")).toBeNull();
  expect(onGone).toHaveBeenCalledTimes(1);
});

it("shows a new message for its full time, whatever was there before", () => {
  const onFirstGone = jest.fn();
  show("Uno", undefined, onFirstGone);
  pass(1500);
  show("Dos");
  pass(1700);
  expect(screen.getByText("Dos")).toBeOnTheScreen();
  pass(200);
  expect(screen.queryByText("Dos")).toBeNull();
  expect(onFirstGone).not.toHaveBeenCalled();
});

it("keeps a message without end until it is closed", () => {
  show("Sin fin", DURATION.FOREVER);
  pass(60_000);
  expect(screen.getByText("Sin fin")).toBeOnTheScreen();
  act(() => OBToast.selfReference?.close());
  pass(800);
  expect(screen.queryByText("Sin fin")).toBeNull();
});
