import { dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";
import { TaskTOLDeleteBooking } from "../api/TaskTOLDeleteBooking";
import { TaskTOLGetBooking } from "../api/TaskTOLGetBooking";
import { TaskTOLGetTimezone } from "../api/TaskTOLGetTimezone";
import { TaskTOLPutBooking } from "../api/TaskTOLPutBooking";
import type { BookingAnswer } from "../model/BookingAnswer";
import type { BookingEntity } from "../model/BookingEntity";
import type { DeliverySchedulesWindow } from "../model/DeliverySchedulesParams";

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
