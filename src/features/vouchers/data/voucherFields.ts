/*
 * Small converters shared by both datasources, so amounts, days and totals follow the same rules
 * whichever service answers.
 */
import { dayjs } from "#/core/model/dayjs";
import type { Amount } from "../api/voucherCalls";
import type { UserChequeEntity, UserChequesHistory } from "../model/UserChequeEntity";

/**
 * Missing or unreadable amounts become 0, never NaN.
 */
export const amountOf = (amount?: Amount) => Number(amount) || 0;

/** Services write 0 for a part that a voucher does not have. */
export const partOf = (amount?: Amount) => amountOf(amount) || undefined;

export const dayOf = (text: string | null | undefined, pattern: string) => (text ? dayjs(text, pattern) : undefined);

/**
 * Redeemed vouchers count towards totalSaved too; one without an amount adds 0.
 */
export const toHistory = (cheques: UserChequeEntity[], procesando: boolean): UserChequesHistory => ({
  procesando,
  cheques,
  totalSaved: cheques.reduce((total, { totalAmount = 0 }) => total + totalAmount, 0),
});
