import { useEffect, useEffectEvent, useRef } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import type { Id } from "#/core/model/Id";
import { useAppSelector } from "#/core/state/AppStore";
import { TaskTolGetProduct } from "../api/productCalls";
import { toFilterGroups } from "../data/catalogDatasource";
import { ECategoriesType } from "../model/ECategoriesType";
import { OrderTypeConstants } from "../model/OrderTypeConstants";
import type { ProductListAnswer } from "../model/ProductListAnswer";
import type { ProductFilterValue } from "../model/ProductListFilters";
import type { ProductQuery } from "../model/ProductQuery";
import type { ShoppingCategory } from "../model/ShoppingCategory";
import type { TolProduct } from "../model/TolProduct";
import type { VisualizationListType } from "../model/VisualizationListType";
import { openProductOfList } from "../services/openCatalogue";
import { useDefaultOrderType } from "./useDefaultOrderType";
import { useFailureDialog, useProductPages } from "./useProductPages";

export type ConnectedProductListProps = {
  searchText?: string;
  /** Shows the first page alone. */
  isPartialSearch?: boolean;
  /** Categories, and catalogue groups. */
  shoppingCategory?: ShoppingCategory[];
  /** What the member buys most. */
  purchasedProducts?: boolean;
  /** The member's own order unless given. */
  orderType?: { id: number };
  selectedFilters?: ProductFilterValue[];
  /** A landing's filters, ready to be sent. */
  landingFilter?: string;
  promotionId?: Id;
  /** Joined by ",". */
  productIds?: string;
  /** A first page that the caller has already. */
  initialData?: ProductListAnswer;
  visualizationListType?: VisualizationListType;
  onGetNewData?: (answer: ProductListAnswer) => void;
  onLoading?: (isLoading: boolean) => void;
};

const SEARCH_PAUSE_MS = 1000;
const { MOST_PURCHASED_ORDER_ID, SEARCHER_ORDER_ID } = OrderTypeConstants;

const idsOf = (entries: ShoppingCategory[] | undefined, isGroup: boolean) =>
  entries
    ?.filter(({ type }) => (type === ECategoriesType.GROUP_TYPE) === isGroup)
    .map(({ id }) => id)
    .join(",");

function queryOf(props: ConnectedProductListProps, q: string | undefined, memberOrder: number): ProductQuery {
  const { shoppingCategory, promotionId, productIds, orderType } = props;
  if (props.purchasedProducts) {
    const orderById = orderType?.id ?? MOST_PURCHASED_ORDER_ID;
    return { orderById, purchasedProducts: true, showRecommendations: true, categories: "" };
  }
  const wanted = { q, promotionId, productIds, showFilter: !props.selectedFilters };
  if (q) return { ...wanted, orderById: orderType?.id ?? SEARCHER_ORDER_ID, showRecommendations: true };
  return {
    ...wanted,
    orderById: orderType?.id ?? memberOrder,
    categories: idsOf(shoppingCategory, false),
    groups: idsOf(shoppingCategory, true),
  };
}

/**
 * Loads the products that the properties choose. Loads again when the search text, the categories, the chosen filters,
 * the delivery zone or the member's sort order change.
 */
export function useConnectedProductList(props: ConnectedProductListProps) {
  const { selectedFilters, landingFilter, shoppingCategory, promotionId, initialData, visualizationListType } = props;
  const { onGetNewData, onLoading, isPartialSearch } = props;
  const zone = useAppSelector((state) => state.TolUserDataReducer.selectedZoneId);
  const memberOrder = useDefaultOrderType();
  const searchText = props.searchText?.trim();

  async function findPage(offset: number) {
    const answer = await new TaskTolGetProduct().makeCallForAnyone({
      request: { ...queryOf(props, searchText, memberOrder), offset },
      filters: toFilterGroups(selectedFilters),
      landing: landingFilter,
    });
    onGetNewData?.(answer);
    return answer;
  }

  const { pages, current, clear, setIsLoading, loadFirst, loadNext } = useProductPages(findPage, "", initialData);

  const failures = useFailureDialog();
  const load = (isPulled: boolean) => failures.tell(loadFirst({ isPulled })).finally(() => onLoading?.(false));

  const loadAnew = useEffectEvent(() => {
    onLoading?.(true);
    clear();
    load(false);
  });

  const isOpen = useRef(false);
  const begin = useEffectEvent(() => {
    const isNew = !isOpen.current;
    isOpen.current = true;
    if (!isNew || !(searchText || initialData)) loadAnew();
  });
  const selection = JSON.stringify([
    idsOf(shoppingCategory, false),
    idsOf(shoppingCategory, true),
    selectedFilters?.map(({ groupName, value }) => [groupName, value]),
  ]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them chooses other products, prices or places
  useEffect(() => begin(), [selection, zone, memberOrder]);

  const shownText = useRef<string>(undefined);
  const search = useEffectEvent(() => {
    AnalyticsEvents.BUSQUEDA.BUSQUEDA_DE_TEXTO_AUTO.eventTrack({ label: searchText });
    loadAnew();
  });
  const awaitSearch = useEffectEvent(() => setIsLoading(true));
  useEffect(() => {
    const isFirst = shownText.current === undefined;
    shownText.current = searchText ?? "";
    if (isFirst && !searchText) return;
    awaitSearch();
    const pause = setTimeout(() => search(), SEARCH_PAUSE_MS);
    return () => clearTimeout(pause);
  }, [searchText]);

  function getNextPage() {
    if (!isPartialSearch && current().hasMore) loadNext().catch(() => {});
  }

  function onPressProduct(product: TolProduct) {
    const { products, hasMore } = current();
    AnalyticsUtils.logSelectItem([product], shoppingCategory?.map(({ id }) => id).join(","), promotionId);
    // The pages that the product's detail loads are added to the grid as well.
    openProductOfList(product, products, { hasMore, visualizationListType, updateFunc: loadNext });
  }

  return { pages, getNextPage, onPressProduct, refresh: () => load(true) };
}
