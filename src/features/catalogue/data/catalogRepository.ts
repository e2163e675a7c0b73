import type { Id } from "#/core/model/Id";
import type { ProductListFilters } from "../model/ProductListFilters";
import { catalogDatasource } from "./catalogDatasource";

const sources = { catalogDatasource };

type Arguments<Operation extends keyof typeof catalogDatasource> = Parameters<(typeof catalogDatasource)[Operation]>[0];

/** What use cases know of the catalogue. */
export const catalogRepository = {
  getProductList: (filters: ProductListFilters, { catalogDatasource } = sources) =>
    catalogDatasource.getProductList(filters),
  /** The landing operations fail with "NO_DATA" when the landing chooses no products. */
  getLandingInfoById: (code: string, { catalogDatasource } = sources) => catalogDatasource.getLandingInfoById(code),
  getNewsProductsLandingInfo: ({ catalogDatasource } = sources) => catalogDatasource.getNewsProductsLandingInfo(),
  getDiscountsLandingInfo: ({ catalogDatasource } = sources) => catalogDatasource.getDiscountsLandingInfo(),
  getOurBrandsProductsLandingInfo: ({ catalogDatasource } = sources) =>
    catalogDatasource.getOurBrandsProductsLandingInfo(),
  getPromotionInfo: (promotionId: Id, { catalogDatasource } = sources) =>
    catalogDatasource.getPromotionInfo(promotionId),
  getUserProductsSuggested: ({ catalogDatasource } = sources) => catalogDatasource.getUserProductsSuggested(),
  getAffinityProductsByCode: (query: Arguments<"getAffinityProductsByCode">, { catalogDatasource } = sources) =>
    catalogDatasource.getAffinityProductsByCode(query),
  getProductAlternatives: (query: Arguments<"getProductAlternatives">, { catalogDatasource } = sources) =>
    catalogDatasource.getProductAlternatives(query),
  getRiviroDeduvFilter: ({ catalogDatasource } = sources) => catalogDatasource.getRiviroDeduvFilter(),
  getNowMoreCheaperCategoryId: ({ catalogDatasource } = sources) => catalogDatasource.getNowMoreCheaperCategoryId(),
};
