/*
 * Sends a PUT whose address carries the period and the product codes, and ties error code 422 to a
 * translated message that the limit of favourite products has been reached.
 */
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";

/** Adds a product to the member's choice of a period. */
export class TaskPutAppSeleccionFavoritosProductos extends OBBaseRequest<void> {
  constructor(periodo: number, articulos: string) {
    super(METHOD.METHOD_PUT, ApiUrls.URL_APP_SELECCION_FAVORITOS_PRODUCTOS_ADD_REMOVE(periodo, articulos));
    this.setErrorMessage(422, TR(I18nConstants.TR_HAS_ALCANZADO_EL_LIMITE_DE_PRODUCTOS_FAVORITOS));
  }
}
