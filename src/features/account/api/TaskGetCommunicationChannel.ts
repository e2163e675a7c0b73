import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ChannelList } from "../model/ChannelOption";

/** Lists the ways in which the club can write to the member, from the old member service. */
export class TaskGetCommunicationChannel extends OBBaseRequest<ChannelList> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_GET_COMMUNICATION_CHANNEL);
  }

  override isCacheable() {
    return false;
  }
}
