/*
 * Passes each request for banners on to the datasource, which can be replaced call by call through
 * the last argument.
 */
import type { ProductListFilters } from "#/features/catalogue/model/ProductListFilters";
import { bannersDatasource } from "./bannersDatasource";

const sources = { bannersDatasource };

export const bannersRepository = {
  getHomeBanner: ({ bannersDatasource } = sources) => bannersDatasource.getHomeBanner(),
  getStoreBanner: ({ bannersDatasource } = sources) => bannersDatasource.getStoreBanner(),
  getCategoryBanner: (category: number, { bannersDatasource } = sources) =>
    bannersDatasource.getCategoryBanner(category),
  getGroupBanner: (group: string, { bannersDatasource } = sources) => bannersDatasource.getGroupBanner(group),
  getLandingBanner: (landing: string, { bannersDatasource } = sources) => bannersDatasource.getLandingBanner(landing),
  getBoundlesBanner: ({ bannersDatasource } = sources) => bannersDatasource.getBoundlesBanner(),
  getProductListBanner: (filters: ProductListFilters, { bannersDatasource } = sources) =>
    bannersDatasource.getProductListBanner(filters),
};
