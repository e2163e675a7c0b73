import { act, renderHook, waitFor } from "@testing-library/react-native";
import { navigate, navigatePush } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { bannersRepository } from "#/features/banners/data/bannersRepository";
import type { BannerEntity } from "#/features/banners/model/BannerContentEntity";
import { InStore } from "#/ui/testing/InStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import type { ProductListFilters } from "../model/ProductListFilters";
import type { TolProduct } from "../model/TolProduct";
import { mergeBanners, useBannerListController } from "./useBannerListController";
import { type ConnectedProductListProps, useConnectedProductList } from "./useConnectedProductList";
import { useProductListController } from "./useProductListController";

jest.mock("#/core/navigation/navigationRef");

const LIST = "GET /V1.0/catalog/product";

const categoriesOf = (products: TolProduct[]) => [...new Set(products.map(({ categories }) => categories?.at(-1)?.id))];
/** The parameters with which the product's detail was opened. */
const opened = () => jest.mocked(navigatePush).mock.lastCall?.[1] as unknown as Required<OpenedDetail>;
type OpenedDetail = {
  index: number;
  productsArray: TolProduct[];
  updateFunc: (held: TolProduct[]) => Promise<{ results: TolProduct[]; hasMore: boolean }>;
};

describe("in the shop", () => {
  const backend = useDevBackend();

  beforeEach(async () => {
    jest.clearAllMocks();
    await startSession(backend, { isVisitor: true });
  });

  describe("a product list", () => {
    const open = (initialProps: ProductListFilters) =>
      renderHook((filters: ProductListFilters) => useProductListController(filters), {
        wrapper: InStore,
        initialProps,
      });

    it("loads only when told to, and holds only products of its latest filters", async () => {
      const { result, rerender } = open({ category: "1100" });
      expect(backend.callsTo(LIST)).toHaveLength(0);
      const { hasCome, letGo } = backend.holdNext(LIST);
      let outrun: Promise<unknown> | undefined;
      act(() => {
        outrun = result.current.getInitials();
      });
      await hasCome;
      rerender({ category: "1700" });
      expect(result.current).toMatchObject({ isLoading: true, productList: [], totalCount: 0 });
      await act(() => result.current.getInitials());
      letGo();
      await act(async () => void (await outrun));
      expect(categoriesOf(result.current.productList)).toEqual([1700]);
      expect(result.current.isLoading).toBe(false);
    });

    it("asks for each next page once, and again for one that failed", async () => {
      const { result } = open({ category: "1100" });
      await act(() => result.current.getInitials());
      backend.failNext(`${LIST}?offset=20`, { status: 500 });
      await act(async () => result.current.getMoreProducts());
      await waitFor(() => expect(navigate).toHaveBeenCalledWith("GeneralConnectionErrorModal", expect.anything()));
      await act(async () => {
        result.current.getMoreProducts();
        result.current.getMoreProducts();
      });
      await waitFor(() => expect(result.current.productList).toHaveLength(40));
      expect(backend.callsTo(`${LIST}?offset=20`)).toHaveLength(2);
    });

    it("does not report the failed page of a list that has been replaced", async () => {
      const { result, rerender } = open({ category: "1100" });
      await act(() => result.current.getInitials());
      const { hasCome, letGo } = backend.holdNext(`${LIST}?offset=20`, { status: 500 });
      act(() => result.current.getMoreProducts());
      await hasCome;
      rerender({ category: "1700" });
      await act(() => result.current.getInitials());
      await act(letGo);
      expect(result.current.productList).toHaveLength(20);
      expect(navigate).not.toHaveBeenCalled();
    });

    it("ends at an empty page, even if the store promises more", async () => {
      const { result } = open({ category: "1100" });
      await act(() => result.current.getInitials());
      backend.failNext(`${LIST}?offset=20`, { status: 200, body: { products: [], hasMore: true, totalCount: 99 } });
      await act(async () => result.current.getMoreProducts());
      await waitFor(() => expect(result.current).toMatchObject({ hasMore: false, isLoadingMore: false }));
      expect(result.current.productList).toHaveLength(20);
    });

    it("drops incomplete products, and fails when nothing is left", async () => {
      const bread = { id: 1, productData: { name: "Pan" }, categories: null };
      const odd = [null, { id: 2 }, { ...bread, priceData: { prices: "1,20" } }, bread];
      const { result } = open({ category: "1100" });
      backend.failNext(LIST, { status: 200, body: { products: odd } });
      await act(() => result.current.getInitials());
      expect(result.current).toMatchObject({ productList: [{ ...bread, categories: undefined }], totalCount: 1 });
      for (const body of [{}, { products: [{ id: 2 }] }]) {
        backend.failNext(LIST, { status: 200, body });
        await act(() => expect(result.current.getInitials()).rejects.toBeDefined());
      }
    });

    it("says that its first page has failed, and loads again for another delivery zone", async () => {
      const { result } = open({ category: "1100" });
      backend.failNext(LIST, { status: 500 });
      await act(() => result.current.getInitials().then(undefined, () => {}));
      expect(result.current).toMatchObject({ hasFailed: true, isLoading: false });
      // Not even while it is pulled down does it look like a list without products.
      const { hasCome, letGo } = backend.holdNext(LIST, { status: 500 });
      act(() => result.current.onRefresh());
      await hasCome;
      expect(result.current).toMatchObject({ hasFailed: true, isRefreshing: true });
      await act(letGo);
      await act(
        async () => void AppStore.dispatch(TolUserDataReducerSliceActions.onChangeDefaultCPCode({ id: "1356" })),
      );
      await waitFor(() => expect(result.current.productList).toHaveLength(20));
    });

    it("loads further pages for the detail screen without growing itself", async () => {
      const { result } = open({ category: "1100" });
      await act(() => result.current.getInitials());
      const { productList } = result.current;
      result.current.onPressProduct(productList[4]);
      expect(opened()).toMatchObject({ index: 4, productsArray: productList });
      const { results } = await opened().updateFunc(productList);
      expect(new Set(results.map(({ id }) => id)).size).toBe(40);
      expect(result.current.productList).toHaveLength(20);
    });
  });

  describe("the grid that loads itself", () => {
    const open = (initialProps: ConnectedProductListProps) =>
      renderHook((props: ConnectedProductListProps) => useConnectedProductList(props), {
        wrapper: InStore,
        initialProps,
      });

    it("searches a second after the last key press, and not again for added blanks", async () => {
      jest.useFakeTimers({ doNotFake: ["nextTick", "setImmediate", "queueMicrotask"] });
      const { result, rerender } = open({ searchText: "lec" });
      expect(result.current.pages.isLoading).toBe(true);
      for (const searchText of ["lech", "leche", " leche "]) {
        act(() => jest.advanceTimersByTime(900));
        rerender({ searchText });
      }
      act(() => jest.advanceTimersByTime(1000));
      jest.useRealTimers();
      await waitFor(() => expect(result.current.pages.products).toHaveLength(20));
      expect(backend.callsTo("GET /V1.0/catalog/searcher/products").map(({ query }) => query.get("q"))).toEqual([
        "leche",
      ]);
    });

    it("reports a failure only of the latest search", async () => {
      const category = (id: number) => [{ id, type: 0, nombre: "", title: "" }];
      const { hasCome, letGo } = backend.holdNext(LIST, { status: 500 });
      const { result, rerender } = open({ shoppingCategory: category(1100) });
      await hasCome;
      rerender({ shoppingCategory: category(1700) });
      await waitFor(() => expect(categoriesOf(result.current.pages.products)).toEqual([1700]));
      await act(letGo);
      expect(navigate).not.toHaveBeenCalled();
    });

    it("grows when the detail screen loads further pages", async () => {
      const category = { id: 1100, type: 0, nombre: "", title: "" };
      const { result } = open({ shoppingCategory: [category] });
      await waitFor(() => expect(result.current.pages.products).toHaveLength(20));
      result.current.onPressProduct(result.current.pages.products[0]);
      await act(() => opened().updateFunc([]));
      let last: TolProduct[] = [];
      await act(async () => {
        last = (await opened().updateFunc([])).results;
      });
      expect(new Set(last.map(({ id }) => id)).size).toBe(60);
      expect(result.current.pages.products).toEqual(last);
    });
  });
});

it("puts each banner before the product at its position, and gives repeated products keys of their own", () => {
  const products = [1, 2, 1].map((id) => ({ id }) as TolProduct);
  const banners = [0, 2, 9].map((startPosition) => ({ startPosition }) as BannerEntity);
  const cells = mergeBanners(products, banners, ({ id }) => String(id));
  expect(cells.map(({ key }) => key)).toEqual(["banner 0", "1", "2", "banner 1", "1 1"]);
});

it.each([
  ["shows banners that arrive with the products", 1000, 2],
  ["leaves out banners that arrive seconds later, when somebody is already reading the list", 4000, 1],
])("%s", async (_, delayMs, cells) => {
  jest.useFakeTimers();
  const banner = { startPosition: 0 } as BannerEntity;
  const answer = () => new Promise<BannerEntity[]>((resolve) => setTimeout(resolve, delayMs, [banner]));
  jest.spyOn(bannersRepository, "getProductListBanner").mockImplementation(answer);
  const productList = [{ id: 1 } as TolProduct];
  const { result } = renderHook(() => useBannerListController({ productList }));
  await act(() => jest.advanceTimersByTimeAsync(5000));
  expect(result.current.productListBanner).toHaveLength(cells);
  jest.useRealTimers();
});
