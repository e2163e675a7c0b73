/*
 * Runs the filter controller against a dev backend and the real store, and tests the section
 * builder by itself. The open helper fills the store's sort orders, renders the hook and hands
 * back its live result once loading has ended. Tests then call the hook's actions inside act and
 * read the result again, because each render replaces result.current.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { InStore } from "#/ui/testing/InStore";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import type { ProductFilterValue } from "../../model/ProductListFilters";
import { TolMasterdataSliceActions } from "../../model/TolMasterDataReducer";
import { transformData } from "../../services/productFilters";
import { type ProductFilterParams, useProductFilterController } from "./useProductFilterController";

// Jest lifts this call above the imports, so the controller gets the mocked goBack and navigate
// too, and the tests can read their recorded calls.
jest.mock("#/core/navigation/navigationRef");

const navigation = { goBack: jest.fn() } as unknown as RouteHandle;
const orders = [8, 12].map((id) => ({ id, label: "" }));
const memberOrder = () => AppStore.getState().OrderTypeReducer.id;

describe("the filters of a product list", () => {
  const backend = useDevBackend();

  async function open(params: ProductFilterParams) {
    // The orders must be in the store before the hook renders, because the controller keeps the
    // list it sees on its first render.
    AppStore.dispatch(TolMasterdataSliceActions.onSetTypes({ data: orders }));
    const { result } = renderHook(() => useProductFilterController(params, navigation), { wrapper: InStore });
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    return result;
  }

  beforeEach(async () => startSession(backend));

  it("change the order of later lists only when it was chosen here", async () => {
    const onSelectFilters = jest.fn();
    const result = await open({ categories: "1110", orderType: orders[1], onSelectFilters });
    // Accepting untouched hands back order 12, which came in as a parameter, yet the member's
    // stored order stays 8. Only after pickOrder does the same accept store 12.
    await act(async () => result.current.accept());
    expect(onSelectFilters).toHaveBeenCalledWith([], orders[1]);
    expect(memberOrder()).toBe(8);

    act(() => result.current.pickOrder(orders[1]));
    await act(async () => result.current.accept());
    expect(memberOrder()).toBe(12);
  });

  it("select or clear all brands at once, or take the brand picker's choice, and keep other values", async () => {
    const offer = { id: "En oferta", name: "En oferta", groupName: "filter.offer", value: "true" };
    const result = await open({ categories: "1110", selectedFilters: [offer] });
    expect(result.current.hasAllBrands).toBe(false);
    act(() => result.current.toggleAllBrands());
    expect(result.current.hasAllBrands).toBe(true);
    // More than two means the offer plus at least two brands, so the backend has to offer two or
    // more.
    expect(result.current.selected.length).toBeGreaterThan(2);
    act(() => result.current.toggleAllBrands());
    expect(result.current.selected).toEqual([offer]);

    act(() => result.current.searchBrand());
    // The second argument of the last navigate call holds the picker's parameters, which lets the
    // test act as the picker without rendering it.
    const picker = jest.mocked(navigate).mock.lastCall?.[1] as unknown as {
      data: ProductFilterValue[];
      onSelectItem: (chosen: object) => void;
    };
    const [brand] = picker.data;
    act(() => picker.onSelectItem({ [brand.id]: brand }));
    expect(result.current.selected).toEqual([offer, brand]);
  });

  it("close when they cannot be loaded", async () => {
    // The failure must be queued before the hook renders, since rendering starts the request.
    backend.failNext("GET /V2.0/catalog/product/filter", { status: 500 });
    await open({});
    expect(goBack).toHaveBeenCalled();
  });
});

it("puts the filters into sections with the brands last; a yes/no filter has one value or none", () => {
  const filter = (id: string, type: "boolean" | "list", ...values: string[]) => ({
    id,
    type,
    values: values.map((value) => ({ id: value, name: `Name ${value}` })),
  });
  const sections = transformData([
    { groupName: "group.brand", filters: [filter("filter.brand", "list", "a", "b")] },
    { groupName: "group.price", filters: [filter("filter.price", "list", "1")] },
    { groupName: "group.other", filters: [filter("filter.eco", "boolean", "true", "false"), filter("x", "boolean")] },
  ]);
  // Brands come first in the input and last in the result. Of the eco filter's two values only
  // "true" remains, the boolean filter without values adds nothing, and the price group with its
  // single value is absent.
  expect(sections.map(({ title, data }) => [title, ...data.map(({ id, value }) => `${id}=${value}`)])).toEqual([
    ["Filtros especiales", "Name true=true"],
    ["Marcas", "a=a", "b=b"],
  ]);
});
