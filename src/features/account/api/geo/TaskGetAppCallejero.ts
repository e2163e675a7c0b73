import type { Id } from "#/core/model/Id";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { NewLookUpRequest } from "./NewLookUpRequest";

/** What the call fails with when there is no such postal code. */
export const UNKNOWN_POSTAL_CODE = "NOT_DATA";

export type PlaceV2 = {
  codigoMunicipio?: Id;
  descripcionMunicipio?: string;
  provincia: { codigoProvincia?: Id; descripcion?: string };
};

/** Loads the towns of a postal code, each with its province. */
export class TaskGetAppCallejero extends NewLookUpRequest<PlaceV2[]> {
  constructor(fields: { codigo_postal: string }) {
    super(ApiUrls.URL_APP_CALLEJERO(), fields);
    this.setErrorMessage(404, UNKNOWN_POSTAL_CODE);
  }
}
