import { groupBy } from "es-toolkit/array/groupBy";
import { uniqBy } from "es-toolkit/array/uniqBy";
import { dayjs } from "#/core/model/dayjs";
import type { MyShoppingOrder } from "./MyShoppingOrder";
import type { OrdersOfYear } from "./OrdersByYear";

const MONTHS = [11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0];

/**
 * Groups orders by year and month, the newest first. Months without orders are there too, back to the oldest order;
 * years without orders are not. An order that came twice, as it moved on to the next page, shows once.
 */
export function transformData(orders: MyShoppingOrder[]): OrdersOfYear[] {
  const now = dayjs();
  const years = groupBy(
    uniqBy(orders, ({ order }) => order.orderId),
    ({ order }) => dayjs(order.date).year(),
  );
  const [oldestYear] = Object.keys(years);

  return Object.entries(years)
    .reverse()
    .map(([title, ordersOfYear]) => {
      const months = groupBy(ordersOfYear, ({ order }) => dayjs(order.date).month());
      const first = title === oldestYear ? Math.min(...Object.keys(months).map(Number)) : 0;
      const last = Number(title) === now.year() ? now.month() : 11;
      return {
        title,
        data: MONTHS.filter((month) => months[month] || (month >= first && month <= last)).map((month) => ({
          mountCode: String(month),
          data: (months[month] ?? []).map((data) => ({ data })),
        })),
      };
    });
}
