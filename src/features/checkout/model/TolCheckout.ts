import type { Id } from "#/core/model/Id";
import type { EPayType } from "./payment";

/** How the payment of an order stands. */
export enum EPaymentStatus {
  /** The member still has to pay on the bank's page. */
  PENDING = "PENDING",
  ACCEPTED = "ACCEPTED",
  DENIED = "DENIED",
}

interface Checkout {
  shippingMethod: "D";
  paymentOrder: {
    /** The total that the summary has shown, in euros. */
    amount: number;
    urlPaymentOk: string;
    urlPaymentKo: string;
    shopperUserName: string;
    paymentMethodType: number;
    paymentMethodOptions: { payType?: EPayType; saveCard: boolean; cardRef?: Id };
  };
  /** 1 if the member accepts other products for those that are sold out. */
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
    /** For a pending payment: the form that opens the bank's page. */
    paymentMethodResponse?: { redirect?: { formAction: string; formBody: Record<string, string> } };
  };
}

/** What the confirmation shows of an order. */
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
