import type { MyShoppingOrder } from "./MyShoppingOrder";

/** The orders of a month, "0" for January. A month without orders has no rows. */
export interface OrdersOfMonth {
  mountCode: string;
  data: { data: MyShoppingOrder }[];
}

/** A section of the orders list. */
export interface OrdersOfYear {
  title: string;
  data: OrdersOfMonth[];
}
