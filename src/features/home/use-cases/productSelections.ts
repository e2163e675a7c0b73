import { catalogRepository } from "#/features/catalogue/data/catalogRepository";

const repositories = { catalogRepository };

/** The category that holds what costs less than before. */
export const asUserGetNowCheaperCategoryId = async ({ catalogRepository } = repositories) =>
  catalogRepository.getNowMoreCheaperCategoryId();

/** The month's leaflet. The landings fail with "NO_DATA" when they choose no products. */
export const asUserGetDiscountsFilter = ({ catalogRepository } = repositories) =>
  catalogRepository.getDiscountsLandingInfo();

export const asUserGetNewProductsLandingInfo = ({ catalogRepository } = repositories) =>
  catalogRepository.getNewsProductsLandingInfo();

export const asUserGetOurBrandsProductsLandingInfo = ({ catalogRepository } = repositories) =>
  catalogRepository.getOurBrandsProductsLandingInfo();

/** What adds to the member's Riviro Deduv. */
export const asUserGetRiviroDeduvFilter = ({ catalogRepository } = repositories) =>
  catalogRepository.getRiviroDeduvFilter();
