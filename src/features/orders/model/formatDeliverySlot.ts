import { dayjs } from "#/core/model/dayjs";
import type { OrderDelivery } from "./MyShoppingOrder";

/** When an order comes: "18 jun 18:00 - 20:00". The hours stay on one line, which a hyphen alone would allow to break. */
export const formatDeliverySlot = (delivery: OrderDelivery, day = dayjs(delivery.date)) =>
  `${day.format("DD MMM")} ${delivery.initialRangeHour}\u00a0-\u2060\u00a0${delivery.endRangeHour}`;
