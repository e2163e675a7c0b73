import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";

/** Adds a product to the member's choice at the favourites service. */
export class TaskAddProductToFavorites extends OBBaseRequest<void> {
  constructor(productId: Id) {
    super(METHOD.METHOD_PUT, fillAddress(ApiUrls.URL_FAV_ADD_PRODUCT, productId));
    this.setErrorMessage(422, TR(I18nConstants.TR_HAS_ALCANZADO_EL_LIMITE_DE_PRODUCTOS_FAVORITOS));
  }
}
