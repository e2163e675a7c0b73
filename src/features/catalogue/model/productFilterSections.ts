import type { ProductFilterValue } from "./ProductListFilters";

/** The groups of filters that the app knows, by the online store's names. */
export enum EGroupNameProductFilter {
  BRAND = "group.brand",
  OTHER = "group.other",
  OFFER = "group.offer",
}

/** What a list's products can be filtered by, as the online store answers it. */
export interface AvailableFilterGroup {
  groupName: EGroupNameProductFilter | (string & {});
  filters: { id: string; type: "boolean" | "list"; values: { id: string; name: string }[] }[];
}

/** The values of a group under its title. */
export interface ProductFilterSection {
  title: string;
  groupName: string;
  data: ProductFilterValue[];
}
