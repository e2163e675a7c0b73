import { createLatestRequest } from "#/core/model/createLatestRequest";
import { type Dayjs, dayjs } from "#/core/model/dayjs";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { emit } from "#/core/navigation/eventBus";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import { ETolServiceBaseErrorCodes } from "#/core/requests/ETolServiceBaseErrorCodes";
import type { TolServiceError } from "#/core/requests/TolServiceError";
import { AppStore } from "#/core/state/AppStore";
import { whileLoading } from "#/core/state/whileLoading";
import type { DeliveryTimeSlot } from "#/features/delivery/model/DeliverySchedule";
import { TaskTOLGetUserCouponsCache } from "#/features/offers/api/TaskTOLGetUserCoupons";
import { asUserGetMyCoupons } from "#/features/offers/use-cases/asUserGetMyCoupons";
import { loadVouchers } from "#/features/vouchers/use-cases/userCheques";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { AppImages } from "#/ui/theme/AppImages";
import {
  TaskGetTimeslotModify,
  TaskPostTimeslotModify,
  TaskTolGetCanAddItemsInMyShoppingOrder,
  TaskTolGetCanCancelMyShoppingOrder,
  TaskTolGetMyShoppingOrderCancel,
  TaskTolGetMyShoppingOrderDetail,
  TaskTolGetMyShoppingOrders,
} from "../api/orderCalls";
import { MyOnlineShoppingsSliceActions } from "../model/MyOnlineShoppingsReducer";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";
import type { MyShoppingOrderDetail } from "../model/MyShoppingOrderDetail";
import { EOrderStateEntity } from "../model/OrderEntity";
import { ordersResponseMapper } from "../model/orderMappers";
import { transformData } from "../model/transformData";

/** Why an order cannot be changed, ready to show. */
export type OrderActionError = { title: string; message: string };

const { YA_SE_HA_REALIZADO_UNA_MODIFICACION_64, YA_SE_ESTA_PREPARANDO_65, NO_SE_PUEDE_MODIFCAR_EL_PEDIDO_66 } =
  ETolServiceBaseErrorCodes;

const REFUSALS = {
  [YA_SE_HA_REALIZADO_UNA_MODIFICACION_64]: {
    title: I18nConstants.TR_ERROR_64_TITULO_LO_SENTIMOS,
    message: I18nConstants.TR_ERROR_64_MENSAJE_NO_ES_POSIBLE_REALIZAR_UNA_MODIFICACION,
  },
  [YA_SE_ESTA_PREPARANDO_65]: {
    title: I18nConstants.TR_ERROR_65_TITULO_LO_SENTIMOS_NO_ES_POSIBLE_REALIZAR_LA_MODIFICACION,
    message: I18nConstants.TR_ERROR_65_MENSAJE_TU_PEDIDO_YA_ESTA_SIENDO_PREPARADO_PARA_ENTREGARSE,
  },
  [NO_SE_PUEDE_MODIFCAR_EL_PEDIDO_66]: {
    title: I18nConstants.TR_ERROR_66_TITULO_EN_ESTOS_MOMENTOS_NO_SE_PUEDE_MODIFICAR_EL_PEDIDO,
    message: I18nConstants.TR_ERROR_66_MENSAJE_PUEDE_PONERSE_EN_CONTACTO_CON_SOPORTE,
  },
};

const UNKNOWN_REFUSAL = {
  title: I18nConstants.TR_NOMBRE_APP,
  message: I18nConstants.TR_UPS_ALGO_VA_MAL_PONTE_EN_CONTACTO_CON_NOSOTROS,
};

function errorController(failure: unknown): OrderActionError {
  const code = (failure as TolServiceError | undefined)?.error?.meta.errorType;
  const { title, message } = REFUSALS[code as keyof typeof REFUSALS] ?? UNKNOWN_REFUSAL;
  return { title: TR(title), message: TR(message) };
}

/** Fails with an `OrderActionError`. */
async function orRefusal<Answer>(call: Promise<Answer>): Promise<Answer> {
  try {
    return await call;
  } catch (failure) {
    throw failure === EServiceErrorCodes.MEMBER_HAS_LEFT ? failure : errorController(failure);
  }
}

/**
 * Waits for a change of an order. If the change fails, the order itself tells whether it was made all the same: the
 * connection may have sent it twice, and the store has refused the second one.
 */
async function orMadeUnheard<Answer>(
  change: Promise<Answer>,
  orderId: Id,
  isMade: (detail: MyShoppingOrderDetail) => boolean,
) {
  try {
    return await change;
  } catch (failure) {
    if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) throw failure;
    const task = new TaskTolGetMyShoppingOrderDetail();
    const detail = await task.makeCallWithTokenControl(orderId).catch(() => undefined);
    if (!detail || !isMade(detail)) throw failure;
  }
}

const getModifyTimeslotInfo = (orderId: Id) => orRefusal(new TaskGetTimeslotModify().makeCallWithTokenControl(orderId));

