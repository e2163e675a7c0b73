import { waitFor } from "@testing-library/react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { logIntoStore } from "#/core/requests/storeLogin";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { memberKey } from "#/core/state/heldMember";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TolUserTokenSliceActions } from "#/core/state/TolUserTokenReducer";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { TaskGetProductById } from "#/features/catalogue/api/productCalls";
import { VisualizationListTypeTextSearch } from "#/features/catalogue/model/VisualizationListType";
import { TolShoppingCarUtils } from "#/features/checkout/services/TolShoppingCarUtils";
import { setUserSelectedAddress } from "#/features/delivery/data/deliveryZone";
import { MyOnlineShoppingsApModeSliceActions } from "#/features/orders/model/MyOnlineShoppingsApModeReducer";
import type { MyShoppingOrder } from "#/features/orders/model/MyShoppingOrder";
import type { MyShoppingOrderDetail } from "#/features/orders/model/MyShoppingOrderDetail";
import { TR } from "#/i18n/TR";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../../../dev-backend/world/shopData";
import { ShoppingCarReducerSliceActions } from "../model/ShoppingCarReducer";
import type { CartProduct } from "../model/TolShoppingCart";
import { asUserRemoveQuantityOnProduct } from "../use-cases/quantitySteps";
import { ApModeService } from "./ApModeService";
import { withCart } from "./cartEdits";
import { removeOrderedItems } from "./storedCart";
import { showCartQuantities } from "./unsentEdits";

jest.mock("#/core/navigation/navigationRef", () => ({ navigate: jest.fn(), resetToLogin: () => {} }));

const CART = "GET /V2.0/shopping/cart";
const ADD = "POST /V2.0/shopping/cart/products";
const CHANGE = "PUT /V2.0/shopping/cart/products/{id}";
const REMOVE = "DELETE /V2.0/shopping/cart/products/{id}";

const cart = TolShoppingCarUtils.getInstance();
const { ApMode, OrderedProducts } = OriginalStorageModel;
const placedOrder = { order: { orderId: 1, zoneId: 323, shippingZoneId: 1323 } };

