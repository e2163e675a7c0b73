import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { SelectableProduct } from "../model/FavoriteSelection";

type Answer = { data?: { seleccion_favoritos_articulo_tienda: SelectableProduct }[] };

/** Loads the products that the member chose in the month that begins on that day, written "YYYY-MM-DD". */
export class TaskGetAppSeleccionFavoritos extends OBBaseRequest<Answer> {
  constructor(fecha: string) {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_SELECCION_FAVORITOS(fecha));
  }

  override isCacheable() {
    return false;
  }
}