/** `before` is the delivery time so far. */
async function modifyTimeslotInfo({ orderId }: MyShoppingOrder["order"], { idSlot }: DeliveryTimeSlot, before: string) {
  const hasMoved = ({ delivery }: MyShoppingOrderDetail) => !dayjs(delivery.date).isSame(before);
  await whileLoading(() => {
    const moving = new TaskPostTimeslotModify().makeCallWithTokenControl({ orderId, rangeId: idSlot });
    return orMadeUnheard(moving, orderId, hasMoved);
  });
}

const reloads = createLatestRequest();
let listLoadedAt: Dayjs | undefined;

/** Loads the orders that follow those held; with `isReload` the newest ones, in place of those held. */
async function loadNextMyShoppingsPage(isReload = false): Promise<void> {
  const held = () => AppStore.getState().MyOnlineShoppingsReducer.orders;
  const before = held();
  // The page is dropped if the list has been replaced since it was asked for.
  const isWanted = isReload ? reloads.ask() : () => held()[0]?.order === before[0]?.order;
  const answer = await new TaskTolGetMyShoppingOrders().makeCallWithTokenControl(
    isReload ? {} : { offset: before.length },
  );
  if (!isWanted()) return;
  if (isReload) {
    listLoadedAt = dayjs();
    emit("DeliverySchedule", ordersResponseMapper(answer).data);
  }
  const orders = [...(isReload ? [] : held()), ...(answer.orders ?? [])];
  const transformedData = transformData(orders);
  AppStore.dispatch(MyOnlineShoppingsSliceActions.onSetOrders({ orders, hasMore: answer.hasMore, transformedData }));
}

/** The member's placed orders: their list, and what the online store has to allow. */
const service = {
  errorController,
  getModifyTimeslotInfo,
  modifyTimeslotInfo,
  loadNextMyShoppingsPage,
  transformData,

  /** Whether the orders in the state are those of an earlier day: since then some may have come, or been changed. */
  isListOld: () => listLoadedAt !== undefined && !listLoadedAt.isSame(dayjs(), "day"),

  checkIfCanAddItemsInOrder: (orderId: Id) =>
    orRefusal(new TaskTolGetCanAddItemsInMyShoppingOrder().makeCallWithTokenControl(orderId)),

  checkIfCanCancelOrder: (orderId: Id) =>
    orRefusal(new TaskTolGetCanCancelMyShoppingOrder().makeCallWithTokenControl(orderId)),

  async cancelOrder(orderId: Id) {
    const cancelling = new TaskTolGetMyShoppingOrderCancel().makeCallWithTokenControl(orderId);
    const isCancelled = ({ order }: MyShoppingOrderDetail) => order.orderStateId === EOrderStateEntity.CANCELED;
    const answer = await orRefusal(orMadeUnheard(cancelling, orderId, isCancelled));
    // The coupons and vouchers that the order had used are valid again.
    TaskTOLGetUserCouponsCache.forget();
    Promise.all([asUserGetMyCoupons(), loadVouchers()]).catch(() => {});
    await loadNextMyShoppingsPage(true).catch((failure) => {
      if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) throw failure;
      // The order is cancelled all the same. The list still has it, so it is emptied, and loads again.
      AppStore.dispatch(MyOnlineShoppingsSliceActions.resetReducer());
    });
    return answer;
  },

  /** Lets the member move the delivery to a later slot. `onMoved` runs once the online store has accepted it. */
  async openModifyDeliveryIfCan({ order }: MyShoppingOrder, onMoved: () => void) {
    const info = await whileLoading(() => getModifyTimeslotInfo(order.orderId));
    if (!info?.delivery) return;
    const { delivery, orderDate, maxDeliveryDays, shippingZoneId, zoneId } = info;
    navigate(EModalConstants.INFO_TEXT_MODAL, {
      title: TR(I18nConstants.TR_RETRASAR_ENTREGA),
      body: TR(I18nConstants.TR_RECUERDA_QUE_SOLO_PUEDES_RETRASAR_EL_DIA_Y_LA_HORA_DE_ENTREGA_A_PARTIR),
      image: AppImages.IC_INFO_CIRCLE,
      onPress: () =>
        navigate(EScreenConstants.DELIVERY_SCHEDULES_SCREEN, {
          dateFrom: dayjs(delivery.date).add(1, "hour"),
          dateTo: dayjs(orderDate).endOf("day").add(maxDeliveryDays, "day"),
          shippingZoneId,
          zoneId,
          onPressItem(slot) {
            goBack();
            orRefusal(modifyTimeslotInfo(order, slot, delivery.date)).then(() => {
              // The card on the store's page shows the delivery day, and has to be loaded again.
              emit("DeliverySchedule");
              onMoved();
            }, showOrderActionError);
          },
        }),
    });
  },
};

export const TOLMyShoppingsService = { getInstance: () => service };

/** Tells why an action on an order failed. */
export function showOrderActionError(failure: unknown) {
  const { title, message } = Object(failure) as Partial<OrderActionError>;
  if (title || message) navigate(EModalConstants.MY_SHOPPING_ACTIONS_ERROR_MODAL, { title, message });
  else DialogUtils.showGeneralConnectionErrorModal(failure);
}
