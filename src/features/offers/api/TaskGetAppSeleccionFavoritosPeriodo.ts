import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { SelectionPeriod } from "../model/FavoriteSelection";

/** Loads the selection for the sales of a day, written "YYYY-MM-DD". */
export class TaskGetAppSeleccionFavoritosPeriodo extends OBBaseRequest<{ data?: SelectionPeriod[] }> {
  constructor(private readonly fecha: string) {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_SELECCION_FAVORITOS_PERIODO());
  }

  override isCacheable() {
    return false;
  }

  override getRequest() {
    return { fecha: this.fecha };
  }
}
