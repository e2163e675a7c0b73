import { catalogRepository } from "#/features/catalogue/data/catalogRepository";

type Query = Parameters<typeof catalogRepository.getProductAlternatives>[0];

/** Products that can take the place of one that is sold out, page by page. */
export const asUserGetProductAlternativesByCode = (query: Query, repositories = { catalogRepository }) =>
  repositories.catalogRepository.getProductAlternatives(query);
