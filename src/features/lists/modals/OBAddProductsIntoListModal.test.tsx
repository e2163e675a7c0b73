import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { isRouteActive, navigate } from "#/core/navigation/navigationRef";
import type { RouteParams } from "#/core/navigation/RootParamList";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { logIntoStore } from "#/core/requests/storeLogin";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TolShoppingCarUtils } from "#/features/checkout/services/TolShoppingCarUtils";
import { TextModal } from "#/ui/modals/TextModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { ownProduct, shopProducts } from "../../../../dev-backend/world/shopData";
import { OBAddProductsIntoListModal } from "./OBAddProductsIntoListModal";

const { OBADD_PRODUCTS_INTO_LIST_MODAL, SET_POSTAL_CODE_MODAL, TEXT_MODAL } = EModalConstants;
const ADD = "POST /V2.0/shopping/cart/products";
const ZONE = 356;

const rice = ownProduct("Arroz redondo").id;
const far = shopProducts.find(({ notDeliveredTo }) => notDeliveredTo?.includes(ZONE))?.id ?? 0;
const report = "Lo sentimos";

describe("many products at once", () => {
  const backend = useDevBackend();
  const user = userEvent.setup();
  const press = (name: string) => user.press(screen.getByRole("button", { name }));
  const isOpen = () => isRouteActive(OBADD_PRODUCTS_INTO_LIST_MODAL);
  const sent = () => backend.callsTo(ADD).flatMap(({ body }) => JSON.parse(body) as object[]);

  beforeAll(() =>
    fillStoreLoginPort({
      setUserSelectedAddress: async () => {},
      refreshShoppingCart: TolShoppingCarUtils.getInstance().refreshShoppingCart,
    }),
  );

  async function open(params: RouteParams<"OBAddProductsIntoListModal">, zone = ZONE) {
    await startSession(backend);
    await logIntoStore();
    AppStore.dispatch(TolUserDataReducerSliceActions.onChangeDefaultCPCode({ id: String(zone) }));
    renderRoutes({ Home: () => null }, { OBAddProductsIntoListModal, SetPostalCodeModal: () => null, TextModal });
    act(() => navigate(OBADD_PRODUCTS_INTO_LIST_MODAL, params));
  }

  it("go into the cart with or without their notes", async () => {
    const products = [{ id: rice, quantity: 2, remark: "Bien cerrado" }];
    await open({ products });
    await press("Añadir al carrito");
    await waitFor(() => expect(isOpen()).toBe(false));
    act(() => navigate(OBADD_PRODUCTS_INTO_LIST_MODAL, { products }));
    await user.press(screen.getByRole("checkbox"));
    await press("Añadir al carrito");
    await waitFor(() => expect(isOpen()).toBe(false));
    expect(sent()).toMatchObject([
      { id: rice, quantity: 2, remarks: "Bien cerrado" },
      { id: rice, quantity: 2, remarks: "" },
    ]);
  });

  it("report what the delivery zone does not offer, and add the rest", async () => {
    await open({ products: [rice, far].map((id) => ({ id, quantity: 1 })) });
    expect(screen.queryByRole("checkbox")).toBeNull();
    await press("Añadir al carrito");
    expect(await screen.findByText(report)).toBeOnTheScreen();
    expect(sent()).toHaveLength(2);
    await press("Aceptar");
    expect(isOpen()).toBe(false);
  });

  it("close their dialog once a message above it has been closed", async () => {
    await open({ products: [{ id: rice, quantity: 1 }] });
    const { letGo } = backend.holdNext(ADD);
    await press("Añadir al carrito");
    act(() => navigate(TEXT_MODAL, { text: "Otra cosa" }));
    letGo();
    await waitFor(() =>
      expect(Object.keys(AppStore.getState().ShoppingCarReducer.selectedProductsInfo)).toHaveLength(1),
    );
    await press("Aceptar");
    await waitFor(() => expect(isRouteActive("Home")).toBe(true));
  });

  it("are only reported when the store has removed them already", async () => {
    await open({
      products: [],
      iUnavailableLines: [{ id: 1, errorCode: "ZONE", productData: { largeDescription: "Hielo" } }],
    });
    expect(screen.getByText(report)).toBeOnTheScreen();
    expect(screen.getByText("Hielo")).toBeOnTheScreen();
    expect(screen.getAllByRole("button").map(({ props }) => props.accessibilityLabel)).toEqual(["Aceptar"]);
  });

  it.each([
    ["without a delivery zone", 0, {}, SET_POSTAL_CODE_MODAL, 0],
    ["refused by the store", ZONE, { status: 500 }, TEXT_MODAL, 1],
  ])("%s are not added, and another dialog opens", async (_, zone, failure, next, calls) => {
    await open({ products: [{ id: rice, quantity: 1 }] }, zone);
    backend.failNext(ADD, failure);
    await press("Añadir al carrito");
    await waitFor(() => expect(isRouteActive(next)).toBe(true));
    expect(backend.callsTo(ADD)).toHaveLength(calls);
  });
});
