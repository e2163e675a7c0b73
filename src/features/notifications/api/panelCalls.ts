import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { get, post } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import { memberCode } from "#/core/state/heldMember";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";
import { getLocale } from "#/i18n/locale";
import { platformWord } from "#/platform/device";
import type { NotificationEntity } from "../model/NotificationEntity";

// The notification panel knows members by their codes, not by their tokens.

/** Lists the member's notifications, or those for every visitor. */
export const TaskListNotifications = memberCall(
  () =>
    post<{ notifications: NotificationEntity[] }>(ApiUrls.URL_NOTIFICATIONS, {
      system: platformWord(),
      language: getLocale(),
      codsocio: memberCode() ?? "",
    }),
  { token: false },
);

/** Marks one of the member's notifications as read. */
export const TaskReadNotification = memberCall(
  (id: Id) => get(fillAddress(ApiUrls.URL_READ_NOTIFICATIONS, memberCode(), id)),
  { token: false, kept: "never" },
);

export type DeviceProfile = {
  /** The device's id. */
  token: string;
  token_push: "";
  apellido1: string;
  birthday: string;
  email: string;
  fecha_nacimiento: string;
  name: string;
  so: string;
  so_version: string;
  language: string;
  gps_enabled: boolean;
  manufacturer: string;
  lat: string;
  lon: string;
  model: string;
  notifications_enabled: boolean;
  shop: string;
  wifi: boolean;
  bluetooth: false;
  app_version: string;
  info_segmentacion: "S" | "N";
  family_unit?: string;
};

/** Registers the device with its member at the panel, which may refuse either. */
export const TaskPostNewCustomer = memberCall(
  ({ code, profile }: { code: string; profile: DeviceProfile }) =>
    post<{ token: string }>(fillAddress(ApiUrls.URL_STATISTICS_NEW_CUSTOMER, code), profile),
  { token: false, failures: { 403: EServiceErrorCodes.PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR } },
);

type Stay = { screen: string /** In milliseconds. */; elapsed_time: number; token: string };

/** Tells the panel how long the member stayed on a screen. */
export const TaskPostScreenTime = memberCall(
  ({ code, ...stay }: Stay & { code: string }) => post(fillAddress(ApiUrls.URL_STATISTICS_SCREEN, code), stay),
  { token: false },
);
