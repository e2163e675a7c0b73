import { I18nConstants } from "#/i18n/I18nConstants";
import { isValenciano } from "#/i18n/locale";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { platformWord } from "#/platform/device";
import { openAddress } from "#/platform/links";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { CommonUtils } from "./CommonUtils";

const ZOOM = 15;

/** The web's map service, or the maps app that comes with iOS. */
type MapProvider = "web" | "ios";

/** Banners and pushes bring addresses from outside: these schemes run code or read the device's files. */
const UNSAFE_SCHEMES = ["javascript", "data", "vbscript", "file"];

/** Browsers pass over blanks and control characters in a scheme, so they do not count here either. */
const isUnsafe = (address: string) => UNSAFE_SCHEMES.includes(address.split(":")[0].replace(/\W/g, "").toLowerCase());

/** Opens a web page, another app or the dialler; says so when that fails. */
export function tryToOpenLink(
  address: string | null | undefined,
  errorKey: TextKey = I18nConstants.TR_HA_OCURRIDO_UN_ERROR_INESPERADO,
) {
  if (!address) return;
  const opening = isUnsafe(address) ? Promise.reject() : openAddress(address);
  opening.catch(() => DialogUtils.showDialog(TR(errorKey)));
}

export function tryToDialPhone(phone: string | null | undefined) {
  const digits = phone?.replace(/\s/g, "");
  if (CommonUtils.isValidPhoneNumber(digits)) tryToOpenLink(`tel:${digits}`);
}

export function createMapURLLink(latitude: number, longitude: number, zoom = ZOOM, provider: MapProvider = "web") {
  const place = `${latitude},${longitude}`;
  return provider === "ios"
    ? `${BuildConfig.IOS_MAP_URL}/?daddr=${place}&z=${zoom}`
    : `${BuildConfig.WEB_MAP_URL}/maps/dir/?api=1&destination=${place}&z=${zoom}`;
}

export function createMapOpenLink(
  latitude: number,
  longitude: number,
  provider: MapProvider = platformWord() === "ios" ? "ios" : "web",
  zoom = ZOOM,
) {
  return () => {
    openAddress(createMapURLLink(latitude, longitude, zoom, provider)).catch(() => {});
  };
}

/** Shows the way to a place in the device's maps. */
export const openMapsTo = (latitude: number, longitude: number) => createMapOpenLink(latitude, longitude)();

export const openBuyConditions = () =>
  tryToOpenLink(isValenciano() ? BuildConfig.BUY_CONDITIONS_VA : BuildConfig.BUY_CONDITIONS_ES);

/** The privacy policy. */
export const openTermsAndConditions = () =>
  tryToOpenLink(isValenciano() ? BuildConfig.PRIVACY_URL_VA : BuildConfig.PRIVACY_URL_ES);

/** The customer service's page on the chain's site. */
export const customerServicePage = () =>
  `${BuildConfig.CUSTOMER_SERVICE_WEB_URL}${isValenciano() ? "/va/atencio-al-client/" : "/atencion-al-cliente/"}`;
