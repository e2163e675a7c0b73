import { ApiUrls } from "#/core/urls/ApiUrls";
import { OldLookUpRequest } from "./OldLookUpRequest";

export type ProvinceV1 = { nombre_provincia?: string };

export class TaskGetProvinces extends OldLookUpRequest<{ success: boolean; data: { provincias: ProvinceV1[] } }> {
  constructor(postalCode?: string) {
    super(ApiUrls.URL_GET_PROVINCES, postalCode);
  }
}
