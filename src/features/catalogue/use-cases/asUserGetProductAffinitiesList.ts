import { catalogRepository } from "../data/catalogRepository";

type Query = Parameters<typeof catalogRepository.getAffinityProductsByCode>[0];

/** Gives products that go with another one. */
export const asUserGetProductAffinitiesList = (query: Query, repositories = { catalogRepository }) =>
  repositories.catalogRepository.getAffinityProductsByCode(query);
