/** Sort orders of the online store that have a meaning to the app, and the size of a product page. */
export const OrderTypeConstants = {
  MOST_PURCHASED_ORDER_ID: 8,
  MOST_NEW_ORDER_ID: 12,
  SEARCHER_ORDER_ID: 13,
  DEFAULT_ORDER_ID: 8,
  TOL_GET_PRODUCT_DEFAULT_LIMIT: 20,
} as const;
