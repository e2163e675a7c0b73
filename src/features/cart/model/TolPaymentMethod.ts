import type { ETolCardMethod } from "./ETolCardMethod";

/** A way to pay that the online store offers. */
export interface TolPaymentMethod {
  id: ETolCardMethod;
  type: "REDSYS_CARD" | "RUVIZI_VISA_CARD" | (string & {});
  /** A card paid this way can be kept at the online store. */
  storageCardEnabled: boolean;
}
