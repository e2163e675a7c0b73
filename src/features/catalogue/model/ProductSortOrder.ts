/** A sort order that the online store offers for its product lists. */
export interface ProductSortOrder {
  id: number;
  /** A key of the online store's label set. */
  label: string;
  description?: string;
}
