import { useEffect, useEffectEvent, useRef } from "react";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { useAppSelector } from "#/core/state/AppStore";
import type { ProductListFilters } from "../model/ProductListFilters";
import type { ProductListPage } from "../model/ProductListPage";
import type { ProductPageUpdate } from "../model/ProductPageUpdate";
import type { TolProduct } from "../model/TolProduct";
import type { VisualizationListType } from "../model/VisualizationListType";
import { openProductOfList } from "../services/openCatalogue";
import { asUserGetProductListFromFilters } from "../use-cases/asUserGetProductListFromFilters";
import { useFailureDialog, useProductPages } from "./useProductPages";

export interface ProductListController {
  productList: TolProduct[];
  hasMore: boolean;
  totalCount: number;
  isLoading: boolean;
  isRefreshing: boolean;
  isLoadingMore: boolean;
  /** The first page could not be loaded, and there is nothing else to show. */
  hasFailed: boolean;
  /** Loads the first page. The owner calls it once its filters are ready, and after each change of them. */
  getInitials: (filters?: ProductListFilters) => Promise<ProductListPage>;
  onRefresh: () => void;
  getMoreProducts: () => void;
  onPressProduct: (product: TolProduct) => void;
  /** For an owner that cannot build its filters. */
  setIsLoading: (isLoading: boolean) => void;
}

async function findPage(filters: ProductListFilters, offset: number) {
  const { data, hasMore, totalItems } = await asUserGetProductListFromFilters({ ...filters, offset });
  return { products: data, hasMore, totalCount: totalItems };
}

/**
 * A list of products, page by page. Its owner has to ask for the first page. After that the list loads again by itself
 * when the delivery zone changes, as each zone has its own products and prices.
 */
export function useProductListController(
  filters: ProductListFilters,
  visualizationListType?: VisualizationListType,
): ProductListController {
  const zone = useAppSelector((state) => state.TolUserDataReducer.selectedZoneId);
  const { pages, current, setIsLoading, loadFirst, loadNext } = useProductPages(
    (offset) => findPage(filters, offset),
    `${zone} ${JSON.stringify(filters)}`,
  );
  const failures = useFailureDialog();
  const isAsked = useRef(false);

  async function getInitials(others?: ProductListFilters): Promise<ProductListPage> {
    isAsked.current = true;
    failures.forget();
    const page = await loadFirst(others && { find: (offset) => findPage(others, offset) });
    return { data: page.products, hasMore: page.hasMore, totalItems: page.totalCount };
  }

  const followZone = useEffectEvent(() => {
    if (isAsked.current) getInitials().catch(() => {});
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the zone is what the products are for
  useEffect(() => followZone(), [zone]);

  function getMoreProducts() {
    const { products, hasMore, isLoading, isRefreshing, isLoadingMore } = current();
    if (isLoading || isRefreshing || isLoadingMore || !products.length || !hasMore) return;
    failures.tell(loadNext());
  }

  /** Loads the next page for the product's detail, without adding it to this list. */
  async function updateFunc(shown: TolProduct[]): Promise<ProductPageUpdate> {
    const { products, hasMore } = await findPage(filters, shown.length);
    return { results: [...shown, ...products], hasMore };
  }

  function onPressProduct(product: TolProduct) {
    const { products, hasMore } = current();
    AnalyticsUtils.logSelectItem([product], "", "");
    openProductOfList(product, products, { hasMore, visualizationListType, updateFunc });
  }

  return {
    productList: pages.products,
    hasMore: pages.hasMore,
    totalCount: pages.totalCount,
    isLoading: pages.isLoading,
    isRefreshing: pages.isRefreshing,
    isLoadingMore: pages.isLoadingMore,
    hasFailed: pages.hasFailed,
    getInitials,
    onRefresh() {
      failures.forget();
      loadFirst({ isPulled: true }).catch(() => {});
    },
    getMoreProducts,
    onPressProduct,
    setIsLoading,
  };
}

/** Like `useProductListController`, but it loads the first page itself, and loads again when the filters change. */
export function useProductList(filters: ProductListFilters): ProductListController {
  const list = useProductListController(filters);
  const key = JSON.stringify(filters);
  // A failure is shown by the grid.
  const load = useEffectEvent(() => void list.getInitials().catch(() => {}));
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useEffect(() => load(), [key]);
  return list;
}
