import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { FavoriteProduct } from "../model/FavoriteProduct";

/** Loads products from the favourites service. A refusal reaches the caller as an answer. */
export class TaskGetFavoriteProducts extends OBBaseRequest<{ success: boolean; data: FavoriteProduct[] }> {
  constructor(
    private readonly onlyFavourites = true,
    private readonly previousPeriod = true,
  ) {
    super(METHOD.METHOD_GET, ApiUrls.URL_FAV_PRODUCTS);
  }

  override isCacheable() {
    return false;
  }

  override isSuccessFail() {
    return false;
  }

  override getRequest() {
    return { onlyFavourites: Number(this.onlyFavourites), previousPeriod: Number(this.previousPeriod) };
  }
}
