import { dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import { TaskTOLDeleteBooking, TaskTOLGetBooking, TaskTOLGetTimezone, TaskTOLPutBooking } from "../api/bookingCalls";
import type { BookingAnswer, BookingEntity } from "../model/Booking";
import type { DeliverySchedulesWindow } from "../model/DeliverySchedule";

const toBooking = ({ idSlot, bookingDate, bookingTimes, slot }: BookingAnswer): BookingEntity => ({
  idSlot,
  endBookingDate: dayjs(bookingDate),
  bookingTimes,
  slot: { day: dayjs(slot.day), startHour: slot.startHour, endHour: slot.endHour },
});

/** The online store's delivery slots. */
export const deliverySchedulesDatasource = {
  getDeliverySchedules: ({ dateFrom, dateTo, bookingEnabled, shippingZoneId, zoneId }: DeliverySchedulesWindow) =>
    new TaskTOLGetTimezone().makeCallWithTokenControl({
      shippingZoneId,
      zoneId,
      request: {
        dateFrom: dateFrom.toISOString(),
        dateTo: dateTo.toISOString(),
        showBankHoliday: false,
        bookingEnabled,
      },
    }),

  makeBooking: async (slotId: string) => toBooking(await new TaskTOLPutBooking().makeCallWithTokenControl({ slotId })),

  async getActualBooking() {
    const answer = await new TaskTOLGetBooking().makeCallWithTokenControl();
    return answer ? toBooking(answer) : undefined;
  },

  async deleteBooking(slotId: Id) {
    await new TaskTOLDeleteBooking().makeCallWithTokenControl({ slotId });
  },
};

/** Delivery slots, and the one that the member has booked ahead. */
export const bookingRepository = deliverySchedulesDatasource;
