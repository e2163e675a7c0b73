import { post } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { TolCheckoutAnswer, TolCheckoutAPRequest, TolCheckoutRequest } from "../model/TolCheckout";

/** An answer without a payment status counts as a failed call: the app then looks for the order. */
function parseCheckoutAnswer(answer: TolCheckoutAnswer) {
  if (!answer?.orderPayment?.paymentStatus) throw new Error("The answer tells no payment status");
  return answer;
}

/** Places an order with what the cart holds. */
export const TaskTolPostCheckout = storeCall((checkout: TolCheckoutRequest) => ({
  ...post(ApiUrls.URL_TOL_POST_CHECKOUT(), { ...checkout, loadCoupons: true }, parseCheckoutAnswer),
  once: true,
}));

/** Adds what the cart holds to an order that is already placed. */
export const TaskTolPostCheckoutAP = storeCall((checkout: TolCheckoutAPRequest) => ({
  ...post(ApiUrls.URL_TOL_POST_CHECKOUT_AP(), { ...checkout, loadCoupons: true }, parseCheckoutAnswer),
  once: true,
}));
