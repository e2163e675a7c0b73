import type { FavoriteProduct } from "./FavoriteSelection";
import { NextMonthSelectedFavoritesSliceActions as Actions, SelectFavoritesReducer } from "./SelectFavoritesReducer";

it("marks a product when it becomes a favourite, and ignores unknown products", () => {
  const [bread, milk, rice] = ["bread", "milk", "rice"].map(
    (id) => ({ id, is_favourite: id === "milk" }) as FavoriteProduct,
  );
  const loaded = SelectFavoritesReducer(undefined, Actions.updateProductList({ data: [bread, milk] }));
  expect(loaded.actualProductsSelected).toEqual([milk]);

  const added = SelectFavoritesReducer(loaded, Actions.addFavorite({ product: bread }));
  expect(added.actualProductsSelected).toEqual([{ ...bread, is_favourite: true }, milk]);

  const removed = SelectFavoritesReducer(added, Actions.removeFavorite({ product: milk }));
  expect(removed.actualProductsSelected).toEqual([{ ...bread, is_favourite: true }]);
  expect(SelectFavoritesReducer(removed, Actions.addFavorite({ product: rice }))).toBe(removed);
});
