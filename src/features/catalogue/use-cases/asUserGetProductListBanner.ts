import { bannersRepository } from "#/features/banners/data/bannersRepository";
import type { ProductListFilters } from "../model/ProductListFilters";

/** Gives the banners between the products of a list. */
export const asUserGetProductListBanner = (
  filterCodes: ProductListFilters = {},
  repositories = { bannersRepository },
) => repositories.bannersRepository.getProductListBanner(filterCodes);
