import { renderHook } from "@testing-library/react-native";
import { addListener } from "#/core/navigation/eventBus";
import { navigate } from "#/core/navigation/navigationRef";
import { restartApp } from "#/platform/appControl";
import { onAppStateChange } from "#/platform/appState";
import { useResetAppIfBackground } from "./useResetAppIfBackground";

jest.mock("#/core/navigation/navigationRef");
jest.mock("#/platform/appControl");
jest.mock("#/platform/appState", () => ({ ...jest.requireActual("#/platform/appState"), onAppStateChange: jest.fn() }));

it.each([
  ["goes on as it was after a short while, even at midnight", 0.9, []],
  ["tells the open pages when a new day has begun", 9, ["new day"]],
  ["closes all modals and starts anew after more than a day", 25, ["MainStack", "restart"]],
])("%s", (_, hours, expected) => {
  jest.useFakeTimers({ now: new Date(2027, 2, 9, 23, 30) });
  const done: string[] = [];
  jest.mocked(restartApp).mockImplementation(async () => void done.push("restart"));
  jest.mocked(navigate).mockImplementation(((screen: string) => void done.push(screen)) as typeof navigate);
  const stopListening = addListener("NewDay", () => done.push("new day"));
  renderHook(useResetAppIfBackground);
  const [setAppState] = jest.mocked(onAppStateChange).mock.lastCall ?? [];
  setAppState?.("background");
  jest.setSystemTime(Date.now() + hours * 3_600_000);
  setAppState?.("active");
  jest.advanceTimersByTime(1000);
  expect(done).toEqual(expected);
  stopListening();
  jest.useRealTimers();
});
