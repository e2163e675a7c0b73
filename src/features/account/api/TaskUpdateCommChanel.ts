import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { isValenciano } from "#/i18n/locale";
import type { EChanelCode } from "../model/EChanelCode";
import { TaskGetUserData } from "./TaskGetUserData";

/** Chooses how the club writes to the member, at the old member service. A refusal is an answer too. */
export class TaskUpdateCommChanel extends OBBaseRequest<{ success?: boolean }> {
  constructor(private readonly channel: EChanelCode) {
    super(METHOD.METHOD_GET, ApiUrls.URL_CHANGE_COMMUNICATION_CHANNEL);
  }

  override isCacheable() {
    return false;
  }

  override isSuccessFail() {
    return false;
  }

  override getRequest() {
    return { canal_comunicacion: this.channel, idioma: isValenciano() ? "V" : "E" };
  }

  /** The member as kept is out of date from here on. */
  protected override succeed(body: unknown) {
    new TaskGetUserData().forgetAnswer().catch(() => {});
    super.succeed(body);
  }
}
