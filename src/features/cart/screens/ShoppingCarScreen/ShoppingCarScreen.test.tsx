import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TaskGetProductById } from "#/features/catalogue/api/productCalls";
import { TolShoppingCarUtils } from "#/features/checkout/services/TolShoppingCarUtils";
import { setUserSelectedAddress } from "#/features/delivery/data/deliveryZone";
import { InfoTextModal } from "#/ui/modals/InfoTextModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../../../../dev-backend/world/shopData";
import { ShoppingCardRecommendationsModal } from "../../modals/ShoppingCardRecommendationsModal";
import { OBAddProductNotesModal } from "../OBAddProductNotesModal/OBAddProductNotesModal";
import { ShoppingCarScreen } from "./ShoppingCarScreen";

const SUGGESTIONS = "GET /V1.0/carousel/state/VALIDAR_TUS_MAS_COMPRADOS";
const NextStep = () => null;

describe("the cart's screen", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();
  const press = (name: string | RegExp) => user.press(screen.getByRole("button", { name }));
  const member = () => backend.world.members[0].id;
  const lines = () => backend.world.carts[member()].lines;

  beforeAll(() => {
    const { refreshShoppingCart } = TolShoppingCarUtils.getInstance();
    fillStoreLoginPort({ setUserSelectedAddress, refreshShoppingCart });
  });

  beforeEach(async () => {
    await startSession(backend);
    TolShoppingCarUtils.getInstance().removeLocalItems();
    AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
  });

  const render = () =>
    renderRoutes(
      { ShoppingCarScreen, CouponsAndDiscountsScreen: NextStep, AddAddressScreen: NextStep, OBAddProductNotesModal },
      { ShoppingCardRecommendationsModal, InfoTextModal },
    );
  const see = () => screen.findByRole("button", { name: "Validar carrito" });

  const fill = (name = "Café molido natural") =>
    lines().push({ productId: ownProduct(name).id, quantity: ownProduct(name).min, remarks: "" });

  async function open(name?: string) {
    fill(name);
    render();
    await see();
  }

  it.each([
    ["the cart is", "GET /V2.0/shopping/cart", fill],
    [
      "its first product is",
      "POST /V2.0/shopping/cart/products",
      async () => {
        const { refreshShoppingCart, updateProductInfo } = TolShoppingCarUtils.getInstance();
        await refreshShoppingCart();
        const { id } = ownProduct("Café molido natural");
        updateProductInfo(await new TaskGetProductById().makeCallWithTokenControl({ id }), 1);
      },
    ],
  ])("does not call the cart empty while %s on the way", async (_, call, begin) => {
    const { hasCome, letGo } = backend.holdNext(call);
    await begin();
    render();
    await act(() => hasCome);
    expect(screen.queryByText(/^Carrito vacío/)).toBeNull();
    await act(letGo);
    await see();
  });

  it("does not call the cart empty when the store could not be reached, and loads it at the next try", async () => {
    fill();
    backend.failNext("GET /V1.0/user/{id}", { status: 500 });
    backend.failNext("GET /V2.0/shopping/cart", { status: 500 });
    render();
    await screen.findByText(/^¡Vaya! Tu carrito no se ha cargado/);
    await press("Recuperar carrito");
    await see();
  });

  it("offers more products once before the discounts", async () => {
    await open();
    await press("Validar carrito");
    await screen.findByText("Te puede interesar...");
    await press(/^Cancelar/);
    expect(isRouteActive("ShoppingCarScreen")).toBe(true);
    await press("Validar carrito");
    expect(isRouteActive("CouponsAndDiscountsScreen")).toBe(true);
    expect(backend.callsTo(SUGGESTIONS)).toHaveLength(1);
  });

  it("goes on to the discounts when nothing can be offered", async () => {
    await open();
    backend.failNext(SUGGESTIONS, { status: 500 });
    await press("Validar carrito");
    await waitFor(() => expect(isRouteActive("CouponsAndDiscountsScreen")).toBe(true));
  });

  it("asks for an address before the discounts", async () => {
    backend.world.delivery.addresses[member()] = [];
    await open();
    backend.failNext(SUGGESTIONS, { status: 500 });
    await press("Validar carrito");
    await screen.findByText("Indique una dirección de entrega antes de continuar");
    await press("Aceptar");
    expect(isRouteActive("AddAddressScreen")).toBe(true);
  });

  it("takes out a product whose line was swiped aside", async () => {
    await open();
    await press(/^Eliminar, Café molido/);
    await act(TolShoppingCarUtils.getInstance().makeRequest);
    expect(lines()).toEqual([]);
  });

  it("saves no note for a product that was removed meanwhile", async () => {
    await open("Costillas de cerdo");
    await press(/^Indícanos/);
    await user.type(await screen.findByLabelText("¿Cómo quieres que te lo preparemos?"), "En tiras");
    await press("Eliminar");
    await press("Aceptar");
    await act(TolShoppingCarUtils.getInstance().makeRequest);
    expect([isRouteActive("ShoppingCarScreen"), lines()]).toEqual([true, []]);
  });

  it.each([
    ["given whole", true],
    ["given by its id", false],
  ])("does not take the note of one product for that of the next, %s", async (_, isGiven) => {
    await open("Costillas de cerdo");
    const load = (name: string) => new TaskGetProductById().makeCallWithTokenControl({ id: ownProduct(name).id });
    const [ribs, ham] = await Promise.all(["Costillas de cerdo", "Jamón cocido extra en lonchas"].map(load));
    act(() => navigate("OBAddProductNotesModal", { product: ribs }));
    await user.type(await screen.findByLabelText("¿Cómo quieres que te lo preparemos?"), "En tiras");
    // As from the detail of a product that a link has opened above the note.
    act(() => navigate("OBAddProductNotesModal", isGiven ? { product: ham } : { productId: ham.id }));
    await screen.findByRole("header", { name: ham.productData.name });
    expect(screen.getByLabelText("¿Cómo quieres que te lo preparemos?")).toHaveDisplayValue("");
  });

  it.each([undefined, { productId: 1 }])("closes the note when its product cannot be found", async (params) => {
    await open();
    act(() => navigate("OBAddProductNotesModal", params));
    await waitFor(() => expect(isRouteActive("ShoppingCarScreen")).toBe(true));
  });
});
