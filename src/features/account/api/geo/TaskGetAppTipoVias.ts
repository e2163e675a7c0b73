import { ApiUrls } from "#/core/urls/ApiUrls";
import type { StreetTypeEntry } from "../../model/GeoEntities";
import { NewLookUpRequest } from "./NewLookUpRequest";

export class TaskGetAppTipoVias extends NewLookUpRequest<{ data: StreetTypeEntry[] }> {
  constructor(fields?: object) {
    super(ApiUrls.URL_APP_TIPO_VIAS(), fields);
  }
}
