import type { Id } from "#/core/model/Id";

/** The online store's payment methods. */
export enum ETolCardMethod {
  REDSYS = 1,
  DIRECT_DEBIT = 2,
  PAYTEF_CARD = 3,
  CLIENT_VISA = 4,
  ADD_ON_PAYMENTS = 5,
  SIMULATED = 6,
  DIRECT = 7,
}

/** A way to pay that the online store offers. */
export interface TolPaymentMethod {
  id: ETolCardMethod;
  type: "REDSYS_CARD" | "RUVIZI_VISA_CARD" | (string & {});
  /** A card paid this way can be kept at the online store. */
  storageCardEnabled: boolean;
}

/** When the chain's own card is charged. */
export enum EPayType {
  IMMEDIATE_PAYMENT = "0099",
  NEXT_MONTH = "0001",
  SPECIAL_CARD_RUVIZI = "0000",
}

/** The brands of cards that have a picture of their own. */
export enum ECreditCardType {
  RUVIZI = "RUVIZI",
  MASTER_CARD = "MC",
  VISA = "VISA",
}

/** A card kept at the online store. */
export interface TolUserCard {
  /** The online store's reference; never shown. */
  id: Id;
  method: ETolCardMethod;
  /** The brand. */
  type: string;
  /** As far as the online store shows it. */
  number: string;
  expMonth: Id;
  expYear: Id;
}
