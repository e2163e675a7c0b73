/*
 * Fetches what the vouchers' screens show beyond the vouchers themselves: the online store's
 * coupons, which go into the app's store, and the products behind the growth part, which are
 * returned to the caller. For the products it picks the old or the new member service and gives
 * both answers one shape, so callers need not know which was used.
 */
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { whenNoData } from "#/core/requests/call";
import { AppStore } from "#/core/state/AppStore";
import { currentSession, hasMemberLeft } from "#/core/state/session";
import { TaskTOLGetUserCoupons } from "#/features/offers/api/TaskTOLGetUserCoupons";
import { ETolCouponGroupType, getTolFiltersCoupons } from "#/features/offers/model/TolUserCoupon";
import { type GrowthLineV2, orWhenRefused, TaskGetAppRiviroDeduv, TaskGetRiviroDeduv } from "../api/voucherCalls";
import { ChequesSliceActions } from "../model/ChequesReducer";
import type { RiviroDeduvDetails } from "../model/RiviroDeduvDetails";

/**
 * Turns "2026-03-01" into "20260301"; a missing day becomes an empty text.
 */
const compact = (day = "") => day.replaceAll("-", "");

/**
 * Rebuilds the old service's nested answer from the new one's lines. With an empty list it also
 * serves as the answer when there is nothing to show.
 */
const newCheckGrowsToOldRiviroDeduv = (lines: GrowthLineV2[], procesando: boolean): RiviroDeduvDetails => ({
  success: true,
  message: "",
  data: {
    success: true,
    message: "",
    token: "",
    procesando,
    data: lines.map(({ articulo, riviro_deduv, ...line }) => ({
      codigo_articulo: String(articulo.codigo_articulo),
      descripcion_articulo: articulo.descripcion_etiqueta_articulo,
      idRiviro_deduv_registro_desglose_productos: String(articulo.id),
      importe_descuento_acumulado: line.importe_descuento_acumulado,
      numero_usos_descuento: line.numero_usos_descuento,
      periodo_desde: compact(riviro_deduv.fecha_desde),
      periodo_hasta: compact(riviro_deduv.fecha_hasta),
    })),
  },
});

/** The vouchers' details at the old member service. */
const ChequesServiceV1 = {
  getActualChequeRegaloDetails: () => orWhenRefused(new TaskGetRiviroDeduv(), newCheckGrowsToOldRiviroDeduv([], false)),
};

const service = {
  /** Loads the online store's coupons for the member's vouchers. If that fails there are none. */
  async loadTolCoupons(): Promise<void> {
    // Taken before the request, so that the check after it can tell whether the member has changed
    // meanwhile.
    const session = currentSession();
    const { coupons = [] } = await new TaskTOLGetUserCoupons()
      .makeCallWithTokenControl({ forceUpdate: true })
      .catch(() => ({ coupons: [] }));
    // Without this, a late answer would put one member's coupons into the store after that member
    // has left.
    if (hasMemberLeft(session)) return;
    const response = getTolFiltersCoupons(coupons, ETolCouponGroupType.CuponChequeRegalo);
    AppStore.dispatch(ChequesSliceActions.addChequesTol({ response }));
  },

  /** Tells what the newest voucher's growth part is made of. */
  async getActualChequeRegaloDetails(): Promise<RiviroDeduvDetails> {
    // Decided at each call, not once when the module loads.
    if (!usesNewService()) return ChequesServiceV1.getActualChequeRegaloDetails();
    // An answer without data, such as a 404, becomes an empty list that is not being processed.
    const { data, procesando } = await new TaskGetAppRiviroDeduv()
      .executeAsPromise()
      .catch(whenNoData({ data: [], procesando: false }));
    return newCheckGrowsToOldRiviroDeduv(data, procesando);
  },
};

export const ChequesService = { getInstance: () => service };
