import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Takes a product out of the member's choice of a period. */
export class TaskDeleteAppSeleccionFavoritosProductos extends OBBaseRequest<void> {
  constructor(periodo: number, articulos: string) {
    super(METHOD.METHOD_DELETE, ApiUrls.URL_APP_SELECCION_FAVORITOS_PRODUCTOS_ADD_REMOVE(periodo, articulos));
  }
}
