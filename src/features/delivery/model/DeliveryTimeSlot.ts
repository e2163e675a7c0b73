import type { Dayjs } from "#/core/model/dayjs";

/** The slot chosen for the next order. Hours are written "HH:MM". */
export interface DeliveryTimeSlot {
  idSlot: string;
  day: Dayjs;
  startHour: string;
  endHour: string;
}
