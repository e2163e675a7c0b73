/*
 * Fetches vouchers from the old member service and converts them to the same entities as the newer
 * datasource. History entries and this month's voucher write their dates and their redeemed mark
 * differently, so each has its own converter. Mixing the two up would misread both.
 */
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { getMemberWithVoucher } from "#/features/account/api/memberCallsV1";
import { orWhenRefused, TaskGetCheques, type VoucherV1 } from "../api/voucherCalls";
import type { ActualChequeEntity, UserChequeEntity } from "../model/UserChequeEntity";
import { amountOf, dayOf, partOf, toHistory } from "./voucherFields";

const { MM__YYYY, YYYYMM, YYYYMMDD } = DateFormats;

type CurrentVoucher = Pick<VoucherV1, "ncorof" | "importe" | "impte_desembolsado"> & {
  /** The month in which it was spent, written "MM/YYYY"; 0 while it is open. */
  redimido: 0 | string;
  /** The voucher's month, written "YYYY-MM". */
  fecha: string;
  /** Written "MM/YYYY". */
  caducidad?: string;
};

/**
 * The redeemed mark may come as a number or as text; going through parseInt, 1 and "1" both count
 * as redeemed.
 */
export const parseOldChequeToUserChequeEntity = (voucher: VoucherV1): UserChequeEntity => ({
  ncorof: String(voucher.ncorof),
  vale: String(voucher.n_vale),
  isRedeemed: Number.parseInt(String(voucher.redimido), 10) === 1,
  totalAmount: amountOf(voucher.importe?.total),
  monthlyDiscountAmount: partOf(voucher.importe?.descuentoMensual),
  chequeDiscountAmount: partOf(voucher.importe?.descuentoRivirodeduv),
  amountPaid: partOf(voucher.impte_desembolsado),
  dateFrom: dayjs(voucher.fecha, YYYYMM),
  expirationDate: dayOf(voucher.fecha_caducidad, YYYYMMDD),
  redemptionDate: dayOf(voucher.fecha_redencion, YYYYMMDD),
});

/**
 * Here redimido is a month or 0, so anything but 0 means spent: "06/2026" gives isRedeemed true
 * and a redemptionDate of 1 June 2026. A 0 is turned into undefined first, so no date is parsed
 * from it. Missing discounts become 0 here, whereas the history leaves them undefined.
 */
function toActualCheque(voucher: CurrentVoucher | undefined, isProcessing: boolean): ActualChequeEntity {
  // The total stays undefined, so "no voucher" differs from one worth 0.
  if (!voucher) return { ncorof: "", vale: "", isRedeemed: false, dateFrom: dayjs(), isProcessing };
  return {
    ncorof: String(voucher.ncorof),
    vale: "",
    isRedeemed: voucher.redimido !== 0,
    totalAmount: amountOf(voucher.importe?.total),
    monthlyDiscountAmount: amountOf(voucher.importe?.descuentoMensual),
    chequeDiscountAmount: amountOf(voucher.importe?.descuentoRivirodeduv),
    amountPaid: partOf(voucher.impte_desembolsado),
    dateFrom: dayjs(voucher.fecha, "YYYY-MM"),
    expirationDate: dayOf(voucher.caducidad, MM__YYYY),
    redemptionDate: dayOf(voucher.redimido || undefined, MM__YYYY),
    isProcessing,
  };
}

/** The member's vouchers at the old member service. */
export const userChequeDatasourceV1 = {
  async getCheques() {
    const { data } = await orWhenRefused(new TaskGetCheques(), { data: { procesando: false, historico: [] } });
    return toHistory(data.historico.map(parseOldChequeToUserChequeEntity), data.procesando);
  },

  async getActualCheque() {
    const { data } = await getMemberWithVoucher();
    // An answer without data falls back to an empty object and ends up as the empty voucher above.
    const { cheques, procesando } = (data ?? {}) as { cheques?: CurrentVoucher; procesando?: boolean };
    return toActualCheque(cheques, Boolean(procesando));
  },
};
