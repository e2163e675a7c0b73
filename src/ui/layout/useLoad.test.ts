import { act, renderHook } from "@testing-library/react-native";
import { useLoad } from "./useLoad";

/** A promise that the test resolves. */
function later<Answer>() {
  let settle = (_: Answer) => {};
  const promise = new Promise<Answer>((resolve) => {
    settle = resolve;
  });
  return { promise, resolve: (answer: Answer) => act(async () => settle(answer)) };
}

describe("useLoad", () => {
  it("takes only the answer to the latest request", async () => {
    const answers = { a: later<string>(), b: later<string>() };
    const { result, rerender } = renderHook(({ id }: { id: "a" | "b" }) => useLoad(() => answers[id].promise, id), {
      initialProps: { id: "a" },
    });
    rerender({ id: "b" });
    await answers.b.resolve("new");
    await answers.a.resolve("old");
    expect(result.current).toMatchObject({ answer: "new", isLoading: false });
    rerender({ id: "a" });
    expect(result.current).toMatchObject({ answer: undefined, isLoading: true });
  });

  it("ends a pull to refresh even if the state has received the answer meanwhile", async () => {
    const pulled = later<string>();
    const load = jest.fn(async () => "first");
    const { result, rerender } = renderHook(
      ({ isHeld }: { isHeld: boolean }) => useLoad(load, String(isHeld), undefined, isHeld),
      {
        initialProps: { isHeld: false },
      },
    );
    await act(async () => {});
    load.mockReturnValueOnce(pulled.promise);
    act(() => void result.current.reload());
    expect(result.current.isRefreshing).toBe(true);
    rerender({ isHeld: true });
    await pulled.resolve("second");
    expect(result.current.isRefreshing).toBe(false);
  });

  it("keeps the last answer when a reload fails", async () => {
    const load = jest.fn(async () => "first");
    const { result } = renderHook(() => useLoad(load));
    await act(async () => {});
    load.mockRejectedValueOnce("down");
    await act(() => result.current.reload());
    expect(result.current).toMatchObject({ answer: "first", failure: "down", isRefreshing: false });
    await act(() => result.current.reload());
    expect(result.current.failure).toBeUndefined();
    load.mockRejectedValueOnce(undefined);
    await act(() => result.current.reload());
    expect(result.current.failure).toBeDefined();
  });
});
