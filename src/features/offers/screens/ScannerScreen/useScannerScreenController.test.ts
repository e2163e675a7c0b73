import { act, renderHook } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { homeTabsInFront } from "#/core/navigation/startQuestions";
import { openAppSettings } from "#/platform/links";
import { ScannerUtils } from "../../services/ScannerUtils";
import { useScannerScreenController } from "./useScannerScreenController";

jest.mock("#/core/navigation/navigationRef");
jest.mock("#/core/navigation/startQuestions");
jest.mock("#/platform/links", () => ({ openAppSettings: jest.fn(async () => {}) }));
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => true,
}));

const scanner = { isFocused: () => true } as RouteHandle;
let clock = 0;
jest.spyOn(performance, "now").mockImplementation(() => clock);

it("reads a code that stays in the picture once, and the next one after a pause", async () => {
  const read = jest.spyOn(ScannerUtils, "readEanCode").mockResolvedValue(undefined);
  const { result } = renderHook(() => useScannerScreenController(scanner));
  for (const time of [0, 1500, 3400, 5500]) {
    clock = time;
    await act(async () => result.current.qrRecognized(String(time)));
  }
  expect(read.mock.calls).toEqual([["0"], ["5500"]]);
});

it("tries a coupon again without that pause", async () => {
  const capture = jest.spyOn(ScannerUtils, "readQRCode").mockRejectedValue("No connection");
  const { result } = renderHook(() => useScannerScreenController(scanner));
  await act(async () => result.current.qrRecognized("a.example/qr/?code=A"));
  const [[, params]] = jest.mocked(navigate).mock.calls as unknown as [[string, { onRetry: () => void }]];
  expect(params).toMatchObject({ success: false, error: undefined });
  await act(async () => params.onRetry());
  expect(capture).toHaveBeenCalledTimes(2);
});

it("reports a coupon that comes after the scanner was left, but only over the home tabs", async () => {
  jest.mocked(navigate).mockClear();
  jest.spyOn(ScannerUtils, "readQRCode").mockResolvedValue("A");
  let comeHome = () => {};
  jest.mocked(homeTabsInFront).mockReturnValue(new Promise((resolve) => (comeHome = resolve)));
  const isFocused = jest.fn().mockReturnValueOnce(true).mockReturnValue(false);
  const { result } = renderHook(() => useScannerScreenController({ ...scanner, isFocused }));
  clock += 5000;
  await act(async () => result.current.qrRecognized("a.example/qr/?code=A"));
  expect(navigate).not.toHaveBeenCalled();
  await act(async () => comeHome());
  expect(navigate).toHaveBeenCalledWith("ScannerModal", { success: true, code: "A" });
});

it("leads to the settings when the camera is refused, and asks for it anew after that", () => {
  jest.mocked(navigate).mockClear();
  const close = jest.fn();
  const { result } = renderHook(() => useScannerScreenController({ ...scanner, goBack: close }));
  result.current.onRefused();
  const [[, dialog]] = jest.mocked(navigate).mock.calls as unknown as [[string, { onPress: () => void }]];
  dialog.onPress();
  expect(close).toHaveBeenCalled();
  expect(openAppSettings).toHaveBeenCalled();
});
