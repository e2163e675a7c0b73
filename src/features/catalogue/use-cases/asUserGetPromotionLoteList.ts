import type { Id } from "#/core/model/Id";
import { catalogRepository } from "../data/catalogRepository";

/** Gives a savings bundle with its products. */
export const asUserGetPromotionLoteList = (promotionId: Id, repositories = { catalogRepository }) =>
  repositories.catalogRepository.getPromotionInfo(promotionId);
