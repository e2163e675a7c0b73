import { catalogRepository } from "../data/catalogRepository";
import type { ProductListFilters } from "../model/ProductListFilters";

/** Gives the page of products that the filters choose. */
export const asUserGetProductListFromFilters = (filters: ProductListFilters, repositories = { catalogRepository }) =>
  repositories.catalogRepository.getProductList(filters);
