/*
 * Runs the search screen on real routes against a development backend and checks what the user
 * ends up with. The first group holds back the request for the menu, so that each test can type,
 * wait or leave before the failure arrives. The second puts a small menu in the store and follows
 * a choice through nested screens to the callback and to analytics.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { logEvent } from "#/platform/analytics";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import type { ShoppingCategory } from "../../model/ShoppingCategory";
import { TolMasterdataSliceActions } from "../../model/TolMasterDataReducer";
import { SearchProductsScreen } from "./SearchProductsScreen";

jest.mock("#/platform/analytics");

const MENU = "GET /V1.0/shopping/category/menu";

const Below = () => null;

describe("the search for products", () => {
  const backend = useDevBackend();

  let categories: ReturnType<typeof backend.holdNext>;

  beforeEach(async () => {
    await startSession(backend, { isVisitor: true });
    // The screen skips the load while the store holds categories, so the store is reset first. The
    // held answer must also be in place before the screen is drawn, because drawing it sends the
    // request.
    AppStore.dispatch(TolMasterdataSliceActions.onResetReducer());
    categories = backend.holdNext(MENU, { status: 500 });
    renderRoutes({ Below, SearchProductsScreen, Other: Below }, { GeneralConnectionErrorModal });
    await act(async () => navigate("SearchProductsScreen", {}));
  });

  it("finds them even when the categories cannot be loaded", async () => {
    // Typing comes before the release: the results replace the categories, and the failure then
    // finds nobody looking at them.
    fireEvent.changeText(screen.getByLabelText("Buscar productos"), "leche entera");
    await act(categories.letGo);
    await screen.findAllByRole("link", { name: /leche entera/i });
    expect(openRoutes()).toEqual(["Below", "SearchProductsScreen"]);
  });

  it("closes with a single message when its categories cannot be loaded", async () => {
    backend.failNext(MENU, { status: 0, times: 9 });
    await act(categories.letGo);
    fireEvent.press(await screen.findByText("OK"));
    await waitFor(() => expect(openRoutes()).toEqual(["Below"]));
    // More failures stand ready, so a repeated load would show up here as a second call.
    expect(backend.callsTo(MENU)).toHaveLength(1);
  });

  it("does not report missing categories once another screen is open", async () => {
    await act(async () => navigate("Other" as "SearchProductsScreen"));
    await act(categories.letGo);
    expect(openRoutes()).toEqual(["Below", "SearchProductsScreen", "Other"]);
  });
});

const category = (id: number | string, nombre: string, subcategories?: ShoppingCategory[]) =>
  ({ id, nombre, title: nombre, type: 0, subcategories }) as ShoppingCategory;

describe("a choice in the catalogue", () => {
  const backend = useDevBackend();
  const onFinishSearch = jest.fn();
  const cheese = category(3, "Quesos frescos");
  // Three levels: the first unfolds in place, the second opens another screen, and the third has
  // nothing below it and is submitted.
  const menu = [category(1, "Lácteos", [category(2, "Quesos", [cheese])])];

  beforeEach(async () => {
    await startSession(backend, { isVisitor: true });
    AppStore.dispatch(
      TolMasterdataSliceActions.onSetCategories({ data: menu, nowCheaperCategory: menu, ruviziMoments: [] }),
    );
    // Both tests share the callback, and starting the session may have logged events, so the mocks
    // are cleared before the screen opens.
    jest.clearAllMocks();
    renderRoutes({ Below, SearchProductsScreen });
    await act(async () => navigate("SearchProductsScreen", { onFinishSearch }));
  });

  const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole("button", { name })));
  const tracked = () => jest.mocked(logEvent).mock.calls.filter(([name]) => name !== "BUSQUEDA");

  it.each([
    ["Categorías", "category_grid_3", "BUSQUEDA_DE_CATEGORIA"],
    ["Ahora más barato", "landing_grid_3", "BUSQUEDA_BUSQUEDA_MAS_BARATO"],
  ])("is reported once, as part of the list in which it began: %s", async (list, id, event) => {
    await press(list);
    await press("Lácteos");
    await press("Quesos");
    await press("Quesos frescos");
    // The nested screen passes on no list type. The first screen adds it from its own mode, so
    // category 3 gives a different id for each list.
    expect(onFinishSearch.mock.calls).toEqual([["", [cheese], cheese, undefined, { id }]]);
    const choice = { category: "BUSQUEDA", label: "3", name: "Quesos frescos" };
    expect(tracked().filter(([name]) => name !== "BUSQUEDA_MAS_BARATO_BOTON")).toEqual([[event, choice]]);
  });

  it("can be a whole subcategory", async () => {
    await press("Lácteos");
    await press("Quesos");
    await press("Ver todos");
    const [[, chosen, last]] = onFinishSearch.mock.calls;
    expect([chosen, last]).toEqual([[menu[0].subcategories?.[0]], menu[0].subcategories?.[0]]);
  });
});
