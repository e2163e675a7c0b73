/** The products to look for, in the order in which they were typed. */
export interface SearchList {
  id: 0;
  products: { id: 0; name: string }[];
}

/** Cuts a typed shopping list into the names of its products. Rejects when there is none. */
export async function asUserGetSmartListFromMultiSearch(text: string): Promise<SearchList> {
  const names = text.split(/[\n,]/).map((name) => name.trim());
  const products = names.filter(Boolean).map((name) => ({ id: 0 as const, name }));
  return products.length ? { id: 0, products } : Promise.reject();
}
