import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { FavoritesPermisions } from "../model/FavoritesPermisions";

/** Loads the selection period from the favourites service. */
export class TaskCheckForFavoriteSelectionPeriod extends OBBaseRequest<{ data: FavoritesPermisions }> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_FAV_PERMISSION);
  }

  override isCacheable() {
    return false;
  }
}
