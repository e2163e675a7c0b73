import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { CommunicationChannelCode } from "../model/CommunicationChannelCode";

export type AppChannel = { codigo: CommunicationChannelCode; nombre_es: string; nombre_va: string };

/** Lists the channels of the new member service. */
export class TaskGetAppCanales extends OBBaseRequest<{ data: AppChannel[] }> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_CANALES());
  }
}
