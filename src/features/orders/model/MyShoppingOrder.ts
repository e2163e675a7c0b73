import type { Id } from "#/core/model/Id";

/** Everything but the street may be empty. */
export interface OrderDeliveryAddress {
  streetType: string;
  street: string;
  streetAnnex?: string;
  number?: string;
  stair?: string;
  floor?: string;
  letter?: string;
  zipCode?: string;
  city?: string;
  region?: string;
}

export interface OrderDelivery {
  date: string;
  deliveryMethod: string;
  /** Hours are written "HH:mm". */
  initialRangeHour: string;
  endRangeHour: string;
  address?: OrderDeliveryAddress;
}

/** A placed order as the online store lists it. */
export interface MyShoppingOrder {
  order: {
    orderId: Id;
    /** Set when this order adds products to an earlier one. */
    parentOrderId?: Id;
    /** Set when another order adds products to this one. */
    additionalOrderId?: Id;
    date: string;
    /** In euros. */
    amount: number;
    shippingZoneId: Id;
    zoneId: Id;
    orderStateId: string;
    editEnabled?: boolean;
  };
  delivery: OrderDelivery;
  deliveries?: unknown[];
}

/** Placed orders as the online store answers, the newest first. */
export interface MyShoppingOrdersPage {
  orders?: MyShoppingOrder[];
  hasMore: boolean;
  totalCount: number;
}

/** What is to know before the delivery of an order is moved. */
export interface TimeslotModifyInfo {
  delivery: Pick<OrderDelivery, "date">;
  orderDate: string;
  /** How many days after the order day the delivery can lie. */
  maxDeliveryDays: number;
  shippingZoneId: Id;
  zoneId: Id;
}
