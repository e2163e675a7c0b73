import { AppStore } from "#/core/state/AppStore";

/** Whether the cart takes products for an order that is already placed. */
export const isForPlacedOrder = () => Boolean(AppStore.getState().MyOnlineShoppingsApModeReducer.order);

/** The query that every change to the cart is sent with. */
export const cartQuery = () => `shippingMethod=D&modeAp=${isForPlacedOrder()}&loadCoupons=true`;
