import type { Id } from "#/core/model/Id";

/**
 * Names the list from which a product goes into the cart. The online store keeps the name with the cart's line, and
 * analytics report it.
 */
export class VisualizationListType {
  constructor(readonly id: string) {}
}

/** Names one list among those of its kind. */
export class VisualizationListWhitId extends VisualizationListType {
  constructor(kind: string, id: Id) {
    super(`${kind}_${id}`);
  }
}

/** The list that a product was taken from, and its place there, counted from 0. */
export interface ListPlacement {
  type: VisualizationListType;
  position: number;
}

const listType = (kind: string) =>
  class extends VisualizationListType {
    constructor() {
      super(kind);
    }
  };

const listTypeWithId = (kind: string) =>
  class extends VisualizationListWhitId {
    constructor(id: Id) {
      super(kind, id);
    }
  };

export const VisualizationListTypeMostPurchased = listType("tmc_grid");
export const VisualizationListTypeTextSearch = listType("text_search");
export const VisualizationListTypeCategoryGrid = listTypeWithId("category_grid");
export const VisualizationListTypeGroupGrid = listTypeWithId("group_grid");
export const VisualizationListTypeLandingGrid = listTypeWithId("landing_grid");
export const VisualizationListTypeMKTGrid = listTypeWithId("mkt_grid");
export const VisualizationListTypeLotePromotionGrid = listTypeWithId("promotion_grid");
export const VisualizationListProductAffinities = listType("product_affinities_list");
export const VisualizationListProductAlternative = listType("product_alternatives_list");
export const VisualizationListCartSuggested = listType("cart_suggested_products_list");
export const VisualizationListTypeLatestProductsPurchased = listType("latest_products_purchased");
export const VisualizationListTypeOffers = listType("app_offers");
export const VisualizationListTypeFavourites = listType("app_favourites");
export const VisualizationListTypeOffersAndFavoritesList = listType("app_offers_favorites_discount_screen");
export const VisualizationListTypeSmartSearch = listType("smart_search");
