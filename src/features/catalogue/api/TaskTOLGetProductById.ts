import { METHOD } from "#/core/requests/METHOD";
import { TOLBaseRequest } from "#/core/requests/TOLBaseRequest";
import { TolServiceBase } from "#/core/requests/TolServiceBase";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { ProductListAnswer } from "../model/ProductListAnswer";

/** Finds products by their codes. `TaskGetProductById` loads one by its id. */
export const TaskTOLGetProductById = TolServiceBase(
  class extends TOLBaseRequest<ProductListAnswer> {
    constructor({ codes }: { codes: string[] }) {
      const wanted = codes.map(encodeURIComponent).join(",");
      super(
        METHOD.METHOD_GET,
        ApiUrls.URL_TOL_GET_PRODUCT_BY_ID().replace("%s", () => wanted),
      );
    }
  },
);
