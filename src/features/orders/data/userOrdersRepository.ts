import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { TaskTolGetMyShoppingOrderDetail, TaskTolGetMyShoppingOrders } from "../api/orderCalls";
import type { OrderDetailEntity, OrderEntityPage } from "../model/OrderEntity";
import { orderDetailResponseMapper, ordersResponseMapper } from "../model/orderMappers";

export const APP_PAGINATION_INITIAL_PAGE = 0;
export const APP_PAGINATION_DEFAULT_LIMIT = 10;

/** Replaces the store's reason by a general one: for reading orders the reason makes no difference. */
function withGeneralError<Result>(answer: Promise<Result>): Promise<Result> {
  return answer.catch(() => Promise.reject(EServiceErrorCodes.GENERIC_ERROR));
}

export const userOrdersDatasource = {
  getOrders: ({ page = APP_PAGINATION_INITIAL_PAGE }: { page?: number } = {}): Promise<OrderEntityPage> =>
    withGeneralError(
      new TaskTolGetMyShoppingOrders()
        .makeCallWithTokenControl({ offset: page * APP_PAGINATION_DEFAULT_LIMIT, limit: APP_PAGINATION_DEFAULT_LIMIT })
        .then(ordersResponseMapper),
    ),

  /** The next orders to be delivered. */
  getLastEditableOrders: (): Promise<OrderEntityPage> =>
    withGeneralError(
      new TaskTolGetMyShoppingOrders()
        .makeCallWithTokenControl({ offset: 0, limit: 5, dateFromDelivery: new Date().toISOString() })
        .then(ordersResponseMapper),
    ),

  getOrderById: (orderId: Id): Promise<OrderDetailEntity> =>
    withGeneralError(
      new TaskTolGetMyShoppingOrderDetail().makeCallWithTokenControl(orderId).then(orderDetailResponseMapper),
    ),
};

const datasources = { userOrdersDatasource };

/** The member's placed orders. */
export const userOrdersRepository = {
  getOrders: (query?: { page?: number }, sources = datasources) => sources.userOrdersDatasource.getOrders(query),
  getLastEditableOrders: (sources = datasources) => sources.userOrdersDatasource.getLastEditableOrders(),
  getOrderById: (orderId: Id, sources = datasources) => sources.userOrdersDatasource.getOrderById(orderId),
};
