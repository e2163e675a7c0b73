/*
 * Loads product lists in two stages: a use case finds the filters, then the shared list controller
 * fetches the products with them. Each exported hook supplies its own lookup, and
 * useChosenProducts runs it and merges both stages into one state. Storing a found choice triggers
 * an effect that loads the first page, so nothing is listed until the caller runs getInitials.
 * Failures of either stage end up in the same hasFailed and onRetry.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { useDefaultOrderType } from "#/features/catalogue/hooks/useDefaultOrderType";
import { useProductListController } from "#/features/catalogue/hooks/useProductListController";
import { OrderTypeConstants } from "#/features/catalogue/model/OrderTypeConstants";
import type { ProductListFilters } from "#/features/catalogue/model/ProductListFilters";
import {
  type VisualizationListType,
  VisualizationListTypeCategoryGrid,
  VisualizationListTypeGroupGrid,
  VisualizationListTypeLandingGrid,
} from "#/features/catalogue/model/VisualizationListType";
import { useLatestRequest } from "#/ui/layout/useLoad";
import {
  asUserGetNewProductsLandingInfo,
  asUserGetNowCheaperCategoryId,
  asUserGetOurBrandsProductsLandingInfo,
  asUserGetRiviroDeduvFilter,
} from "../use-cases/productSelections";

/**
 * The list type belongs to these very filters, so both are stored in one step and a render never
 * pairs new filters with an old type.
 */
type Choice = { filters: ProductListFilters; listType?: VisualizationListType };

/** A list of products whose filters have to be looked up first. */
function useChosenProducts(choose: () => Promise<Choice>) {
  const [choice, setChoice] = useState<Partial<Choice>>({});
  /** An object, as some calls reject without a value. */
  const [failure, setFailure] = useState<{ reason: unknown }>();
  // Tells whether a lookup is still the newest, so that a slow earlier one cannot overwrite the
  // result of a later one.
  const latest = useLatestRequest();
  const list = useProductListController(choice.filters ?? {}, choice.listType);

  // An effect event sees the list of the latest render, and thus the new filters, without making
  // the list a dependency of the effect. The rejection is swallowed here because the outcome is
  // read from list.hasFailed.
  const loadFirstPage = useEffectEvent(() => void list.getInitials().catch(() => {}));
  // Compares filters by identity. Each lookup below builds a new object, so even equal filters
  // load the first page again; a lookup that returned a cached object would refresh nothing.
  useEffect(() => {
    if (choice.filters) loadFirstPage();
  }, [choice.filters]);

  /** Looks up the filters, even if the list is there already. Never rejects. */
  async function getInitials() {
    // Has to be asked before the await, so that lookups are ranked by when they started and not by
    // when they answered.
    const isLatest = latest.ask();
    setFailure(undefined);
    // After a failed product request this shows the new try at once, before the lookup has
    // answered.
    if (list.hasFailed) list.setIsLoading(true);
    try {
      const found = await choose();
      if (isLatest()) setChoice(found);
    } catch (reason) {
      // The previous choice is kept, so a failed lookup does not discard filters that were found
      // earlier.
      if (isLatest()) setFailure({ reason });
    }
  }

  // NO_DATA from the lookup counts as an empty result: hasFailed stays false and there is no
  // onRetry. Loading still ends, because isLoading below is false as soon as any failure is
  // stored.
  const hasFailed = list.hasFailed || (!!failure && failure.reason !== EServiceErrorCodes.NO_DATA);

  return {
    ...list,
    ...choice,
    isLoading: list.isLoading && !failure,
    hasFailed,
    getInitials,
    /** Only when the products could not be loaded. */
    onRetry: hasFailed ? getInitials : undefined,
    // Without its filters the list would show everything that the store has.
    onRefresh: choice.filters ? list.onRefresh : getInitials,
  };
}

export type ChosenProducts = ReturnType<typeof useChosenProducts>;

export function useNowMoreCheaperProductListController() {
  // The order is captured when getInitials is called. Changing it starts no lookup here, so the
  // caller has to run getInitials again for the new order to apply.
  const orderId = useDefaultOrderType();
  return useChosenProducts(async () => {
    const category = await asUserGetNowCheaperCategoryId();
    return { filters: { category, orderId }, listType: new VisualizationListTypeCategoryGrid(category) };
  });
}

/**
 * Uses a fixed order with the newest first, and therefore does not read the default order as the
 * other three do.
 */
export function useNewsLandingProductsListController() {
  return useChosenProducts(async () => {
    const { landingCode } = await asUserGetNewProductsLandingInfo();
    const filters = { landingCode, orderId: OrderTypeConstants.MOST_NEW_ORDER_ID };
    return { filters, listType: new VisualizationListTypeLandingGrid(landingCode.key) };
  });
}

/**
 * The whole landingCode goes into the filters, while the list type takes only its key.
 */
export function useOurBrandsLandingProductsListController() {
  const orderId = useDefaultOrderType();
  return useChosenProducts(async () => {
    const { landingCode } = await asUserGetOurBrandsProductsLandingInfo();
    return { filters: { landingCode, orderId }, listType: new VisualizationListTypeLandingGrid(landingCode.key) };
  });
}

/**
 * Passes the found filter as the sole entry of the filters array, and its id names the group for
 * the list type.
 */
export function useRiviroDeduvProductsListController() {
  const orderId = useDefaultOrderType();
  return useChosenProducts(async () => {
    const filter = await asUserGetRiviroDeduvFilter();
    return { filters: { filters: [filter], orderId }, listType: new VisualizationListTypeGroupGrid(filter.id) };
  });
}
