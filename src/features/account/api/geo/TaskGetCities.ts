import { ApiUrls } from "#/core/urls/ApiUrls";
import { OldLookUpRequest } from "./OldLookUpRequest";

export type CityV1 = { descripcion_municipio?: string };

export class TaskGetCities extends OldLookUpRequest<{ success: boolean; data: { municipios: CityV1[] } }> {
  constructor(postalCode?: string) {
    super(ApiUrls.URL_GET_CITIES, postalCode);
  }
}
