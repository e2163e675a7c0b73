import { Dimensions } from "react-native";
import { getFullDeviceLocale } from "#/i18n/locale";
import { BuildConfig } from "#/platform/buildConfig";
import { getDeviceFacts, getUniqueId, platformWord } from "#/platform/device";
import { findPlacesAt } from "#/platform/location";
import { getIpAddress } from "#/platform/network";
import { getSubscriptionState } from "#/platform/push";
import { DateFormats } from "../model/DateFormats";
import { dayjs } from "../model/dayjs";
import { AppStore } from "../state/AppStore";
import { heldMember } from "../state/heldMember";
import { unlessMemberLeaves } from "../state/session";
import { getEventCodes } from "./eventCodes";
import { TaskPostManthanEvent, TaskPostManthanNotificationEvent } from "./manthanCalls";
import { positionIfAllowed } from "./positionIfAllowed";

const visitStart = Date.now();

const refusesSegmentation = () => heldMember()?.configuracion.isInfoSegmentationRestrained === true;

/** Runs once the frame that a tap has caused is drawn. */
const afterFrame = (task: () => void) => requestAnimationFrame(() => setTimeout(task));

async function findWhereabouts() {
  const position = await positionIfAllowed();
  const [place] = position ? await findPlacesAt(position).catch(() => []) : [];
  return { position, place };
}

/** Tells the chain's personalisation service what the member does. */
export const TargetOneManthan = {
  /** Reports an action. Nobody waits for it or hears of a failure. */
  postEvent(action: string, fields?: object): void {
    afterFrame(() => TargetOneManthan.post(action, fields).catch(() => {}));
  },

  async post(action: string, fields?: object): Promise<void> {
    if (refusesSegmentation() || !heldMember()?.codigoSocio) return;
    const envelope = await unlessMemberLeaves(TargetOneManthan.getGeneralParamsForRequest());
    const now = Math.round(Date.now() / 1000);
    const { codigoSocio, configuracion, datosInternos, datosPersonales } = heldMember() ?? {};
    const eventData = {
      channelCode: 4,
      interactionStartDate: now,
      interactionEndDate: now,
      householdCode: configuracion?.unidadFamiliar ?? "",
      customerCode: codigoSocio ?? "",
      loyaltyCardNo: datosInternos?.tarjetaFidelizacion ?? "",
      idCardNo: datosPersonales?.documentoIdentidad ?? "",
      ...fields,
      ...getEventCodes(action),
    };
    await new TaskPostManthanEvent({ ...envelope, eventData }).executeAsPromise().catch(() => {});
  },

  /** Reports that the member opened a notification of the personalisation service. */
  async postNotification(trackingId: string): Promise<void> {
    if (refusesSegmentation()) return;
    const envelope = await unlessMemberLeaves(TargetOneManthan.getGeneralParamsForRequest());
    const eventData = { t1TrackId: String(trackingId), type: "Open", clickUrl: "", t1LinkId: "", userActionTime: "" };
    await new TaskPostManthanNotificationEvent({ ...envelope, eventData }).executeAsPromise();
  },

  /** What every event says about the app, the device, the place and the member. */
  async getGeneralParamsForRequest() {
    const { position, place } = await findWhereabouts();
    const { notificationsEnabled } = await getSubscriptionState();
    const deviceId = await getUniqueId();
    const ipAddress = await getIpAddress();
    const { systemVersion, type } = getDeviceFacts();
    const { height, width } = Dimensions.get("screen");
    const { userData, userLogin } = AppStore.getState().UserReducer;
    const { email, telefono, movil } = userData?.datosPersonales.contacto ?? {};

    return {
      srcId: "MobileApp",
      srcType: "App Devivoz",
      clientCorrelatorId: deviceId,
      requestTime: String(Date.now()),
      eventDateTime: dayjs().format(DateFormats.YYYY_MM_DD___HH_mm_ss),
      appVersion: BuildConfig.APP_BUNDLE_VERSION_NAME,
      sdkVersion: "1.0",
      userAgent: {
        customerDeviceOs: platformWord(),
        customerDeviceOsVersion: systemVersion,
        customerDeviceType: type,
        timezone: Intl.DateTimeFormat().resolvedOptions().timeZone,
        isMobileDevice: true,
        language: getFullDeviceLocale(),
        screenResolution: `${height}x${width}`,
        deviceEnabledNotification: notificationsEnabled,
      },
      session: {
        sessionKey: userLogin.token || undefined,
        customerIPAddress: ipAddress,
        city: place?.locality || undefined,
        state: place?.subAdministrativeArea || undefined,
        lat: position && String(position.latitude),
        lon: position && String(position.longitude),
        country: place?.country || undefined,
        locale: place?.subLocality || undefined,
        sessionStartTime: String(visitStart),
        shortLivedCookie: "",
      },
      customer: {
        customerCode: userData?.codigoSocio ?? "",
        email: email ?? "",
        mobile: telefono || movil || "",
        uuid: deviceId,
      },
    };
  },

  getEventCodes,
};
