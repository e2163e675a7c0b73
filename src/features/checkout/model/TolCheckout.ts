import type { Id } from "#/core/model/Id";
import type { EPayType } from "./payment";

/** How the payment of an order stands. */
export enum EPaymentStatus {
  /** The bank's page is still to be answered. */
  PENDING = "PENDING",
  ACCEPTED = "ACCEPTED",
  DENIED = "DENIED",
}

interface Checkout {
  shippingMethod: "D";
  paymentOrder: {
    /** What the member saw, in euros. */
    amount: number;
    urlPaymentOk: string;
    urlPaymentKo: string;
    shopperUserName: string;
    paymentMethodType: number;
    paymentMethodOptions: { payType?: EPayType; saveCard: boolean; cardRef?: Id };
  };
  /** 1 when the member takes other products for those that are out. */
  allowReplacement: 0 | 1;
  sendBillData?: boolean;
  shippingZoneId: Id;
}

/** Places an order. */
export interface TolCheckoutRequest extends Checkout {
  userDeliveryAddressId: Id;
  timeSlotId: string;
}

/** Adds the cart to an order that is already placed. */
export interface TolCheckoutAPRequest extends Checkout {
  parentOrderId: Id;
}

export interface TolCheckoutAnswer {
  orderId: Id;
  orderPayment: {
    paymentStatus: EPaymentStatus;
    /** The form that opens the bank's page, for a payment that is pending. */
    paymentMethodResponse?: { redirect?: { formAction: string; formBody: Record<string, string> } };
  };
}

/** What the member is told of an order that has been placed. */
export interface BuyData {
  /** The order's number. */
  id: string;
  email: string;
  /** "DD/MM/YYYY" */
  date: string;
  /** The first and the last hour of the delivery. */
  iHour: string;
  eHour: string;
  address: string;
}
