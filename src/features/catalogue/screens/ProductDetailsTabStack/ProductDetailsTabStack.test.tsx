import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { Dimensions, ScrollView } from "react-native";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { dayjs } from "#/core/model/dayjs";
import { isRouteActive, navigate } from "#/core/navigation/navigationRef";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { type CouponEntity, ECouponGroup, ECouponType } from "#/features/offers/model/CouponEntity";
import { CouponsSliceActions } from "#/features/offers/model/CouponsReducer";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { useDevBackend } from "../../../../../dev-backend/testing/useDevBackend";
import { ownProduct } from "../../../../../dev-backend/world/shopData";
import { TaskGetProductById } from "../../api/productCalls";
import type { TolProduct } from "../../model/TolProduct";
import { ProductDetailsTabStack } from "./ProductDetailsTabStack";
import type { ProductDetailsTabStackParams } from "./useProductDetailsTabStackController";

const Home = () => null;
const PRODUCT = "GET /V1.0/catalog/product/{id}";

describe("the detail of products", () => {
  const backend = useDevBackend();
  const viewed = jest.spyOn(AnalyticsUtils, "logViewItem");

  beforeEach(async () => {
    await startSession(backend);
    viewed.mockClear();
  });

  const load = (name: string) => new TaskGetProductById().makeCallWithTokenControl({ id: ownProduct(name).id });
  const show = (params: ProductDetailsTabStackParams) => act(async () => navigate("ProductDetailsTabStack", params));
  const viewedNames = () => viewed.mock.calls.map(([product]) => product?.productData.name);

  function open(params: ProductDetailsTabStackParams) {
    renderRoutes({ Home, ProductDetailsTabStack }, { GeneralConnectionErrorModal });
    return show(params);
  }

  function leafTo(page: number) {
    const [pager] = screen
      .UNSAFE_getAllByType(ScrollView)
      .filter(({ props }) => props.horizontal && props.contentOffset);
    const { width } = Dimensions.get("window");
    const nativeEvent = { contentOffset: { x: page * width, y: 0 }, layoutMeasurement: { width } };
    act(() => void fireEvent(pager, "scroll", { nativeEvent }));
  }

  it("reports a product each time that it comes into view", async () => {
    const productsArray = await Promise.all(["Café molido natural", "Pan de molde blanco"].map(load));
    await open({ productsArray, index: 1 });
    leafTo(0);
    leafTo(1);
    expect(viewedNames()).toEqual(["Pan de molde blanco", "Café molido natural", "Pan de molde blanco"]);
  });

  it("shows the new price when another zone is chosen while it is open", async () => {
    const product = await load("Café molido natural");
    const prices = [{ id: "PRICE", value: { centAmount: 99 } }];
    await open({ product: { ...product, priceData: { ...product.priceData, prices } } as TolProduct });
    screen.getByText(/^99,00/);
    act(() => void AppStore.dispatch(TolUserDataReducerSliceActions.onChangeDefaultCPCode({ id: "1323" })));
    await waitFor(() => expect(screen.queryByText(/^99,00/)).toBeNull());
    screen.getByText(/^2,80/);
  });

  it("starts afresh when another product is opened over it", async () => {
    const [coffee, bread] = await Promise.all(["Café molido natural", "Pan de molde blanco"].map(load));
    await open({ productsArray: [coffee, bread], index: 1 });
    await show({ product: coffee });
    expect(viewedNames()).toEqual(["Pan de molde blanco", "Café molido natural"]);
  });

  it.each([
    ["fails", { status: 500 }],
    ["is no product", { status: 200, body: {} }],
  ])("closes with a message when the product of an id cannot be loaded: the answer %s", async (_, answer) => {
    backend.failNext(PRODUCT, answer);
    await open({ productId: ownProduct("Café molido natural").id });
    fireEvent.press(await screen.findByRole("button", { name: "OK" }));
    await waitFor(() => expect(isRouteActive("Home")).toBe(true));
  });

  it("keeps the other products of a list when one cannot be loaded", async () => {
    backend.failNext(PRODUCT, { status: 500 });
    const productsArray = [ownProduct("Café molido natural").id, ownProduct("Pan de molde blanco").id];
    await open({ productsArray });
    await screen.findByText(/No pudimos recuperar el producto/);
    leafTo(1);
    await waitFor(() => expect(viewedNames()).toEqual(["Pan de molde blanco"]));
    leafTo(0);
    fireEvent.press(screen.getByRole("button", { name: "Reintentar" }));
    await waitFor(() => expect(viewedNames()).toEqual(["Pan de molde blanco", "Café molido natural"]));
  });

  it("shows the product of an offer as soon as the store sells it", async () => {
    const offer = {
      couponCode: "1",
      type: ECouponType.PRODUCTS,
      source: ECouponGroup.DAY_COUPONS,
      name: { es: "Café a un euro" },
      image: "",
      import: { quantity: 1, type: "FIXED" },
      validity: { fromDate: dayjs(), toDate: dayjs() },
      products: [{ id: ownProduct("Café molido natural").id, name: {} }],
    } as unknown as CouponEntity;
    const keep = (isOnlineAvailable: boolean) =>
      act(
        () =>
          void AppStore.dispatch(CouponsSliceActions.addCoupons({ coupons: { 1: { ...offer, isOnlineAvailable } } })),
      );
    keep(false);
    await open({ productsArray: [offer], isOffer: true });
    screen.getByText("Café a un euro");
    expect(backend.callsTo(PRODUCT)).toHaveLength(0);
    keep(true);
    await screen.findByText(/Café molido natural$/);
  });
});
