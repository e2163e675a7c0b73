import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { getLocale } from "#/i18n/locale";
import { platformWord } from "#/platform/device";
import type { NotificationEntity } from "../model/NotificationEntity";

/** Lists the member's notifications, or those for every visitor. */
export class TaskListNotifications extends OBBaseRequest<{ notifications: NotificationEntity[] }> {
  private readonly codsocio = AppStore.getState().UserReducer.userData?.codigoSocio ?? "";

  constructor() {
    super(METHOD.METHOD_POST, ApiUrls.URL_NOTIFICATIONS);
  }

  override requireToken() {
    return false;
  }

  override isCacheable() {
    return false;
  }

  override getRequest() {
    return { system: platformWord(), language: getLocale(), codsocio: this.codsocio };
  }
}
