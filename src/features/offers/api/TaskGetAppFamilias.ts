import { METHOD } from "#/core/requests/METHOD";
import { OBBaseRequest } from "#/core/requests/OBBaseRequest";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ProductFamily } from "../model/FavoriteSelection";

/** Loads the families by which the selectable products are grouped. */
export class TaskGetAppFamilias extends OBBaseRequest<{ data: ProductFamily[] }> {
  constructor() {
    super(METHOD.METHOD_GET, ApiUrls.URL_APP_FAMILIAS());
  }

  override isCacheable() {
    return false;
  }
}
