import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { getLocale } from "#/i18n/locale";
import { platformWord } from "#/platform/device";
import type { NotificationEntity } from "../model/NotificationEntity";

type NotificationList = { notifications: NotificationEntity[] };

/** Lists the member's notifications, or those for every visitor. */
export class TaskListNotifications extends OBBaseRequest<NotificationList> {
  private readonly codsocio = AppStore.getState().UserReducer.userData?.codigoSocio ?? "";

  constructor() {
    super(METHOD.METHOD_POST, ApiUrls.URL_NOTIFICATIONS);
  }

  override requireToken() {
    return false;
  }

  override parseResponse(answer: NotificationList) {
    // The next member does not read what came for the last.
    if (this.hasMemberLeft()) throw undefined;
    return answer;
  }

  override getRequest() {
    return { system: platformWord(), language: getLocale(), codsocio: this.codsocio };
  }
}
