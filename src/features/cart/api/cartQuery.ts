import { AppStore } from "#/core/state/AppStore";

/** The cart is for an order that is already placed. */
export const isForPlacedOrder = () => Boolean(AppStore.getState().MyOnlineShoppingsApModeReducer.order);

/** What every change to the cart says in its address. */
export const cartQuery = () => `shippingMethod=D&modeAp=${isForPlacedOrder()}&loadCoupons=true`;
