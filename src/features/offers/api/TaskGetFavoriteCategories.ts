import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { FavoriteCategory } from "../model/FavoriteCategory";

/** Loads the product families from the favourites service. A refusal reaches the caller as an answer. */
export class TaskGetFavoriteCategories extends OBBaseRequest<{ success: boolean; data: FavoriteCategory[] }> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_FAV_CATEGORIES);
  }

  override isCacheable() {
    return false;
  }

  override isSuccessFail() {
    return false;
  }
}
