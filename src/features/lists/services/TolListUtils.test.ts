import { waitFor } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import type { ShoppingList } from "../model/ShoppingList";
import { ShoppingListReducerSliceActions } from "../model/ShoppingListReducer";
import { changeQuantityInList } from "./listQuantities";
import { TolListUtils } from "./TolListUtils";

jest.mock("#/core/navigation/navigationRef", () => ({ navigate: jest.fn() }));

const DETAILS = "GET /V1.0/shoppinglist/{id}";
const CHANGE = "PUT /V1.0/shoppinglist/{id}/products/{id}";
const REMOVE = "DELETE /V1.0/shoppinglist/{id}/products/{id}";

const lists = TolListUtils.getInstance();
const state = () => AppStore.getState().ShoppingListReducer;
const lines = () => state().selectedListDetails?.categories.flatMap(({ products }) => products) ?? [];

describe("the shopping lists", () => {
  const backend = useDevBackend();
  let all: ShoppingList[];
  let paella: ShoppingList;
  let breakfast: ShoppingList;

  const stored = (list: ShoppingList) => backend.world.lists.lists.find(({ id }) => id === list.id)?.lines ?? [];
  const dialogs = () => jest.mocked(navigate).mock.calls.map(([name]) => name);

  beforeEach(async () => {
    await startSession(backend);
    AppStore.dispatch(ShoppingListReducerSliceActions.onResetReducer());
    all = await lists.updateShoppingListFromServer();
    [paella, breakfast] = all;
    jest.mocked(navigate).mockClear();
  });
  afterEach(() => jest.useRealTimers());

  const open = async (list: ShoppingList) => {
    lists.setSelectedList(list);
    await lists.getListProducts(list);
  };

  it("are made, renamed and removed", async () => {
    const [id] = paella.products;
    const products = [{ id, remarks: "", quantity: 2 }];
    const created = await lists.createNewShoppingListFromServer({ name: "Cena", products, remarks: "" });
    await lists.editList({ ...created, name: "Cena del sábado" });
    expect(state().shoppingLists[0]).toMatchObject({ name: "Cena del sábado", products: [id] });
    await expect(
      lists.createNewShoppingListFromServer({ name: paella.name, products: [], remarks: "" }),
    ).rejects.toMatchObject({ error: { meta: { errorType: "64" } } });
    await lists.removeList(created);
    expect(state().shoppingLists).toEqual(all);
  });

  it.each([
    ["before the others were loaded", false],
    ["while all are being loaded", true],
  ])("are all there when one is created %s", async (_, isLoading) => {
    AppStore.dispatch(ShoppingListReducerSliceActions.onResetReducer());
    const slow = isLoading ? backend.holdNext("GET /V1.0/shoppinglist", { status: 200, body: all }) : undefined;
    const loading = isLoading && lists.updateShoppingListFromServer();
    await lists.createNewShoppingListFromServer({ name: "Cena", products: [], remarks: "" });
    slow?.letGo();
    await loading;
    await waitFor(() =>
      expect(state().shoppingLists.map(({ name }) => name)).toEqual(["Cena", ...all.map(({ name }) => name)]),
    );
  });

  it("may be empty and come without products", async () => {
    const empty = { id: 1, name: "Cena" };
    backend.failNext("POST /V1.0/shoppinglist", { status: 200, body: empty });
    const created = await lists.createNewShoppingListFromServer({ name: "Cena", products: [], remarks: "" });
    backend.failNext("GET /V1.0/shoppinglist", { status: 200, body: [empty] });
    await lists.updateShoppingListFromServer();
    expect(state().shoppingLists).toEqual([{ ...empty, products: [] }]);
    backend.failNext(DETAILS, { status: 200, body: empty });
    await open(created);
    expect(state().selectedListDetails?.categories).toEqual([]);
  });

  it("open without the products that the store no longer has", async () => {
    await open(paella);
    const details = structuredClone(state().selectedListDetails);
    const [some, all, ...others] = details?.categories ?? [];
    const [first, second, ...rest] = some.products;
    Object.assign(second, { product: { id: second.product.id } });
    for (const line of [first, ...all.products]) Object.assign(line, { product: null });
    backend.failNext(DETAILS, { status: 200, body: details });
    await lists.getListProducts(paella);
    expect(state().selectedListDetails?.categories).toEqual([{ ...some, products: rest }, ...others]);
  });

  it("take a product into the open list, or ask which list when none is open", async () => {
    const product = { id: breakfast.products[0], remarks: "", quantity: 1 };
    const track = jest.fn();
    await lists.addItemIntoList(product, track);
    expect(jest.mocked(navigate).mock.calls).toEqual([["SelectListScreen", { product, trackingFunc: track }]]);
    expect(track).not.toHaveBeenCalled();

    await open(paella);
    await lists.addItemIntoList(product, track);
    expect(track).toHaveBeenCalledTimes(1);
    expect(lines().map((line) => line.product.id)).toContain(product.id);
    expect(state().selectedList?.products).toEqual([...paella.products, product.id]);
    expect(state().shoppingLists[0]).toEqual(state().selectedList);
  });

  it("can be removed, and their products too, at the second try after the store's answer got lost", async () => {
    const [product] = paella.products;
    const lost = { status: 500, isWorkDone: true };
    for (const [call, remove] of [
      [REMOVE, () => lists.removeItemFromList(paella.id, product)],
      ["DELETE /V1.0/shoppinglist/{id}", () => lists.removeList(paella)],
    ] as const) {
      backend.failNext(call, lost);
      await expect(remove()).rejects.toBeDefined();
      expect(state().shoppingLists[0]).toEqual(paella);
      await remove();
      expect(state().shoppingLists[0]).not.toEqual(paella);
      paella = state().shoppingLists[0];
    }
    expect(state().shoppingLists[0].id).toBe(breakfast.id);
  });

  it("never show one list's lines in another", async () => {
    lists.setSelectedList(paella);
    const { hasCome, letGo } = backend.holdNext(DETAILS);
    const late = lists.getListProducts(paella);
    await hasCome;
    await open(breakfast);
    letGo();
    await late;
    expect(state().selectedListDetails?.name).toBe(breakfast.name);
  });

  describe("quantities", () => {
    const RICE = 0;
    beforeEach(() => open(paella));

    const press = (quantity: number) => changeQuantityInList(paella.id, lines()[RICE], quantity);
    const productId = () => lines()[RICE].product.id;
    const settle = async (isDone: () => boolean) => {
      while (!isDone()) await new Promise(setImmediate);
    };

    it("show at once, survive a reload and are sent to the store once", async () => {
      jest.useFakeTimers({ doNotFake: ["setImmediate", "nextTick", "queueMicrotask"] });
      const id = productId();
      press(2);
      press(3);
      await lists.getListProducts(paella);
      expect(state().selectedListQuantity[id]).toBe(3);
      expect(backend.callsTo(CHANGE)).toEqual([]);
      jest.advanceTimersByTime(1000);
      await settle(() => lines()[RICE].quantity === 3);
      expect(backend.callsTo(CHANGE)).toHaveLength(1);
      expect(stored(paella)[RICE]).toMatchObject({ productId: id, quantity: 3 });
    });

    it("reach their list when the screen closes right after the change", async () => {
      press(4);
      lists.setSelectedList();
      lists.setSelectedList(breakfast);
      await settle(() => stored(paella)[RICE].quantity === 4);
      expect(state().selectedListQuantity).toEqual({});
    });

    it("remove a product at 0, with a single call", async () => {
      const id = productId();
      press(2);
      press(0);
      await settle(() => !state().selectedList?.products.includes(id));
      lists.setSelectedList();
      expect([backend.callsTo(CHANGE).length, backend.callsTo(REMOVE).length]).toEqual([0, 1]);
      expect(dialogs()).toEqual([]);
    });

    it("are forgotten with their list", async () => {
      press(2);
      await lists.removeList(paella);
      lists.setSelectedList();
      await lists.updateShoppingListFromServer();
      expect([backend.callsTo(CHANGE), dialogs()]).toEqual([[], []]);
    });

    it("cause no error message when their list is deleted before the store answers", async () => {
      const { letGo } = backend.holdNext(CHANGE, { status: 404 });
      press(2);
      lists.setSelectedList();
      await lists.removeList(paella);
      letGo();
      await settle(() => backend.callsTo(CHANGE)[0]?.status === 404);
      await lists.updateShoppingListFromServer();
      expect(dialogs()).toEqual([]);
    });

    it("go back to the store's value when the store refuses", async () => {
      backend.failNext(REMOVE, { status: 500 });
      const id = productId();
      press(0);
      expect(state().selectedListQuantity[id]).toBe(0);
      await settle(() => dialogs().length > 0);
      expect(state().selectedListQuantity[id]).toBe(1);
    });
  });

  it("keep on the device what the member has at home, through quick changes", async () => {
    const [first, second] = paella.products;
    await Promise.all([
      lists.addIHaveAlreadyProduct(paella.id, first),
      lists.addIHaveAlreadyProduct(paella.id, second),
      lists.addIHaveAlreadyProduct(breakfast.id, first),
      lists.removeIHaveAlreadyProduct(paella.id, first),
    ]);
    const marks = { [paella.id]: { [second]: second }, [breakfast.id]: { [first]: first } };
    expect(state().iHaveSelectedItems).toEqual(marks);

    AppStore.dispatch(ShoppingListReducerSliceActions.onResetReducer());
    await lists.loadIHaveAlreadyProductData();
    expect(state().iHaveSelectedItems).toEqual(marks);
    await lists.restoreAllIHaveAlreadyProducts(paella.id);
    expect((await OriginalStorageModel.IHaveAlreadyProducts.loadFromStorage()).data).toEqual({
      [breakfast.id]: { [first]: first },
    });
  });
});
