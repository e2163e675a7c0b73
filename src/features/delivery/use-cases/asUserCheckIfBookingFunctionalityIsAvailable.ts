import { AppStore } from "#/core/state/AppStore";
import { TaskTOLCheckIfPromotionalCodeIsEnabled } from "../api/TaskTOLCheckIfPromotionalCodeIsEnabled";
import { EPromotionalCodeId } from "../model/EPromotionalCodeId";

/** Whether delivery slots can be booked ahead at the member's address. Never fails. */
export async function asUserCheckIfBookingFunctionalityIsAvailable(): Promise<boolean> {
  const zone = AppStore.getState().TolUserDataReducer.selectedAddress?.shippingAreas?.[0]?.shippingZoneId;
  if (!zone) return false;
  try {
    const flags = await new TaskTOLCheckIfPromotionalCodeIsEnabled(zone).executeAsPromise();
    const booking = flags.find(({ id }) => id === EPromotionalCodeId.BOOKING_ENABLED);
    return booking?.value.toLowerCase() === "true";
  } catch {
    return false;
  }
}
