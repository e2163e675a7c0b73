import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { ETolServiceBaseErrorCodes } from "#/core/requests/ETolServiceBaseErrorCodes";
import type { TolServiceError } from "#/core/requests/TolServiceError";
import { AppStore } from "#/core/state/AppStore";
import { ERROR_EDITS_NOT_SENT } from "#/features/cart/services/cartEdits";
import { MyOnlineShoppingsSliceActions } from "#/features/orders/model/MyOnlineShoppingsReducer";
import { showOrderActionError, TOLMyShoppingsService } from "#/features/orders/services/TOLMyShoppingsService";
import { I18nConstants } from "#/i18n/I18nConstants";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { leaveBreadcrumb, notifyError } from "#/platform/crashReporter";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { ORDER_UNKNOWN } from "../services/unfinishedOrder";

const {
  GENERAL_ERROR,
  NO_INTERNET,
  YA_SE_HA_REALIZADO_UNA_MODIFICACION_64,
  YA_SE_ESTA_PREPARANDO_65,
  NO_SE_PUEDE_MODIFCAR_EL_PEDIDO_66,
} = ETolServiceBaseErrorCodes;

const say = (text: TextKey) => () => DialogUtils.showDialog(TR(text));

/** There may be one order, none or two. Sends the member to their e-mail and to "Mis compras" to find out. */
export function showWhereToLook() {
  // The list in the state may lack the order. Once emptied, it is loaded again when it is shown.
  AppStore.dispatch(MyOnlineShoppingsSliceActions.resetReducer());
  const text = [
    I18nConstants.TR_PSD2_RECUERDA_QUE_SIEMPRE_PUEDES_COMPROBAR_QUE_TU_PEDIDO_SE_HA_PROCESADO,
    I18nConstants.TR_PSD2_DEL_MAIL_DE_CONFIRMACION_DE_COMPRA,
    I18nConstants.TR_PSD2_O_DESDE_EL_APARTADO,
    I18nConstants.TR_PSD2_MIS_COMPRAS,
    I18nConstants.TR_PSD2_DENTRO_DEL_PERFIL_CLIENTE,
  ];
  const title = TR(I18nConstants.TR_LO_SENTIMOS);
  DialogUtils.showDialog(text.map((part) => TR(part)).join(""), undefined, undefined, undefined, title);
}

const missing: Record<string, () => void> = {
  FALTA_METODO_PAGO: say(I18nConstants.TR_ERROR_FALTA_SELECCIONAR_METODO_DE_PAGO),
  FALTA_DIRECCION: say(I18nConstants.TR_SELECCIONE_UNA_DIRECCION_DE_ENTREGA),
  [ORDER_UNKNOWN]: showWhereToLook,
  // `sendAllEdits` has told the member already.
  [ERROR_EDITS_NOT_SENT]: () => {},
};

/** The store accepts no more additions to the placed order. */
const tellOfClosedOrder = (failure: unknown) =>
  showOrderActionError(TOLMyShoppingsService.getInstance().errorController(failure));

const refusals: Record<string, (failure: unknown) => void> = {
  [YA_SE_HA_REALIZADO_UNA_MODIFICACION_64]: tellOfClosedOrder,
  [YA_SE_ESTA_PREPARANDO_65]: tellOfClosedOrder,
  [NO_SE_PUEDE_MODIFCAR_EL_PEDIDO_66]: tellOfClosedOrder,
  TIME_SLOT_69: DialogUtils.showApErrorDeliveryDateFull,
  NOT_AVAILABLE: say(
    I18nConstants.TR_ZONA_DE_ENTREGA_NO_DISPONIBLE_POR_FAVOR_VUELVA_A_LA_SELECCION_DE_HORARIO_Y_MODIFIQUELA,
  ),
  AP_MODE_CART_61: DialogUtils.showApErrorMaxIntervals,
  AP_MODE_CART_60: DialogUtils.showApErrorMaxLines,
};

/** What to show for a refusal of the store, if the app has a message of its own for it. */
function messageOfRefusal({ errorType, error }: Partial<TolServiceError>) {
  if (errorType !== GENERAL_ERROR) return undefined;
  const { errorType: code = "", errorMessages } = error?.meta ?? {};
  const [reference = ""] = errorMessages?.error?.[0]?.references ?? [];
  const known = [code, reference].find((word) => Object.hasOwn(refusals, word));
  return known && refusals[known];
}

function report(failure: unknown) {
  const { errorType, type, data, error } = Object(failure) as Record<string, unknown>;
  const isWorthIt = typeof failure === "object" && failure !== null && errorType !== NO_INTERNET;
  if (!isWorthIt && !type) return;
  const { userSelectedCreditCard, ...cart } = AppStore.getState().ShoppingCarReducer;
  leaveBreadcrumb("Error en el pago", { ...cart, userSelectedCreditCard: Boolean(userSelectedCreditCard) });
  notifyError(CommonUtils.returnAsError(data ?? error ?? failure));
}

/** Tells the member why no order was placed, or where to see whether one was. */
export function showCheckoutFailure(failure: unknown) {
  const message = typeof failure === "string" ? missing[failure] : messageOfRefusal(Object(failure));
  if (message) return message(failure);
  report(failure);
  const { description } = Object(failure) as { description?: string };
  if (description) return DialogUtils.showDialog(description);
  AnalyticsEvents.CHECKOUT.COMPRA_CANCELADA.eventTrack();
  DialogUtils.showDialog(TR(I18nConstants.TR_ERROR_PAGO_CANCELADO));
}
