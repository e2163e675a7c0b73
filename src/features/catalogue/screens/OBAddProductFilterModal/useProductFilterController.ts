/*
 * Holds the draft state of a filter screen: a sort order and a list of chosen values, both started
 * from the route's parameters. The available sections are loaded from the backend, and the brand
 * section among them feeds the actions that work on all brands. Actions change only the local
 * draft until accept hands it to the caller's callback and leaves; cancel leaves without calling
 * it.
 */
import { useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { useAppSelector } from "#/core/state/AppStore";
import { useLoad } from "#/ui/layout/useLoad";
import { TaskGetProductFilter } from "../../api/productCalls";
import { useDefaultOrderType } from "../../hooks/useDefaultOrderType";
import type { ProductFilterValue } from "../../model/ProductListFilters";
import type { ProductSortOrder } from "../../model/ProductSortOrder";
import { EGroupNameProductFilter } from "../../model/productFilterSections";
import { OrderTypeUtils } from "../../services/OrderTypeUtils";
import { transformData } from "../../services/productFilters";

export type ProductFilterParams = {
  categories?: string;
  groups?: string;
  /** A landing's filters, ready to be sent. */
  landingFilter?: string;
  promotionCodeClient?: string;
  purchasedProducts?: boolean;
  searchText?: string;
  selectedFilters?: ProductFilterValue[];
  /** Only its id counts. */
  orderType?: ProductSortOrder;
  onSelectFilters?: (filters: ProductFilterValue[], orderType?: ProductSortOrder) => void;
};

const { FILTROS } = AnalyticsEvents;
const BRAND_FILTER = "filter.brand";

/**
 * Tells brands by the filter they belong to, whereas the brand section is found by its group name
 * further down; the two names are compared with different constants.
 */
const isBrand = ({ groupName }: ProductFilterValue) => groupName === BRAND_FILTER;

/** Two filters can have values of one id. */
const isSame = (one: ProductFilterValue) => (other: ProductFilterValue) =>
  one.groupName === other.groupName && one.value === other.value;

async function loadSections(params: ProductFilterParams) {
  const query = {
    q: params.searchText,
    categories: params.categories,
    groups: params.groups,
    filters: params.landingFilter,
    promotionCodeClient: params.promotionCodeClient,
    purchasedProducts: params.purchasedProducts,
  };
  return transformData(await new TaskGetProductFilter().makeCallForAnyone(query));
}

/** What is chosen on the filter screen counts once it is accepted. */
export function useProductFilterController(params: ProductFilterParams, navigation: RouteHandle) {
  const memberOrder = useDefaultOrderType();
  const storeOrders = useAppSelector((state) => state.TolMasterDataReducer.types);
  // Keeps the list from the first render, so a later change of the store does not alter the orders
  // on offer while the screen is open.
  const [orders] = useState(storeOrders);
  // The caller's order wins over the member's. With orders 8 and 12, a parameter of 12 gives 12;
  // an id that is not in the list falls back to the first order, and an empty list leaves this
  // undefined.
  const [orderType, setOrderType] = useState(() => {
    const wanted = params.orderType?.id ?? memberOrder;
    return orders.find(({ id }) => id === wanted) ?? orders.at(0);
  });
  // Set only by pickOrder, so accept can tell a deliberate choice from an order that was merely
  // preselected.
  const [hasChosenOrder, setHasChosenOrder] = useState(false);
  const [selected, setSelected] = useState(params.selectedFilters ?? []);
  // Until an answer arrives the sections are an empty list. The last argument, goBack, closes the
  // screen when loading fails.
  const { answer: sections = [], isLoading } = useLoad(() => loadSections(params), "", goBack);

  const brands = sections.find(({ groupName }) => groupName === EGroupNameProductFilter.BRAND)?.data ?? [];
  const isSelected = (value: ProductFilterValue) => selected.some(isSame(value));
  // This is also true while there are no brands, as every holds for an empty list.
  const hasAllBrands = brands.every(isSelected);
  // The chosen values that are not brands; the brand actions put these first so that a change of
  // brands leaves them alone.
  const others = selected.filter((value) => !isBrand(value));

  return {
    orders,
    orderType,
    pickOrder(order: ProductSortOrder) {
      FILTROS.CAMBIAR_ORDEN.eventTrack({ value: order.id });
      setOrderType(order);
      setHasChosenOrder(true);
    },
    sections,
    isLoading,
    selected,
    isSelected,
    toggle(value: ProductFilterValue) {
      // Removal compares filter and value, not object identity, so a value that came in by
      // parameter is matched by its equal from a loaded section.
      setSelected(isSelected(value) ? selected.filter((held) => !isSame(value)(held)) : [...selected, value]);
    },
    hasAllBrands,
    toggleAllBrands() {
      if (hasAllBrands) FILTROS.FILTROS_DESSELECCIONAR_TODAS_LAS_MARCAS.eventTrack();
      else FILTROS.FILTROS_SELECCIONAR_TODAS_LAS_MARCAS.eventTrack();
      // Rebuilding from the others avoids duplicates: with an offer and brand a chosen out of a
      // and b, the result is offer, a, b. A second call leaves the offer only.
      setSelected(hasAllBrands ? others : [...others, ...brands]);
    },
    searchBrand() {
      navigate(EScreenConstants.SEARCH_SCREEN, {
        data: [...brands],
        accessorFunc: ({ name }) => name,
        disableAlphabetMode: true,
        selectedItems: Object.fromEntries(selected.filter(isBrand).map((brand) => [brand.id, brand])),
        // The picker's answer is an object keyed by id and replaces the whole brand part, so an
        // empty object removes all brands and keeps the rest.
        onSelectItem: (chosen) => setSelected([...others, ...(Object.values(chosen) as ProductFilterValue[])]),
      });
    },
    clear() {
      FILTROS.LIMPIAR_FILTROS.eventTrack();
      setSelected([]);
    },
    accept() {
      // The order becomes the member's own for all lists, if it was chosen here.
      if (orderType && hasChosenOrder)
        OrderTypeUtils.getInstance()
          .storeUserOrderType(orderType.id)
          .catch(() => {});
      // The caller gets the order even when it was not picked here. Storing it is not awaited and
      // its failure is swallowed, so neither can delay or stop the return.
      params.onSelectFilters?.(selected, orderType);
      navigation.goBack();
      FILTROS.APLICAR_FILTRO.eventTrack();
    },
    cancel: () => navigation.goBack(),
  };
}
