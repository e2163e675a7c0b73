import { ApiUrls } from "#/core/urls/ApiUrls";
import type { CountryListAnswer } from "../../model/GeoEntities";
import { OldLookUpRequest } from "./OldLookUpRequest";

export class TaskGetCountries extends OldLookUpRequest<CountryListAnswer> {
  constructor() {
    super(ApiUrls.URL_GET_COUNTRIES);
  }
}
