import { ApiUrls } from "#/core/urls/ApiUrls";
import type { StreetTypeListAnswer } from "../../model/GeoEntities";
import { OldLookUpRequest } from "./OldLookUpRequest";

export class TaskGetStreetTypes extends OldLookUpRequest<StreetTypeListAnswer> {
  constructor() {
    super(ApiUrls.URL_GET_STREET_TYPES);
  }
}
