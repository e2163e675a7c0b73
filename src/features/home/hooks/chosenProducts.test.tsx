/*
 * Exercises the lookup of filters followed by the product list, using the own brands controller
 * against the development backend. The cases make the landing or the product request fail, or hold
 * an answer back, and then check the state of the hook and the queries that were sent.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { OrderTypeSliceActions } from "#/features/catalogue/model/OrderTypeReducer";
import { InStore } from "#/ui/testing/InStore";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { useOurBrandsLandingProductsListController } from "./chosenProducts";

const LANDING = "GET /V1.0/landing/MMPP";
const PRODUCTS = "GET /V1.0/catalog/product";

describe("products whose filters are looked up first", () => {
  const backend = useDevBackend();
  const show = () => renderHook(useOurBrandsLandingProductsListController, { wrapper: InStore }).result;
  // Reduces each product request to its filters and order, so a case can compare what was asked
  // and also how often.
  const asked = () => backend.callsTo(PRODUCTS).map(({ query }) => [query.get("filters"), query.get("orderById")]);

  beforeEach(() => startSession(backend, { isVisitor: true }));

  it("are looked up again by a pull to refresh after a failure", async () => {
    // Makes the lookup itself fail, so the hook has no filters yet and its refresh must repeat the
    // lookup. The single entry expected below proves that no product request went out without
    // filters.
    backend.failNext(LANDING, { status: 500, times: 2 });
    const list = show();
    await act(() => list.current.getInitials());
    expect(list.current).toMatchObject({ hasFailed: true, isLoading: false });
    await act(async () => list.current.onRefresh());
    await waitFor(() => expect(list.current.productList).not.toEqual([]));
    expect(asked()).toEqual([["filter.ownBrand:true", "8"]]);
  });

  it("show at once that another try is under way", async () => {
    backend.failNext(PRODUCTS, { status: 500 });
    const list = show();
    await act(() => list.current.getInitials());
    await waitFor(() => expect(list.current.onRetry).toBeDefined());
    // The promise is not awaited, so the next line sees the state right after the press and before
    // any answer.
    act(() => void list.current.onRetry?.());
    expect(list.current).toMatchObject({ hasFailed: false, isLoading: true });
    await waitFor(() => expect(list.current.productList).not.toEqual([]));
  });

  it("come in the order that was chosen last", async () => {
    const list = show();
    // Holds the first lookup, which was started with the old order. The second one, started after
    // the change to order 3, finishes first. Once the first is let go, its late answer must be
    // dropped, so the last product request still has to carry 3.
    const { hasCome, letGo } = backend.holdNext(LANDING);
    const first = list.current.getInitials();
    await hasCome;
    await act(() => AppStore.dispatch(OrderTypeSliceActions.onChangeOrderType({ item: 3 })));
    await act(() => list.current.getInitials());
    letGo();
    await act(() => first);
    await waitFor(() => expect(list.current.productList).not.toEqual([]));
    expect(asked().at(-1)).toEqual(["filter.ownBrand:true", "3"]);
  });
});
