import { dayjs } from "#/core/model/dayjs";
import { AppStore } from "#/core/state/AppStore";
import { bookingRepository } from "../data/bookingRepository";
import type { DeliverySchedulesParams } from "../model/DeliverySchedulesParams";

const DAYS_AHEAD = 7;

/** Gives the deliveries of the next days at the member's address, or what is asked for in its place. */
export function asUserGetDeliverySchedules(
  params: DeliverySchedulesParams = {},
  { deliverySchedulesRepository } = { deliverySchedulesRepository: bookingRepository },
) {
  const { selectedAddress } = AppStore.getState().TolUserDataReducer;
  return deliverySchedulesRepository.getDeliverySchedules({
    ...params,
    shippingZoneId: params.shippingZoneId ?? selectedAddress?.shippingAreas?.[0]?.shippingZoneId,
    dateFrom: params.dateFrom ?? dayjs(),
    // The store's days are UTC days.
    dateTo: params.dateTo ?? dayjs.utc().endOf("day").add(DAYS_AHEAD, "day"),
  });
}
