import { dayjs } from "#/core/model/dayjs";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { TaskTOLCheckIfPromotionalCodeIsEnabled } from "../api/addressCalls";
import { bookingRepository } from "../data/bookingRepository";
import { updateUserDeliveryAddresses } from "../data/deliveryZone";
import { BookingSliceActions } from "../model/BookingReducer";
import type { DeliverySchedulesParams } from "../model/DeliverySchedule";
import { EPromotionalCodeId } from "../model/TolDeliveryAddress";

const DAYS_AHEAD = 7;

const heldBooking = () => AppStore.getState().BookingReducer.actualBooking;
const zoneOfAddress = () => AppStore.getState().TolUserDataReducer.selectedAddress?.shippingAreas?.[0]?.shippingZoneId;

/** Gives the deliveries of the next days at the member's address, or what is asked for in its place. */
export const asUserGetDeliverySchedules = (
  params: DeliverySchedulesParams = {},
  { deliverySchedulesRepository } = { deliverySchedulesRepository: bookingRepository },
) =>
  deliverySchedulesRepository.getDeliverySchedules({
    ...params,
    shippingZoneId: params.shippingZoneId ?? zoneOfAddress(),
    dateFrom: params.dateFrom ?? dayjs(),
    // The store's days are UTC days.
    dateTo: params.dateTo ?? dayjs.utc().endOf("day").add(DAYS_AHEAD, "day"),
  });

/** Books a delivery slot in place of the one held, or renews that one. */
export async function asUserBookingSomeScheduleHour(slotId: string, repositories = { bookingRepository }) {
  const booking = await repositories.bookingRepository.makeBooking(slotId);
  AppStore.dispatch(BookingSliceActions.setActualBooking({ booking }));
}

/** Gives up the booking held, and returns it. `deleteRemote` is false once an order has used it. */
export async function asUserCancelMyBooking(deleteRemote = true, repositories = { bookingRepository }) {
  const booking = heldBooking();
  if (!booking) return undefined;
  const forget = () => AppStore.dispatch(BookingSliceActions.onResetReducer());
  const forgetAgain = () => {
    // Only if it is still the same booking: the same slot booked again expires later.
    if (heldBooking()?.endBookingDate.isSame(booking.endBookingDate)) forget();
  };
  forget();
  // A slow answer may have put it back into the state meanwhile.
  if (deleteRemote) await repositories.bookingRepository.deleteBooking(booking.idSlot).then(forgetAgain, () => {});
  return booking;
}

/**
 * Loads the member's booking. If the online store knows of none, the one held on the device stays. If a booking was
 * made or given up meanwhile, the answer is out of date. Visitors have none.
 */
export async function asUserGetBookingInfo(repositories = { bookingRepository }) {
  if (!isUserLogged()) return undefined;
  const heldBefore = heldBooking();
  const booking = await repositories.bookingRepository.getActualBooking();
  if (booking && heldBooking() === heldBefore) AppStore.dispatch(BookingSliceActions.setActualBooking({ booking }));
  return booking;
}

/** Whether delivery slots can be booked ahead at the member's address. Never fails. */
export async function asUserCheckIfBookingFunctionalityIsAvailable(): Promise<boolean> {
  try {
    // Opened by a link, the app may not have asked the online store for the address yet.
    if (!zoneOfAddress()) await updateUserDeliveryAddresses();
    const zone = zoneOfAddress();
    if (!zone) return false;
    const flags = await new TaskTOLCheckIfPromotionalCodeIsEnabled(zone).executeAsPromise();
    const booking = flags.find(({ id }) => id === EPromotionalCodeId.BOOKING_ENABLED);
    return booking?.value.toLowerCase() === "true";
  } catch {
    return false;
  }
}
