import type { PlindoMasterData } from "#/core/model/PlindoMasterData";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { METHOD } from "./METHOD";
import { OBBaseRequest } from "./OBBaseRequest";

/** The online store's configuration file. */
export class TaskGetPlindoMasterData extends OBBaseRequest<PlindoMasterData> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_PLINDO_MASTERDATA);
  }

  override requireToken() {
    return false;
  }
}