describe("the cart", () => {
  const backend = useDevBackend();
  let coffee: CartProduct;
  let ham: CartProduct;

  const load = (name: string) => new TaskGetProductById().makeCallWithTokenControl({ id: ownProduct(name).id });
  const lines = () => backend.world.carts[backend.world.members[0].id].lines;
  /** Product ids with their quantities, on the screens and at the store. */
  const shown = () =>
    Object.entries(AppStore.getState().ShoppingCarReducer.selectedProductsInfo).map(([id, info]) => [
      Number(id),
      info.quantity,
    ]);
  const held = () => lines().map(({ productId, quantity }) => [productId, quantity]);
  const writes = () => [ADD, CHANGE, REMOVE].flatMap(backend.callsTo).map(({ method }) => method);
  const dialogs = () =>
    jest.mocked(navigate).mock.calls.map(([name, params]) => (params as { text?: string })?.text ?? name);

  beforeAll(() => fillStoreLoginPort({ setUserSelectedAddress, refreshShoppingCart: cart.refreshShoppingCart }));

  beforeEach(async () => {
    await startSession(backend);
    cart.removeLocalItems();
    AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
    AppStore.dispatch(MyOnlineShoppingsApModeSliceActions.resetReducer());
  });

  const enter = async () => {
    coffee = await load("Café molido natural");
    ham = await load("Jamón cocido extra en lonchas");
    backend.calls.length = 0;
    jest.mocked(navigate).mockClear();
  };

  it.each([
    ["loses", "the member", undefined, []],
    ["keeps", "another member", ["another"], [[70745, 2]]],
  ])(
    "%s its products after a restart if it was marked as being for a placed order of %s",
    async (_, __, whose, left) => {
      lines().push({ productId: 70745, quantity: 2, remarks: "" });
      await ApMode.replaceInStorage({ isActive: true, members: whose });
      await enter();
      await cart.refreshShoppingCart();
      expect([held(), shown(), (await ApMode.loadFromStorage()).isActive]).toEqual([left, left, Boolean(whose)]);
    },
  );

  it("shows taps at once, and sends only the last quantity half a second later", async () => {
    await enter();
    jest.useFakeTimers({ doNotFake: ["setImmediate", "nextTick", "queueMicrotask"] });
    const placement = { type: new VisualizationListTypeTextSearch(), position: 3 };
    // Without a token of the store, as after a change of the password, taps count all the same.
    AppStore.dispatch(TolUserTokenSliceActions.onResetReducer());
    for (let tap = 0; tap < 5; tap++) cart.addProductOrOpenNotesModal(coffee, undefined, placement);
    expect(shown()).toEqual([[coffee.id, 5]]);
    await jest.advanceTimersByTimeAsync(499);
    expect(writes()).toEqual([]);
    await jest.advanceTimersByTimeAsync(1);
    jest.useRealTimers();
    await cart.silentRefreshShoppingCart();
    expect(writes()).toEqual(["POST"]);
    expect(lines()).toMatchObject([{ quantity: 5, positionList: 3, visualizationList: "text_search" }]);
  });

  it.each([{ summary: {} }, { productsData: null }])("takes a first product when it came as %j", async (body) => {
    backend.failNext(CART, { status: 200, body, times: 2 });
    await enter();
    cart.addProductOrOpenNotesModal(coffee);
    await cart.makeRequest();
    expect(held()).toEqual([[coffee.id, 1]]);
  });

  it("adds a list of products to what was tapped just before", async () => {
    await enter();
    cart.updateProductInfo(coffee, 1);
    await cart.asyncAddProducts([{ id: coffee.id, quantity: 1, remark: "" }]);
    await cart.makeRequest();
    expect([held(), shown()]).toEqual([[[coffee.id, 2]], [[coffee.id, 2]]]);
  });

  it("keeps what another device has added meanwhile", async () => {
    await enter();
    await cart.refreshShoppingCart();
    lines().push({ productId: coffee.id, quantity: 1, remarks: "" });
    cart.updateProductInfo(coffee, 1);
    await cart.makeRequest();
    expect([held(), shown()]).toEqual([[[coffee.id, 2]], [[coffee.id, 2]]]);
  });

  it.each([
    ["more", (product: CartProduct) => cart.addProductOrOpenNotesModal(product), 6],
    ["less", (product: CartProduct) => withCart(() => asUserRemoveQuantityOnProduct(product)), 4],
  ])("counts one %s than another device has left in it, when it was loaded hours ago", async (_, step, quantity) => {
    await enter();
    await cart.asyncAddProducts([{ id: coffee.id, quantity: 2, remark: "" }]);
    lines()[0].quantity = 5;
    jest.useFakeTimers({ now: Date.now() + 2 * 3_600_000, advanceTimers: true });
    step(coffee);
    await waitFor(() => expect(shown()).toEqual([[coffee.id, quantity]]));
    await cart.makeRequest();
    jest.useRealTimers();
    expect(held()).toEqual([[coffee.id, quantity]]);
  });

  it("sends one call for each change, and none for a product that was added and removed", async () => {
    await enter();
    await cart.asyncAddProducts([coffee, ham].map(({ id }) => ({ id, quantity: 2, remark: "" })));
    const salmon = await load("Salmón ahumado en lonchas");
    backend.calls.length = 0;
    cart.updateProductInfo(coffee, 0);
    cart.updateProductInfo(ham, 3, "Muy finas");
    cart.updateProductInfo(salmon, 1);
    asUserRemoveQuantityOnProduct(salmon);
    await cart.makeRequest();
    expect(writes()).toEqual(["PUT", "DELETE"]);
    expect(lines()).toMatchObject([{ productId: ham.id, quantity: 3, remarks: "Muy finas" }]);
    expect(shown()).toEqual([[ham.id, 3]]);
  });

  it.each([
    ["the store's answer", ADD, { status: 0, isWorkDone: true }],
    ["the cart loaded after it", CART, { status: 500 }],
    ["the call itself", ADD, { status: 0 }],
  ])("adds a list only once, even if %s gets lost and the member tries again", async (_, call, failure) => {
    await enter();
    await cart.asyncAddProducts([{ id: ham.id, quantity: 0.1, remark: "" }]);
    const list = [coffee, ham].map(({ id }) => ({ id, quantity: 0.2, remark: "" }));
    backend.failNext(call, failure);
    await expect(cart.asyncAddProducts(list)).rejects.toBeDefined();
    await cart.asyncAddProducts(list);
    expect(Object.fromEntries(held())).toEqual({ [coffee.id]: 0.2, [ham.id]: 0.3 });
  });

  it("keeps changes made while others are being sent, even if it is loaded meanwhile", async () => {
    await enter();
    const { hasCome, letGo } = backend.holdNext(ADD);
    cart.updateProductInfo(coffee, 1);
    const sending = cart.makeRequest();
    await hasCome;
    cart.updateProductInfo(coffee, 4);
    cart.updateProductInfo(ham, 1);
    await cart.refreshShoppingCart();
    expect(shown()).toEqual([
      [coffee.id, 4],
      [ham.id, 1],
    ]);
    letGo();
    await sending;
    await cart.makeRequest();
    expect(held()).toEqual(shown());
  });

  it("shows what the store has when a change fails, and does not send it again", async () => {
    await enter();
    await cart.asyncAddProducts([{ id: coffee.id, quantity: 2, remark: "" }]);
    backend.failNext(CHANGE, { status: 500 });
    cart.updateProductInfo(coffee, 6);
    cart.updateProductInfo(ham, 1);
    await cart.makeRequest();
    expect(shown()).toEqual(held());
    expect(held()).toEqual([
      [coffee.id, 2],
      [ham.id, 1],
    ]);
    expect(dialogs()).toEqual([TR("TR_ERROR_NO_SE_HA_PODIDO_EDITAR_EL_PRODUCTO")]);
  });

  it("shows the quantity that the store has accepted, not the one that was asked for", async () => {
    await enter();
    cart.updateProductInfo(coffee, 999);
    await cart.makeRequest();
    expect(shown()).toEqual([[coffee.id, coffee.priceData.maximumUnit]]);
  });

  it("holds one piece when the first tap was added but never shown, and the member taps again", async () => {
    await enter();
    backend.failNext(CART, { status: 0, times: 2 });
    cart.addProductOrOpenNotesModal(coffee);
    await cart.makeRequest();
    expect(dialogs()).toEqual([TR("TR_ERROR_NO_SE_HA_PODIDO_RECUPERAR_EL_CARRITO_ACTUALIZADO")]);
    expect(shown()).toEqual([]);

    cart.addProductOrOpenNotesModal(coffee);
    await cart.makeRequest();
    expect(held()).toEqual([[coffee.id, 1]]);
    expect(shown()).toEqual(held());
  });

  it("stays empty once emptied, whatever was tapped just before", async () => {
    await enter();
    await cart.asyncAddProducts([{ id: coffee.id, quantity: 2, remark: "" }]);
    cart.updateProductInfo(ham, 1);
    backend.failNext(CART, { status: 0 });
    await cart.removeAllItems();
    expect(shown()).toEqual([]);
    await cart.makeRequest();
    expect(held()).toEqual([]);
  });

  it("shows that it is empty even if the answer to the emptying got lost", async () => {
    await enter();
    await cart.asyncAddProducts([{ id: coffee.id, quantity: 2, remark: "" }]);
    backend.failNext("DELETE /V2.0/shopping/cart", { status: 0, isWorkDone: true });
    await expect(cart.removeAllItems()).rejects.toBeDefined();
    await waitFor(() => expect(shown()).toEqual([]));
  });

  it.each([
    ["on its way", ADD],
    ["waiting for the cart to load", CART],
  ])("stays empty when a product was still %s at the emptying", async (_, call) => {
    await enter();
    cart.removeLocalItems();
    const { hasCome, letGo } = backend.holdNext(call);
    cart.updateProductInfo(coffee, 1);
    const sending = cart.makeRequest();
    await hasCome;
    const emptying = cart.removeAllItems();
    letGo();
    await Promise.all([sending, emptying]);
    expect([held(), shown()]).toEqual([[], []]);
  });

  it("never mixes products for a placed order with those for a new one", async () => {
    const marks = { isActive: true, members: ["another"] };
    await ApMode.replaceInStorage(marks);
    await enter();
    await cart.asyncAddProducts([{ id: ham.id, quantity: 1, remark: "" }]);
    const mode = ApModeService.getInstance();
    await mode.activateApMode(placedOrder as MyShoppingOrderDetail, placedOrder as MyShoppingOrder);
    cart.updateProductInfo(coffee, 2);
    await cart.makeRequest();
    expect(held()).toEqual([[coffee.id, 2]]);

    // The store does not answer when that mode ends. What the member taps next is for a new order.
    backend.failNext("DELETE /V2.0/shopping/cart", { status: 0 });
    cart.updateProductInfo(coffee, 3);
    await mode.desactivateApMode();
    expect([shown(), AppStore.getState().ShoppingCarReducer.haveErrorOnInitialRefreshProducts]).toEqual([[], true]);
    cart.addProductOrOpenNotesModal(ham);
    const own = [[ham.id, ham.priceData.minimumUnit]];
    expect(shown()).toEqual(own);
    await cart.makeRequest();
    expect([held(), shown()]).toEqual([own, own]);
    expect(await ApMode.loadFromStorage()).toEqual(marks);
  });

  it("does not show products for a placed order that load after that mode has ended", async () => {
    await enter();
    const mode = ApModeService.getInstance();
    await mode.activateApMode(placedOrder as MyShoppingOrderDetail, placedOrder as MyShoppingOrder);
    cart.updateProductInfo(coffee, 2);
    await cart.makeRequest();
    const late = backend.holdNext(CART, { isWorkDone: true });
    const loading = cart.refreshShoppingCart(false);
    await late.hasCome;
    const emptying = backend.holdNext("DELETE /V2.0/shopping/cart");
    const leaving = mode.desactivateApMode();
    await emptying.hasCome;
    late.letGo();
    await loading;
    expect(shown()).toEqual([]);
    emptying.letGo();
    await leaving;
  });

  it("keeps the next member's note while the last one's ordered products are still being taken out", async () => {
    await enter();
    const own = memberKey();
    lines().push({ productId: coffee.id, quantity: 5, remarks: "" });
    const ordered = { [coffee.id]: 4 };
    await OrderedProducts.replaceInStorage({ [own]: ordered, next: ordered });
    const { hasCome, letGo } = backend.holdNext(CHANGE);
    const loading = cart.refreshShoppingCart();
    await hasCome;
    const { userLogin } = AppStore.getState().UserReducer;
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin: {} }));
    AppStore.dispatch(UserSliceActions.updateUserLogin({ userLogin }));
    AppStore.dispatch(
      UserSliceActions.updateUserData({ values: { datosPersonales: { documentoIdentidad: "next" } } as UserEntity }),
    );
    letGo();
    await loading;
    expect(await OrderedProducts.loadFromStorage()).toEqual({ next: ordered });
  });

  /** Resets the state as the confirmation does when it opens. */
  function showConfirmation() {
    AppStore.dispatch(ShoppingCarReducerSliceActions.onResetReducer());
    showCartQuantities();
  }

  it.each([
    ["even while that is being sent", "Café molido natural", 4, [6], [2]],
    ["even while that still waits to be sent", "Café molido natural", 4, [5, 6], [2]],
    ["unless that is too little to be sold", "Pollo de corral entero", 1.5, [2, 1.75], []],
  ])("keeps what was tapped beyond the ordered quantity, %s", async (_, name, ordered, taps, left) => {
    await enter();
    const product = await load(name);
    lines().push({ productId: product.id, quantity: ordered, remarks: "" });
    await cart.refreshShoppingCart();
    backend.failNext(CHANGE, { delayMs: 100 });
    backend.failNext(CHANGE, { status: 500 });
    const sending = taps.map((quantity) => {
      cart.updateProductInfo(product, quantity);
      return cart.makeRequest();
    });
    await waitFor(() => expect(writes()).toEqual(["PUT"]));
    await removeOrderedItems({ [product.id]: ordered });
    showConfirmation();
    const rest = left.map((quantity) => [product.id, quantity]);
    expect(shown()).toEqual(rest);
    await Promise.all(sending);
    await cart.makeRequest();
    await cart.refreshShoppingCart();
    expect([held(), shown()]).toEqual([rest, rest]);
  });

  it("does not show products again that were ordered while it was being loaded", async () => {
    await enter();
    lines().push({ productId: coffee.id, quantity: 4, remarks: "" });
    const [late, next] = [backend.holdNext(CART, { isWorkDone: true }), backend.holdNext(CART)];
    const loading = cart.refreshShoppingCart();
    await late.hasCome;
    await removeOrderedItems({ [coffee.id]: 4 });
    showConfirmation();
    late.letGo();
    await loading;
    expect(shown()).toEqual([]);
    next.letGo();
    await cart.refreshShoppingCart();
    expect([held(), shown()]).toEqual([[], []]);
  });

  it("holds the right quantity of a product that is changed while the ordered ones are taken out", async () => {
    await enter();
    lines().push({ productId: coffee.id, quantity: 4, remarks: "" }, { productId: ham.id, quantity: 1, remarks: "" });
    cart.removeLocalItems();
    const { hasCome, letGo } = backend.holdNext(CART, { isWorkDone: true });
    cart.updateProductInfo(ham, 2);
    const sending = cart.makeRequest();
    await hasCome;
    await removeOrderedItems({ [coffee.id]: 4 });
    showConfirmation();
    letGo();
    await sending;
    await cart.refreshShoppingCart();
    expect([held(), shown()]).toEqual([[[ham.id, 2]], [[ham.id, 2]]]);
  });

  it("gets no unsent changes of a member who has logged out", async () => {
    await enter();
    const { hasCome, letGo } = backend.holdNext(ADD);
    cart.updateProductInfo(coffee, 1);
    const sending = cart.makeRequest();
    await hasCome;
    cart.updateProductInfo(ham, 1);
    AppStore.dispatch(
      UserSliceActions.updateUserData({ values: { datosPersonales: { documentoIdentidad: "next" } } as UserEntity }),
    );
    letGo();
    await sending;
    await cart.makeRequest();
    await cart.refreshShoppingCart();
    expect(held()).toEqual([[coffee.id, 1]]);
    expect(shown()).toEqual(held());
    expect(dialogs()).toEqual([]);
  });

  it("ignores an answer that a later one has overtaken", async () => {
    await enter();
    const { hasCome, letGo } = backend.holdNext(CART, { status: 200, body: { productsData: { products: [] } } });
    const slow = cart.refreshShoppingCart(false);
    await hasCome;
    cart.updateProductInfo(coffee, 1);
    await cart.makeRequest();
    letGo();
    await slow;
    expect(shown()).toEqual([[coffee.id, 1]]);
  });

  it.each([
    ["a visitor", { isVisitor: true }, "323", "RegistrationRequiredModal"],
    ["a member without a delivery zone", {}, "0", "SetPostalCodeModal"],
  ])("takes no products from %s, and opens what they need first", async (_, who, id, modal) => {
    await enter();
    await startSession(backend, who);
    cart.removeLocalItems();
    backend.failNext(CART, { status: 500 });
    await logIntoStore();
    AppStore.dispatch(TolUserDataReducerSliceActions.onChangeDefaultCPCode({ id }));
    cart.addProductOrOpenNotesModal({ ...coffee, purchaseData: { allowComments: true } });
    expect([dialogs(), shown()]).toEqual([[modal], []]);
    if (id === "0")
      await expect(cart.asyncAddProducts([{ id: 1, quantity: 1, remark: "" }])).rejects.toBe(cart.ERROR_NO_POSTAL_CODE);
  });

  it.each([
    ["where the member lives", "GET /V1.0/user/{id}"],
    ["what is in the cart", CART],
  ])("counts taps made before the store has said %s", async (_, call) => {
    await enter();
    await startSession(backend);
    cart.removeLocalItems();
    AppStore.dispatch(TolUserDataReducerSliceActions.onResetReducer());
    lines().push({ productId: coffee.id, quantity: 2, remarks: "" });
    const { hasCome, letGo } = backend.holdNext(call);
    logIntoStore();
    await hasCome;
    cart.addProductOrOpenNotesModal(coffee);
    cart.addProductOrOpenNotesModal(coffee);
    letGo();
    await waitFor(() => expect(shown()).toEqual([[coffee.id, 4]]));
    await cart.makeRequest();
    expect([held(), dialogs()]).toEqual([[[coffee.id, 4]], []]);
  });

  it("tells the member within 20 seconds that the store does not answer", async () => {
    await enter();
    cart.removeLocalItems();
    backend.holdNext(CART);
    jest.useFakeTimers({ doNotFake: ["setImmediate", "nextTick", "queueMicrotask"] });
    cart.addProductOrOpenNotesModal(coffee);
    await jest.advanceTimersByTimeAsync(20_000);
    jest.useRealTimers();
    expect([dialogs(), shown()]).toEqual([["GeneralConnectionErrorModal"], []]);
  });

  it("opens the notes for the counter with the first piece only", async () => {
    await enter();
    const product = { ...coffee, purchaseData: { allowComments: true } };
    cart.addProductOrOpenNotesModal(product);
    cart.addProductOrOpenNotesModal(product);
    expect(jest.mocked(navigate).mock.calls).toEqual([["OBAddProductNotesModal", { product }]]);
    await cart.makeRequest();
  });

  it("keeps to the limits for additions to a placed order", async () => {
    await enter();
    AppStore.dispatch(
      MyOnlineShoppingsApModeSliceActions.setOrderDetails({
        order: placedOrder as MyShoppingOrder,
        orderDetails: placedOrder as MyShoppingOrderDetail,
      }),
    );
    const { linesLimit = 0, intervalsLimit = 0 } =
      AppStore.getState().TolMasterDataReducer.plindoMasterdata.params?.general?.apMode ?? {};
    const rice = { ...coffee, priceData: { ...coffee.priceData, intervalUnit: 0.11 } };
    const whole = Math.round(intervalsLimit * 11) / 100;
    cart.updateProductInfo(rice, whole);
    expect(dialogs()).toEqual([]);
    cart.updateProductInfo(rice, whole + 0.11);
    expect(shown()).toEqual([[rice.id, whole]]);

    for (let id = 1; id < linesLimit; id++) {
      AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeLocalQuantity({ product: { ...ham, id }, quantity: 1 }));
    }
    cart.updateProductInfo(ham, 1);
    expect(shown()).not.toContainEqual([ham.id, 1]);
    expect(dialogs()).toEqual(["InfoTextModal", "InfoTextModal"]);
    cart.updateProductInfo(rice, 1);
    await cart.makeRequest();
    expect(backend.calls.filter(({ query }) => query.get("modeAp") !== "true")).toEqual([]);
  });
});
