import type { TolProduct, TolProductPriceData } from "#/features/catalogue/model/TolProduct";
import {
  ShoppingCarReducerSliceActions as Actions,
  ShoppingCarReducer,
  ShoppingCarReducerInitialState,
} from "./ShoppingCarReducer";
import type { TolShoppingCart } from "./TolShoppingCart";

const priceData: TolProductPriceData = { prices: [], minimumUnit: 1, maximumUnit: 9, intervalUnit: 1 };
const product = { id: 1, priceData } as TolProduct;

const cartWith = (quantity: number, remarks?: string): TolShoppingCart => ({
  productsData: { products: [{ product: { ...product, remarks }, quantityData: { quantity } }] },
});

const run = (...actions: Parameters<typeof ShoppingCarReducer>[1][]) =>
  actions.reduce(ShoppingCarReducer, ShoppingCarReducerInitialState);

it.each([
  ["the cart's quantity and notes", [], 2, "ripe"],
  [
    "a changed quantity with the notes as they were",
    [Actions.onChangeLocalQuantity({ product, quantity: 3 })],
    3,
    "ripe",
  ],
  ["cleared notes", [Actions.onChangeLocalQuantity({ product, quantity: 3, remarks: "" })], 3, ""],
  [
    "a change that the store does not know yet",
    [
      Actions.onChangeLocalQuantity({ product, quantity: 3 }),
      Actions.silentRefreshProducts({ listProducts: cartWith(2) }),
    ],
    3,
    "ripe",
  ],
  [
    "the store's quantity again after a failed change",
    [Actions.onChangeLocalQuantity({ product, quantity: 0 }), Actions.onRestoreShoppingCardInfo()],
    2,
    "ripe",
  ],
])("shows %s", (_, actions, quantity, remarks) => {
  const state = run(Actions.refreshProducts({ listProducts: cartWith(2, "ripe") }), ...actions);
  expect(state.selectedProductsInfo).toEqual({ 1: { quantity, remarks, priceData } });
});

it("shows no product whose quantity is 0, and none after an empty answer", () => {
  const full = Actions.refreshProducts({ listProducts: cartWith(2) });
  expect(run(full, Actions.onChangeLocalQuantity({ product, quantity: 0 })).selectedProductsInfo).toEqual({});
  expect(run(full, Actions.refreshProducts({ listProducts: {} })).selectedProductsInfo).toEqual({});
});

it("keeps the objects of unchanged lines, so that only the others are drawn again", () => {
  const answer = (quantity: number) =>
    [1, 2].map((id) => ({ product: { ...product, id }, quantityData: { quantity: id === 1 ? 5 : quantity } }));
  const refresh = (quantity: number) =>
    Actions.refreshProducts({ listProducts: { productsData: { products: answer(quantity) } } });
  const before = run(refresh(1));
  const after = ShoppingCarReducer(before, refresh(2));
  const linesOf = ({ selectedProducts }: typeof before) => selectedProducts?.productsData?.products ?? [];
  expect(linesOf(after)).toEqual(answer(2));
  expect(linesOf(after)[0]).toBe(linesOf(before)[0]);
  expect(after.selectedProductsInfo[1]).toBe(before.selectedProductsInfo[1]);
});

it("remembers, until the cart is reset, that the card is to be saved", () => {
  const choice = [Actions.onChangeBuyType({ storeCard: true }), Actions.onChangeBuyType({})];
  expect(run(...choice, Actions.resetBuyOptions()).storeCard).toBe(true);
  expect(run(...choice, Actions.onResetReducer()).storeCard).toBe(false);
});
