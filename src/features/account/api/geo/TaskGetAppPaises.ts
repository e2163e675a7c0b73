import type { Id } from "#/core/model/Id";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { NewLookUpRequest } from "./NewLookUpRequest";

export type CountryV2 = { codigo_pais: Id; pais: string };

export class TaskGetAppPaises extends NewLookUpRequest<{ data: CountryV2[] }> {
  constructor() {
    super(ApiUrls.URL_APP_PAISES());
  }
}
