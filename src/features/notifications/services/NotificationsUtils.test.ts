import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { currentAppState, onAppStateChange } from "#/platform/appState";
import { checkNotificationPermission, requestNotificationPermission } from "#/platform/notificationPermission";
import { removeItem } from "#/platform/plainStore";
import { onPushIds, onPushOpened, onPushReceived, setPushTag } from "#/platform/push";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { NotificationsUtils } from "./NotificationsUtils";

jest.mock("#/platform/push");
jest.mock("#/platform/appState");
jest.mock("#/platform/notificationPermission");

const router = { manageAction: jest.fn(), manageTurn: jest.fn() };
const showDialog = jest.spyOn(DialogUtils, "showNotificationDialog").mockImplementation(() => {});

/** Starts the push service and gives what it and the system can report. */
function start() {
  const listeners = [onPushIds, onPushReceived, onPushOpened, onAppStateChange].map((subscribe) =>
    jest.mocked(subscribe as typeof onAppStateChange).mockReturnValue(jest.fn()),
  );
  NotificationsUtils.init("app", router);
  const [tellId, receive, open, setAppState] = listeners.map(
    ({ mock }) => mock.lastCall?.[0] as unknown as (event: unknown) => void,
  );
  return { tellId, receive, open: (payload: object) => open({ payload }), setAppState };
}

const offer = { additionalData: { type: "coupons" } };
const voucher = { additionalData: { type: "voucher" } };
const turn = { additionalData: { type: "turno" } };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it("keeps the last notification, opened or just arrived, until the app is ready", () => {
  const { open, receive } = start();
  open(offer);
  receive(voucher);
  expect(router.manageAction).not.toHaveBeenCalled();
  expect(NotificationsUtils.launchPendingNotifications()).toBe(true);
  expect(router.manageAction.mock.calls).toEqual([[voucher]]);
  expect(NotificationsUtils.launchPendingNotifications()).toBe(false);
});

it("follows a notification when the app returns to the foreground, and at once while it is there", () => {
  const { open, setAppState } = start();
  NotificationsUtils.launchPendingNotifications();
  setAppState("background");
  open(offer);
  setAppState("active");
  expect(router.manageAction).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(router.manageAction.mock.calls).toEqual([[offer]]);

  open({ t: "Título", alert: "Texto" });
  expect(showDialog).toHaveBeenCalledWith("Título", "Texto");
});

it("follows a notification at once in an app that has never been in the background", () => {
  jest.mocked(currentAppState).mockReturnValueOnce("active");
  const { open } = start();
  NotificationsUtils.launchPendingNotifications();
  open(offer);
  expect(router.manageAction.mock.calls).toEqual([[offer]]);
});

it("passes on an arriving notification only when it is about a counter turn", () => {
  const { receive } = start();
  NotificationsUtils.launchPendingNotifications();
  receive(offer);
  receive(turn);
  expect(router.manageAction).not.toHaveBeenCalled();
  expect(router.manageTurn.mock.calls).toEqual([[turn.additionalData]]);
});

it("tags the device with its member, once the member has a code", () => {
  const values = { datosPersonales: { documentoIdentidad: "12345678Z" } } as UserEntity;
  AppStore.dispatch(UserSliceActions.updateUserData({ values }));
  NotificationsUtils.addUserTags();
  expect(setPushTag).not.toHaveBeenCalled();

  AppStore.dispatch(UserSliceActions.updateUserData({ values: { ...values, codigoSocio: "777" } }));
  NotificationsUtils.addUserTags();
  expect(jest.mocked(setPushTag).mock.calls).toEqual([
    ["CODIGO_SOCIO", "777"],
    ["DNI", "12345678Z"],
  ]);
});

it.each([
  ["denied", false, true],
  ["blocked", true, true],
  ["unavailable", true, true],
  ["limited", false, false],
  ["granted", true, true],
] as const)("knows whether to ask for the permission: %s", async (permission, before, after) => {
  await removeItem("areNotificationPermissionCalled");
  jest.mocked(checkNotificationPermission).mockResolvedValue(permission);
  expect(await NotificationsUtils.isPermissionsRequestedBefore()).toBe(before);
  await NotificationsUtils.requestPermission();
  expect(requestNotificationPermission).toHaveBeenCalledTimes(permission === "granted" ? 0 : 1);
  expect(await NotificationsUtils.isPermissionsRequestedBefore()).toBe(after);
});
