import { waitFor } from "@testing-library/react-native";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { setUserSelectedAddress } from "#/features/delivery/data/deliveryZone";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import type { Failure } from "../../../../dev-backend/calls";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { sendAllEdits, updateProductInfo } from "../services/cartEdits";
import { refreshShoppingCart } from "../services/storedCart";
import { removeLocalItems } from "../services/unsentEdits";
import {
  asUserAddCouponByIdToShoppingCart,
  asUserAddCouponToShoppingCart,
  asUserAddPromotionalCodeToShoppingCart,
  asUserRemoveCouponByIdFromShoppingCart,
} from "./cartCoupons";

const ADD = "POST /V2.0/shopping/cart/coupon";
/** Two promotional codes: 10 € off from 50 € on, and 5 % off any purchase. */
const [WELCOME, FIVE_PERCENT] = [62001, 62002];

describe("the coupons of the cart", () => {
  const backend = useDevBackend();
  const cart = () => AppStore.getState().ShoppingCarReducer;
  /** Which of the two are applied. */
  const applied = () =>
    [WELCOME, FIVE_PERCENT].filter((id) =>
      cart().selectedProducts?.appliedPromotions?.some(({ couponId }) => couponId === id),
    );

  beforeAll(() => fillStoreLoginPort({ setUserSelectedAddress, refreshShoppingCart }));
  beforeEach(async () => {
    await startSession(backend);
    removeLocalItems();
    backend.world.carts[backend.world.members[0].id].lines.push({ productId: 70745, quantity: 4, remarks: "" });
    await refreshShoppingCart();
    backend.calls.length = 0;
  });

  it("come and go with the store's answer, which leaves unsent quantities alone", async () => {
    const [{ product }] = cart().selectedProducts?.productsData?.products ?? [];
    updateProductInfo(product as never, 6);
    await asUserAddPromotionalCodeToShoppingCart("HORTA5");
    expect([applied(), cart().selectedProductsInfo[70745].quantity]).toEqual([[FIVE_PERCENT], 6]);
    await asUserRemoveCouponByIdFromShoppingCart(FIVE_PERCENT);
    expect(applied()).toEqual([]);
    const [{ query }] = backend.callsTo(ADD);
    expect(String(query)).toBe("shippingZoneId=1323&shippingMethod=D&modeAp=false&loadCoupons=true");
  });

  it.each<[string, number, Failure | undefined, string]>([
    ["for a larger purchase", WELCOME, undefined, "COUPON_NOT_ADDED_FOR_QUANTITY"],
    ["that the store does not know", 1, undefined, "GENERIC_ERROR"],
    ["whose answer is no cart", FIVE_PERCENT, { status: 200, body: {} }, "GENERIC_ERROR"],
  ])("stay as they are after a coupon %s", async (_, coupon, failure, reason) => {
    if (failure) backend.failNext(ADD, failure);
    const before = cart();
    await expect(asUserAddCouponByIdToShoppingCart(coupon)).rejects.toBe(reason);
    expect(cart()).toBe(before);
  });

  it("are all there after two changes at once, whichever answer comes last", async () => {
    backend.world.carts[backend.world.members[0].id].lines[0].quantity = 30;
    backend.failNext(ADD, { delayMs: 50, isWorkDone: true });
    await Promise.all([WELCOME, FIVE_PERCENT].map((id) => asUserAddCouponByIdToShoppingCart(id)));
    await waitFor(() => expect(applied()).toEqual([WELCOME, FIVE_PERCENT]));
  });

  it("hide no product that was added meanwhile", async () => {
    const [{ product }] = cart().selectedProducts?.productsData?.products ?? [];
    backend.failNext(ADD, { delayMs: 50, isWorkDone: true });
    const adding = asUserAddCouponByIdToShoppingCart(FIVE_PERCENT);
    updateProductInfo({ ...product, id: 81289 } as never, 2);
    await sendAllEdits();
    await adding;
    await waitFor(() =>
      expect(cart().selectedProductsInfo).toMatchObject({ 70745: { quantity: 4 }, 81289: { quantity: 2 } }),
    );
  });

  it("accept no discount that is valid only in the shops", async () => {
    const coupon = { id: FIVE_PERCENT, isOnlineAvailable: false } as CouponEntity;
    await expect(asUserAddCouponToShoppingCart(coupon)).rejects.toBeUndefined();
    expect(backend.callsTo(ADD)).toEqual([]);
  });
});
