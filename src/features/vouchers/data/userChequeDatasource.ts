/*
 * Fetches vouchers from the new member service and turns its answers into the app's entities. The
 * history has a call of its own, while this month's voucher arrives inside the member's data and
 * has a slightly different shape, hence two converters. Both return the same kinds of fields as
 * the V1 datasource, so the repository can swap one for the other.
 */
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import { whenNoData } from "#/core/requests/call";
import { TaskGetAppSocio } from "#/features/account/api/memberCallsV2";
import { type Amount, TaskGetAppCheque, type VoucherV2 } from "../api/voucherCalls";
import type { ActualChequeEntity, UserChequeEntity } from "../model/UserChequeEntity";
import { amountOf, dayOf, partOf, toHistory } from "./voucherFields";

const { YYYY_MM_DD } = DateFormats;

/**
 * Here the two numbers stand on the voucher itself instead of under promovil, and there is no
 * riviro_deduv with a start date.
 */
type CurrentVoucher = Omit<VoucherV2, "promovil" | "riviro_deduv"> & { vale_corto?: Id; vale?: Id };

/**
 * A missing total becomes 0, but missing or zero parts become undefined.
 */
const toCheque = (voucher: VoucherV2): UserChequeEntity => ({
  ncorof: String(voucher.promovil.vale_corto),
  vale: String(voucher.promovil.vale),
  isRedeemed: voucher.redimido === 1,
  totalAmount: amountOf(voucher.importe),
  monthlyDiscountAmount: partOf(voucher.importe_dto_mes),
  chequeDiscountAmount: partOf(voucher.importe_cheque_mes),
  amountPaid: partOf(voucher.impte_desembolsado),
  dateFrom: dayjs(voucher.riviro_deduv.fecha_desde, YYYY_MM_DD),
  expirationDate: dayOf(voucher.fecha_caducidad, YYYY_MM_DD),
  redemptionDate: dayOf(voucher.fecha_redencion, YYYY_MM_DD),
});

/**
 * Unlike partOf it keeps a 0 that the service sent; only a missing amount stays undefined.
 */
const asItComes = (amount?: Amount) => (amount === undefined ? undefined : amountOf(amount));

function toActualCheque(voucher: CurrentVoucher | undefined, isProcessing: boolean): ActualChequeEntity {
  // Without a voucher the caller still gets an entity, recognisable by its empty number, and
  // isProcessing is passed on.
  if (!voucher) return { ncorof: "", vale: "", isRedeemed: false, totalAmount: 0, dateFrom: dayjs(), isProcessing };
  const expirationDate = dayOf(voucher.fecha_caducidad, YYYY_MM_DD);
  // With no start date to read, dateFrom takes the expiry day, or today when that is missing too.
  return {
    ncorof: String(voucher.vale_corto ?? ""),
    vale: String(voucher.vale ?? ""),
    isRedeemed: voucher.redimido === 1,
    totalAmount: asItComes(voucher.importe),
    monthlyDiscountAmount: asItComes(voucher.importe_dto_mes),
    chequeDiscountAmount: asItComes(voucher.importe_cheque_mes),
    amountPaid: partOf(voucher.impte_desembolsado),
    dateFrom: expirationDate ?? dayjs(),
    expirationDate,
    redemptionDate: dayOf(voucher.fecha_redencion, YYYY_MM_DD),
    isProcessing,
  };
}

/** The member's vouchers at the new member service. */
export const userChequeDatasource = {
  async getCheques() {
    const { data, procesando } = await new TaskGetAppCheque()
      .executeAsPromise()
      .catch(whenNoData({ data: [], procesando: false }));
    return toHistory(data.map(toCheque), procesando);
  },

  async getActualCheque() {
    // No fallback here: a failure reaches the repository, which then tries the stored voucher.
    const { data, procesando = false } = await new TaskGetAppSocio().executeAsPromise();
    return toActualCheque((data as { riviro_deduv_vales?: CurrentVoucher }).riviro_deduv_vales, procesando);
  },
};
