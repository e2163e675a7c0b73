import type { Id } from "#/core/model/Id";
import type { DeliverySchedulesWindow } from "../model/DeliverySchedulesParams";
import { deliverySchedulesDatasource } from "./deliverySchedulesDatasource";

const sources = { deliverySchedulesDatasource };

/** Delivery slots, and the one that the member has booked ahead. */
export const bookingRepository = {
  getDeliverySchedules: (params: DeliverySchedulesWindow, { deliverySchedulesDatasource } = sources) =>
    deliverySchedulesDatasource.getDeliverySchedules(params),

  makeBooking: (slotId: string, { deliverySchedulesDatasource } = sources) =>
    deliverySchedulesDatasource.makeBooking(slotId),

  getActualBooking: ({ deliverySchedulesDatasource } = sources) => deliverySchedulesDatasource.getActualBooking(),

  deleteBooking: (slotId: Id, { deliverySchedulesDatasource } = sources) =>
    deliverySchedulesDatasource.deleteBooking(slotId),
};
