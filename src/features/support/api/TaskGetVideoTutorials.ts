import { get } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { getLocale } from "#/i18n/locale";
import { platformWord } from "#/platform/device";

/** Lists the videos that explain the app on this kind of device. */
export const TaskGetVideoTutorials = memberCall(() => {
  const { supportsNFC } = AppStore.getState().MasterDataReducer;
  return get<{ data: { ayudas: unknown[] } }>(ApiUrls.URL_HELP_VIDEOS, {
    idioma: getLocale(),
    dispositivo: platformWord(),
    nfc: supportsNFC ? 1 : 0,
  });
});
