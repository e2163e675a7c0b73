import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { SelectableProduct } from "../model/FavoriteSelection";

/** Loads the products that can be chosen as favourites. Without any it fails with "NO_DATA". */
export class TaskGetAppSeleccionFavoritosProductos extends OBBaseRequest<{ data: SelectableProduct[] }> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_SELECCION_FAVORITOS_PRODUCTOS());
    this.setErrorMessage(404, EServiceErrorCodes.NO_DATA);
  }

  override isCacheable() {
    return false;
  }
}
