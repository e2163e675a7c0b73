import { act, renderHook } from "@testing-library/react-native";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { OBScreenTrackingUtil } from "#/features/notifications/services/OBScreenTrackingUtil";
import { logScreenView, setUserProperties } from "#/platform/analytics";
import { setCrashScreen, setCrashUser } from "#/platform/crashReporter";
import { InStore } from "#/ui/testing/InStore";
import { useAppNavigationContainer } from "./useAppNavigationContainer";

jest.mock("#/platform/analytics");
jest.mock("#/platform/crashReporter");

beforeEach(() => jest.clearAllMocks());

const startHook = () => renderHook(useAppNavigationContainer, { wrapper: InStore });

it("reports each screen once, only by its code", () => {
  const stays = jest.spyOn(OBScreenTrackingUtil.getInstance(), "trackScreen").mockImplementation(() => {});
  const { onStateChange } = startHook().result.current;
  const showTab = (name: string, params?: object) =>
    onStateChange({
      index: 1,
      routes: [{ name: "other" }, { name: "MainStack", state: { routes: [{ name, params }] } }],
    });

  onStateChange(undefined);
  showTab("HomeScreen");
  showTab("HomeScreen", { some: "parameter" });
  showTab("MultiSearchResultsScreen/leche");
  showTab("ProductDetailScreen0");
  showTab("ProductDetailScreen1");
  const views = jest.mocked(logScreenView).mock.calls.map(([{ screen_name }]) => screen_name);
  expect(views).toEqual(["MENU_PRINCIPAL", "MultiSearchResultsScreen", "DETALLE_DE_OFERTA", "DETALLE_DE_OFERTA"]);
  expect(stays.mock.calls[0]).toEqual(["main"]);
  expect(jest.mocked(setCrashScreen).mock.calls.flat()).toEqual([
    "HomeScreen",
    "MultiSearchResultsScreen",
    "ProductDetailScreen0",
    "ProductDetailScreen1",
  ]);
});

it("names the member in crash reports from login to logout", () => {
  const setMember = (member?: object) =>
    act(() => AppStore.dispatch(UserSliceActions.updateUserData({ values: member as UserEntity })));
  startHook();
  const datosPersonales = { fechaNacimiento: "19800229", direccion: {} };
  for (const member of [{ idSocio: "777", datosPersonales }, { idSocio: "", datosPersonales }, undefined])
    setMember(member);
  expect(jest.mocked(setCrashUser).mock.calls).toEqual([[undefined], ["777"], [undefined], [undefined]]);
  expect(setUserProperties).toHaveBeenCalledTimes(1);
});
