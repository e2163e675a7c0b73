import type { Id } from "#/core/model/Id";
import { get, post, remove } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { AppStore } from "#/core/state/AppStore";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";
import { MyOnlineShoppingsSliceActions } from "../model/MyOnlineShoppingsReducer";
import type { MyShoppingOrder, MyShoppingOrdersPage, TimeslotModifyInfo } from "../model/MyShoppingOrder";
import type { MyShoppingOrderDetail } from "../model/MyShoppingOrderDetail";
import { transformData } from "../model/transformData";

export enum TaskTolGetMyShoppingOrdersOrderStatusType {
  ACCEPTED = "10",
  OUTSTANDING = "20",
  CANCELLED = "30",
  PAYMENT_DECLINED = "40",
}

type OrdersQuery = {
  offset?: number;
  /** The online store has a page size of its own. */
  limit?: number;
  /** Leaves out earlier deliveries; ISO 8601. */
  dateFromDelivery?: string;
  orderStatus?: TaskTolGetMyShoppingOrdersOrderStatusType;
};

/** Throws for an answer that is no page: it must not look as if there were no orders. */
function parsePage(page: MyShoppingOrdersPage) {
  if (typeof page?.hasMore !== "boolean") throw new Error("The answer is no page of orders");
  return page;
}

export const TaskTolGetMyShoppingOrders = storeCall((query: OrdersQuery) =>
  get(
    ApiUrls.URL_TOL_MY_SHOPPING_ORDERS(),
    { orderStatus: TaskTolGetMyShoppingOrdersOrderStatusType.ACCEPTED, ...query },
    parsePage,
  ),
);

/** Updates the delivery in the list of orders by the order's own details: it may have been moved on another device. */
function showDelivery(detail: MyShoppingOrderDetail) {
  if (!detail?.productDetail) throw new Error("The answer is no order");
  const { orders: held, hasMore } = AppStore.getState().MyOnlineShoppingsReducer;
  const isSame = ({ order }: MyShoppingOrder) => order.orderId === detail.order.orderId;
  if (held.some(isSame)) {
    const orders = held.map((one) => (isSame(one) ? { ...one, delivery: detail.delivery } : one));
    AppStore.dispatch(
      MyOnlineShoppingsSliceActions.onSetOrders({ orders, hasMore, transformedData: transformData(orders) }),
    );
  }
  return detail;
}

export const TaskTolGetMyShoppingOrderDetail = storeCall((orderId: Id) =>
  get(fillAddress(ApiUrls.URL_TOL_MY_SHOPPING_ORDER_DETAIL(), orderId), undefined, showDelivery),
);

const timeslotUrl = (orderId: Id) => fillAddress(ApiUrls.URL_TOL_TIMESLOT_MODIFY(), orderId);

export const TaskGetTimeslotModify = storeCall((orderId: Id) => get<TimeslotModifyInfo>(timeslotUrl(orderId)));

/** Moves the delivery of an order to the slot `rangeId`. */
export const TaskPostTimeslotModify = storeCall(({ orderId, rangeId }: { orderId: Id; rangeId: string }) =>
  post(timeslotUrl(orderId), { rangeId }),
);

/** Fails when the order takes no more products. */
export const TaskTolGetCanAddItemsInMyShoppingOrder = storeCall((orderId: Id) =>
  get(ApiUrls.URL_TOL_MY_SHOPPING_ORDER_CHECK_ADD(orderId)),
);

/** Fails when the order cannot be cancelled any more. */
export const TaskTolGetCanCancelMyShoppingOrder = storeCall((orderId: Id) =>
  get(ApiUrls.URL_TOL_MY_SHOPPING_ORDER_CHECK_CANCEL(orderId)),
);

export const TaskTolGetMyShoppingOrderCancel = storeCall((orderId: Id) =>
  remove(ApiUrls.URL_TOL_MY_SHOPPING_ORDER_CANCEL(orderId)),
);
