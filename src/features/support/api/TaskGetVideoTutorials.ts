import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { getLocale } from "#/i18n/locale";
import { platformWord } from "#/platform/device";

/** Lists the videos that explain the app on this kind of device. */
export class TaskGetVideoTutorials extends OBBaseRequest<{ data: { ayudas: unknown[] } }> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_HELP_VIDEOS);
  }

  override getRequest() {
    const { supportsNFC } = AppStore.getState().MasterDataReducer;
    return { idioma: getLocale(), dispositivo: platformWord(), nfc: supportsNFC ? 1 : 0 };
  }
}
