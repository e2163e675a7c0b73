import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { unlessGone } from "#/core/requests/TolServiceError";
import { AppStore } from "#/core/state/AppStore";
import { unlessMemberLeaves } from "#/core/state/session";
import { TaskTolGetProduct } from "#/features/catalogue/api/productCalls";
import { OrderTypeConstants } from "#/features/catalogue/model/OrderTypeConstants";
import {
  TaskDeleteAllItemsFromList,
  TaskDeleteItemFromSmartList,
  TaskGetAddItemIntoSmartList,
  TaskGetSmartList,
  TaskPutEditItemFromSmartList,
} from "../api/quickListCalls";
import type { SmartList } from "../model/SmartList";
import { SmartListSliceActions } from "../model/SmartListReducer";
import { createQueue } from "./createQueue";

const held = () => AppStore.getState().SmartListReducer.defaultList;
const show = (list: SmartList) => AppStore.dispatch(SmartListSliceActions.onSetDefaultList({ list }));

/** Changes go out one after the other, as each answer holds the whole list: an older one must not undo a newer one. */
const inTurn = createQueue();

const showAnswer = (call: () => Promise<SmartList>) =>
  inTurn(async () => {
    const list = await call();
    show(list);
    return list;
  });

const load = () => new TaskGetSmartList().makeCallWithTokenControl({ name: RemoteConfig.getDefaultSmartList() });

/**
 * For the `catch` of an addition: the store may have added the word, and only its answer got lost. Then the list has
 * the word once more than before.
 */
const unlessAdded = (name: string) => async (failure: unknown) => {
  if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) throw failure;
  const countIn = (list?: SmartList) => list?.products.filter((item) => item.name === name).length ?? 0;
  const list = await unlessMemberLeaves(within(SIDE_SERVICE_MS, load()).catch(() => undefined));
  if (!list || countIn(list) <= countIn(held())) throw failure;
  return list;
};

/** The member's quick list at the online store. Shows nothing to the member; callers report failures. */
const service = {
  async getDefaultList(): Promise<SmartList> {
    const before = held();
    const list = await load();
    // Changes do not wait for this load. If one was made meanwhile, the answer may lack it, so load again.
    if (held() !== before) return service.getDefaultList();
    show(list);
    return list;
  },

  addItemIntoList: (listId: Id, text: string) =>
    showAnswer(() => {
      const name = text.trim();
      return new TaskGetAddItemIntoSmartList().makeCallWithTokenControl({ listId, name }).catch(unlessAdded(name));
    }),

  modifyItemFromList: (listId: Id, itemId: Id, name: string) =>
    showAnswer(() => new TaskPutEditItemFromSmartList().makeCallWithTokenControl({ listId, itemId, name })),

  deleteItemFromList: (listId: Id, itemId: Id) =>
    inTurn(async () => {
      const removal = new TaskDeleteItemFromSmartList().makeCallWithTokenControl({ listId, itemId });
      const answer = await removal.catch(unlessGone);
      const list = held();
      if (list) show({ ...list, products: list.products.filter(({ id }) => id !== itemId) });
      return answer;
    }),

  deleteAllItemsFromList: (listId: Id, name: string) =>
    showAnswer(() => new TaskDeleteAllItemsFromList().makeCallWithTokenControl({ listId, name })),

  /** Finds a page of products for an entry of the list. */
  getItemConvertedList: (text: string, offset = 0, limit?: number) =>
    new TaskTolGetProduct().makeCallWithTokenControl({
      request: {
        q: text,
        filters: `q:${text};`,
        orderById: OrderTypeConstants.SEARCHER_ORDER_ID,
        offset,
        limit,
        showRecommendations: true,
        showFilter: true,
      },
    }),
};

export const TOLSmartListServices = { getInstance: () => service };
