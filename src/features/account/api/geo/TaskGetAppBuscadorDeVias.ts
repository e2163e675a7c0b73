import { ApiUrls } from "#/core/urls/ApiUrls";
import { NewLookUpRequest } from "./NewLookUpRequest";

export type StreetV2 = { descVia: string; tipoVia: string };

type Fields = { desc_via: string; codigo_postal: string; codigo_municipio: string; codigo_provincia: string };

/** Finds the streets of a town whose name holds the text. */
export class TaskGetAppBuscadorDeVias extends NewLookUpRequest<{ item_list: StreetV2[] }> {
  constructor(fields: Fields) {
    super(ApiUrls.URL_APP_BUSQUEDA_VIAS(), fields);
  }

  override isCacheable() {
    return false;
  }
}
