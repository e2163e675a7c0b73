import type { Id } from "#/core/model/Id";
import { get, needList, post, put, remove } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { NewListLine, ShoppingList, ShoppingListDetails } from "../model/ShoppingList";
import type { SmartList } from "../model/SmartList";

const url = (...path: Id[]) =>
  [ApiUrls.URL_TOL_GET_USER_SHOPPING_LIST(), ...path.map((id) => encodeURIComponent(id))].join("/");

/** An empty list may come without its products. Throws if the answer is no list. */
export function readList<List extends ShoppingList | SmartList>(list: List): List {
  if (!list.id) throw new Error("The answer is no list");
  return { ...list, products: list.products ?? [] };
}

/** Leaves out lines whose product the store no longer has, and categories without products. An empty list may have none. */
function readDetails(details: ShoppingListDetails): ShoppingListDetails {
  if (!details.id) throw new Error("The answer is no list");
  const categories = (details.categories ?? []).map((category) => ({
    ...category,
    products: (category.products ?? []).filter(({ product }) => product?.productData),
  }));
  return { ...details, categories: categories.filter(({ products }) => products.length) };
}

export const TaskGetUserShoppingList = storeCall(() =>
  get(url(), undefined, (lists: ShoppingList[]) => needList(lists).map(readList)),
);

export type NewShoppingList = {
  /** As typed: the store decides whether it is valid. */
  name: string;
  products: Omit<NewListLine, "trackingFields">[];
  remarks: string;
};

export const TaskTolPostAddShippingList = storeCall((list: NewShoppingList) =>
  post(url(), list, readList<ShoppingList>),
);

export const TaskTolGetShoppingListData = storeCall(({ listId }: { listId: Id }) =>
  get(url(listId), undefined, readDetails),
);

/** Renames a list. */
export const TaskTolPutUpdateShoppingList = storeCall(({ id, name, remarks }: ShoppingList) =>
  put<ShoppingList>(url(id), { name, remarks }),
);

export const TaskTolDeleteShoppingList = storeCall(({ listId }: { listId: Id }) => remove(url(listId)));

export const TaskTolPostAddShoppingListProduct = storeCall(({ listId, lines }: { listId: Id; lines: NewListLine[] }) =>
  post(
    url(listId, "products"),
    lines.map((line) => ({ trackingFields: {}, ...line })),
  ),
);

type LineOfList = { listId: Id; productId: number };

export const TaskTolPutUpdateProductInList = storeCall(
  ({ listId, productId, line }: LineOfList & { line: Omit<NewListLine, "id"> }) =>
    put(url(listId, "products", productId), line),
);

export const TaskTolDeleteShoppingListProduct = storeCall(({ listId, productId }: LineOfList) =>
  remove(url(listId, "products", productId)),
);
