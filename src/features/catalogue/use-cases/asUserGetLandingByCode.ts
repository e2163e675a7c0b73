import { catalogRepository } from "../data/catalogRepository";

/** Gives the filter that chooses a landing's products. */
export const asUserGetLandingByCode = (code: string, repositories = { catalogRepository }) =>
  repositories.catalogRepository.getLandingInfoById(code);
