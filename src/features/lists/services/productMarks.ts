import type { Id } from "#/core/model/Id";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { unlessMemberLeaves } from "#/core/state/session";
import type { ProductMarks, ShoppingList } from "../model/ShoppingList";
import { ShoppingListReducerSliceActions } from "../model/ShoppingListReducer";

const { IHaveAlreadyProducts } = OriginalStorageModel;
const { updateIHaveProducts, updateIWantToAddSelectedItems } = ShoppingListReducerSliceActions;

const mark = (marks: ProductMarks, listId: Id, productId: Id): ProductMarks => ({
  ...marks,
  [listId]: { ...marks[listId], [productId]: productId },
});

function unmark(marks: ProductMarks, listId: Id, productId: Id): ProductMarks {
  const { [productId]: _, ...others } = marks[listId] ?? {};
  return { ...marks, [listId]: others };
}

/** Changes what is stored first, and then the state. */
async function changeOwned(change: (marks: ProductMarks) => ProductMarks): Promise<void> {
  const changing = IHaveAlreadyProducts.changeInStorage(({ data = {} }) => ({ data: change(data) }));
  const { data: iHaveProducts } = await unlessMemberLeaves(changing);
  AppStore.dispatch(updateIHaveProducts({ iHaveProducts }));
}

const isLoaded = () => Boolean(AppStore.getState().ShoppingListReducer.iHaveSelectedItems);

/** The products that the member has at home, which are not added to the cart from a list. Stored on the device. */
export const ownedProducts = {
  async loadIHaveAlreadyProductData() {
    if (isLoaded()) return;
    const { data: iHaveProducts = {} } = await unlessMemberLeaves(IHaveAlreadyProducts.loadFromStorage());
    // If a change was made while this loaded, the state is newer.
    if (!isLoaded()) AppStore.dispatch(updateIHaveProducts({ iHaveProducts }));
  },

  addIHaveAlreadyProduct: (listId: Id, productId: Id) => changeOwned((marks) => mark(marks, listId, productId)),

  removeIHaveAlreadyProduct: (listId: Id, productId: Id) => changeOwned((marks) => unmark(marks, listId, productId)),

  restoreAllIHaveAlreadyProducts: (listId: Id) => changeOwned(({ [listId]: _, ...others }) => others),

  selectAllIHaveAlreadyProducts: ({ id, products }: ShoppingList) =>
    changeOwned((marks) => ({ ...marks, [id]: Object.fromEntries(products.map((product) => [product, product])) })),
};

function changeTicked(change: (marks: ProductMarks) => ProductMarks) {
  const ticked = AppStore.getState().ShoppingListReducer.iWantToAddSelectedItems ?? {};
  AppStore.dispatch(updateIWantToAddSelectedItems({ iWantToAddSelectedItems: change(ticked) }));
}

/** The products ticked to be added to the cart. Forgotten when the list's screen closes. */
export const tickedProducts = {
  async addIWantToAddSelectedItems(listId: Id, productId: Id) {
    changeTicked((marks) => mark(marks, listId, productId));
  },

  async removeIWantToAddSelectedItems(listId: Id, productId: Id) {
    changeTicked((marks) => unmark(marks, listId, productId));
  },
};
