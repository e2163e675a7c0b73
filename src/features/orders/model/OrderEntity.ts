import type { Dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import type { MyShoppingOrder, OrderDeliveryAddress } from "./MyShoppingOrder";
import type { MyShoppingOrderDetail } from "./MyShoppingOrderDetail";

export enum EOrderStateEntity {
  ACCEPT = "ACCEPTED",
  OUTSTANDING = "OUTSTANDING",
  PAYMENT_DECLINED = "PAYMENT_DECLINED",
  CANCELED = "CANCELED",
  OTRO = "",
}

export enum EDeliveryMethodEntity {
  D = "D",
  OTRO = "",
}

interface OrderEntityDelivery {
  date: Dayjs;
  deliveryMethod: EDeliveryMethodEntity;
  /** Hours are written "HH:mm". */
  initialRangeHour: string;
  endRangeHour: string;
  address: OrderDeliveryAddress;
}

/** A placed order. */
export interface OrderEntity {
  order: {
    id: Id;
    parentId?: Id;
    date: Dayjs;
    amount: number;
    shippingZoneId: Id;
    zoneId: Id;
    state: EOrderStateEntity;
    userCanAddProductsInThisOrder: boolean;
  };
  delivery: OrderEntityDelivery;
  /** The order as the online store lists it, which screens take. */
  _originalOrderTemp: MyShoppingOrder;
}

export interface OrderEntityPage {
  hasMore: boolean;
  totalItems: number;
  data: OrderEntity[];
}

/** A placed order with its products. */
export interface OrderDetailEntity {
  order: Omit<OrderEntity["order"], "amount" | "userCanAddProductsInThisOrder"> & {
    errorReason?: { description: string };
  };
  delivery: OrderEntityDelivery;
  detail: {
    totalProducts: number;
    productCategories: {
      order: number;
      id: Id;
      name: string;
      products: { remarks: string; quantity: number; product: { id: number } }[];
    }[];
  };
  /** The order as the online store answers, which screens take. */
  _orderDetailResponseTemp: MyShoppingOrderDetail;
}
