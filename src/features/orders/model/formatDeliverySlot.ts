import { dayjs } from "#/core/model/dayjs";
import type { OrderDelivery } from "./MyShoppingOrder";

/** When an order comes: "18 jun 18:00 - 20:00", the hours on one line. */
export const formatDeliverySlot = (delivery: OrderDelivery, day = dayjs(delivery.date)) =>
  `${day.format("DD MMM")} ${delivery.initialRangeHour}\u00a0-\u00a0${delivery.endRangeHour}`;
