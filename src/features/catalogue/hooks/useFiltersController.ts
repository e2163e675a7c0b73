import { useState } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ProductFilterValue, ProductListFilters } from "../model/ProductListFilters";

export type FiltersController = ReturnType<typeof useFiltersController>;

/** What a product list shows, which its filter screen and its chips change. */
export function useFiltersController(initialFilters: ProductListFilters = {}) {
  const [actualFilters, setActualFilters] = useState(initialFilters);
  const { category, group, landingCode, promotionCodeClient, query = "", orderId, purchasedProducts } = actualFilters;

  function onPressFilters() {
    navigate(EScreenConstants.OBADD_PRODUCT_FILTER_MODAL, {
      categories: category,
      groups: group || landingCode?.groupValue,
      landingFilter: landingCode?.value,
      promotionCodeClient,
      purchasedProducts,
      searchText: query,
      selectedFilters: actualFilters.filters,
      orderType: orderId === undefined ? undefined : { id: orderId, label: "", description: "" },
      onSelectFilters: (filters, orderType) => setActualFilters({ ...actualFilters, filters, orderId: orderType?.id }),
    });
  }

  function onRemoveFilter({ id, groupName }: ProductFilterValue) {
    const { filters } = actualFilters;
    if (!filters) return;
    const rest = filters.filter((held) => held.id !== id || held.groupName !== groupName);
    setActualFilters({ ...actualFilters, filters: rest });
  }

  return { actualFilters, onPressFilters, onRemoveFilter };
}
