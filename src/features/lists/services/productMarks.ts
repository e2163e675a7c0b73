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

/** The state follows what is stored. */
async function changeOwned(change: (marks: ProductMarks) => ProductMarks): Promise<void> {
  const changing = IHaveAlreadyProducts.changeInStorage(({ data = {} }) => ({ data: change(data) }));
  const { data: iHaveProducts } = await unlessMemberLeaves(changing);
  AppStore.dispatch(updateIHaveProducts({ iHaveProducts }));
}

const isLoaded = () => Boolean(AppStore.getState().ShoppingListReducer.iHaveSelectedItems);

/** What the member has at home: those lines of a list stay out of the cart. Kept on the device. */
export const ownedProducts = {
  async loadIHaveAlreadyProductData() {
    if (isLoaded()) return;
    const { data: iHaveProducts = {} } = await unlessMemberLeaves(IHaveAlreadyProducts.loadFromStorage());
    // A change meanwhile knows more.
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

/** What is ticked to go into the cart now. Forgotten with the list's screen. */
export const tickedProducts = {
  async addIWantToAddSelectedItems(listId: Id, productId: Id) {
    changeTicked((marks) => mark(marks, listId, productId));
  },

  async removeIWantToAddSelectedItems(listId: Id, productId: Id) {
    changeTicked((marks) => unmark(marks, listId, productId));
  },
};
