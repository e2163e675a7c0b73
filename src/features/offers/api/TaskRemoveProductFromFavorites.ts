import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/fillAddress";

/** Takes a product out of the member's choice at the favourites service. */
export class TaskRemoveProductFromFavorites extends OBBaseRequest<void> {
  constructor(productId: Id) {
    super(METHOD.METHOD_PUT, fillAddress(ApiUrls.URL_FAV_REMOVE_PRODUCT, productId));
  }
}
