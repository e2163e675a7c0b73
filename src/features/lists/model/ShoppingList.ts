import type { Id } from "#/core/model/Id";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";

/** A member's named list. */
export interface ShoppingList {
  id: Id;
  name: string;
  creationDate: string;
  remarks: string;
  /** The ids of its products. */
  products: number[];
}

export interface ShoppingListLine {
  product: TolProduct;
  quantity: number;
  remarks?: string;
  /** The online store's own data, sent back as it came. */
  trackingFields?: object;
}

/** A line as it goes into a list. */
export interface NewListLine {
  id: number;
  /** How the counter is to prepare it. */
  remarks: string;
  quantity: number;
  trackingFields?: object;
}

/** A list with its products by category. */
export interface ShoppingListDetails {
  id: Id;
  name: string;
  categories: { id: Id; name: string; products: ShoppingListLine[] }[];
}

/** Products marked on lists: list id to product id to that id again. */
export type ProductMarks = Record<Id, Record<Id, Id>>;
