import type { Id } from "#/core/model/Id";
import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { TolProduct } from "../model/TolProduct";

/** Loads the products of a savings bundle. */
export const TaskTolGetPromotionIdInfo = TolServiceBase(
  class extends TOLBaseRequest<{ groups?: { products?: { product: TolProduct }[] }[] }> {
    constructor({ promotionId }: { promotionId: Id }) {
      super(METHOD.METHOD_GET, ApiUrls.URL_TOL_GET_PROMOTION(promotionId));
      this.addHeader("X-TOL-ZONE", "0");
    }
  },
);
