import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import { Dimensions, Platform, ScrollView } from "react-native";
import { SwipePager, type SwipePagerHandle } from "./SwipePager";

const FOLDED = { width: 317, height: 800, scale: 1, fontScale: 1 };
const UNFOLDED = { ...FOLDED, width: 673 };

it.each(["android", "ios"] as const)("stays on its page when an %s window becomes wider", (system) => {
  jest.useFakeTimers();
  jest.replaceProperty(Platform, "OS", system);
  Dimensions.set({ window: FOLDED });
  const onChange = jest.fn();
  render(<SwipePager count={2} index={1} onChange={onChange} ahead={1} renderPage={() => null} />);
  const pager = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.spyOn(pager.instance, "scrollTo");

  // The two narrow pages fit into the wide window side by side, so the system moves them to their beginning.
  const move = () =>
    fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x: 0 }, layoutMeasurement: { width: 673 } } });
  move();
  act(() => Dimensions.set({ window: UNFOLDED }));
  if (system === "android") move();
  jest.runAllTimers();

  expect(onChange).not.toHaveBeenCalled();
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 673, animated: false });
});

it("takes no late word of an earlier page for a swipe", () => {
  const onChange = jest.fn();
  const pager = createRef<SwipePagerHandle>();
  render(<SwipePager ref={pager} count={2} index={0} onChange={onChange} ahead={1} renderPage={() => null} />);
  const { width } = Dimensions.get("window");
  const reach = (page: number) =>
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: { contentOffset: { x: page * width }, layoutMeasurement: { width } },
    });

  act(() => pager.current?.goTo(1));
  act(() => pager.current?.goTo(0));
  reach(1);
  expect(onChange).toHaveBeenLastCalledWith(0);
  reach(0);
  reach(1);
  expect(onChange).toHaveBeenLastCalledWith(1);
});
