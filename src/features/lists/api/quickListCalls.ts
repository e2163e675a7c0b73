import type { Id } from "#/core/model/Id";
import { get, post, put, remove } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { SmartList } from "../model/SmartList";
import { readList } from "./listCalls";

/** Finds the member's quick list by the name that all quick lists have. */
export const TaskGetSmartList = storeCall(({ name }: { name: string }) =>
  get(ApiUrls.URL_TOL_GET_SMART_LIST(name), undefined, readList<SmartList>),
);

export const TaskGetAddItemIntoSmartList = storeCall(({ listId, name }: { listId: Id; name: string }) =>
  post(ApiUrls.URL_TOL_GET_SMART_LIST_ADD_PRODUCT(listId), { name, purchased: false }, readList<SmartList>),
);

type ItemOfList = { listId: Id; itemId: Id };

export const TaskPutEditItemFromSmartList = storeCall(({ listId, itemId, name }: ItemOfList & { name: string }) =>
  put(ApiUrls.URL_TOL_GET_SMART_LIST_MODIFY_PRODUCT(listId, itemId), { name, purchased: false }, readList<SmartList>),
);

export const TaskDeleteItemFromSmartList = storeCall(({ listId, itemId }: ItemOfList) =>
  remove(ApiUrls.URL_TOL_GET_SMART_LIST_DELETE_PRODUCT(listId, itemId)),
);

export const TaskDeleteAllItemsFromList = storeCall(({ listId, name }: { listId: Id; name: string }) =>
  put(ApiUrls.URL_TOL_GET_SMART_LIST_DELETE_ALL_PRODUCTS(listId), { products: [], name }, readList<SmartList>),
);
