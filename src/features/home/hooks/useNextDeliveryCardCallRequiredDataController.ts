import { useState } from "react";
import { useSelectedAddress } from "#/features/delivery/hooks/useDeliveryAddress";
import { asUserGetBookingInfo } from "#/features/delivery/use-cases/deliverySlots";
import type { OrderEntity } from "#/features/orders/model/OrderEntity";
import { useLatestRequest } from "#/ui/layout/useLoad";
import { asUserGetLastEditableOrder, asUserGetNextDeliverySchedule, type DaySlot } from "../use-cases/nextDelivery";

const none = () => undefined;

type Shown = { lastEditableOrder?: OrderEntity; nextTimeZoneData?: DaySlot; isLoadingNextDeliveryData: boolean };

/**
 * What the next-delivery card shows: an order that still takes products, or else the next free slot. A booked slot
 * replaces both while it lasts; the card reads it from the state.
 */
export function useNextDeliveryCardCallRequiredDataController() {
  const shippingZoneId = useSelectedAddress()?.shippingAreas?.[0]?.shippingZoneId;
  const [shown, setShown] = useState<Shown>({ isLoadingNextDeliveryData: true });
  const latest = useLatestRequest();

  /** Never rejects. Takes orders that are loaded already, and leaves the card as it is meanwhile. */
  async function getRequiredData(orders?: OrderEntity[]) {
    const isLatest = latest.ask();
    // Most members have no booking and no open order, so the slot is requested right away.
    const slot = shippingZoneId ? asUserGetNextDeliverySchedule(shippingZoneId).catch(none) : undefined;
    const booking = await asUserGetBookingInfo().catch(none);
    const lastEditableOrder = booking ? undefined : await asUserGetLastEditableOrder(orders).catch(none);
    const nextTimeZoneData = lastEditableOrder ? undefined : await slot;
    if (isLatest()) setShown({ lastEditableOrder, nextTimeZoneData, isLoadingNextDeliveryData: false });
  }

  /** Loads again, and shows on the card that it does. */
  function reload() {
    setShown((last) => ({ ...last, isLoadingNextDeliveryData: true }));
    getRequiredData();
  }

  return { ...shown, shippingZoneId, getRequiredData, reload };
}
