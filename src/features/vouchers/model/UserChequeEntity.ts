import type { Dayjs } from "#/core/model/dayjs";

/** A monthly gift voucher. Amounts are in euros. */
export interface UserChequeEntity {
  /** The short code for the till, which also tells the vouchers apart. */
  ncorof: string;
  /** The full code. The online store's coupon for this voucher begins with it. */
  vale: string;
  isRedeemed: boolean;
  totalAmount?: number;
  monthlyDiscountAmount?: number;
  chequeDiscountAmount?: number;
  /** What the member's compulsory share-capital contribution took from the voucher. */
  amountPaid?: number;
  /** The voucher's month. */
  dateFrom: Dayjs;
  expirationDate?: Dayjs;
  redemptionDate?: Dayjs;
}

/** This month's voucher. */
export interface ActualChequeEntity extends UserChequeEntity {
  /** The member service still prepares the voucher. */
  isProcessing: boolean;
}

/** All the member's vouchers, the newest first. */
export interface UserChequesHistory {
  /** The member service still prepares the month's vouchers. */
  procesando: boolean;
  cheques: UserChequeEntity[];
  totalSaved: number;
}

/** A voucher saved for the next purchase. Those known from their stored numbers alone hold just the number. */
export type SavedCheque = Pick<UserChequeEntity, "ncorof"> & Partial<UserChequeEntity>;
