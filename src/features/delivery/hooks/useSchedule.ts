import { useState } from "react";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import type { DeliveryScheduleDay, DeliverySchedulesParams } from "../model/DeliverySchedule";
import { asUserGetBookingInfo, asUserGetDeliverySchedules } from "../use-cases/deliverySlots";
import { useBookingData } from "./useBooking";
import { useTolUserData } from "./useDeliveryAddress";

/** Slots that can be booked ahead, or could be if they were free. */
const BOOKABLE = ["BOOKING", "FULL"];

const onlyBookable = (schedule: DeliveryScheduleDay[]) =>
  schedule
    .map((day) => ({ ...day, slots: day.slots.filter(({ status }) => BOOKABLE.includes(status)) }))
    .filter(({ slots }) => slots.length > 0);

const NO_DAYS: DeliveryScheduleDay[] = [];

/**
 * The days and slots of a delivery schedule, loaded again for each delivery zone, and the day to show: the one picked,
 * else that of `preferred`, else that of the slot held.
 */
export function useDeliveryScheduleSelectorFormController(
  params: DeliverySchedulesParams,
  preferred?: { day: Parameters<typeof dayjs>[0] },
) {
  const { selectedZoneId } = useTolUserData();
  const booking = useBookingData();
  const { dateFrom, dateTo, shippingZoneId, zoneId, bookingEnabled } = params;
  const key = [dateFrom, dateTo, shippingZoneId, zoneId, selectedZoneId].map(String).join();

  async function load() {
    // Loads the present booking, also after a restart: whoever books another slot is warned first that they lose it.
    if (bookingEnabled) asUserGetBookingInfo().catch(() => {});
    const schedule = await asUserGetDeliverySchedules(params);
    return bookingEnabled ? onlyBookable(schedule) : schedule;
  }
  const { answer, isLoading, isRefreshing, reload } = useLoad(load, key, () =>
    DialogUtils.showDialog(TR(I18nConstants.TR_NO_SE_HAN_PODIDO_RECUPERAR_LOS_HORARIOS)),
  );
  const schedule = answer ?? NO_DAYS;

  /** The picked day holds for its zone, even if a booking is made or expires meanwhile. */
  const [picked, setPicked] = useState<{ day: string; key: string }>();
  const wanted = picked?.key === key ? picked.day : (preferred?.day ?? booking?.slot.day);
  const selectedDay = wanted
    ? Math.max(
        0,
        schedule.findIndex(({ day }) => dayjs(day).isSame(wanted, "day")),
      )
    : 0;

  return {
    schedule,
    selectedDay,
    selectDay: (index: number) => setPicked({ day: schedule[index].day, key }),
    isLoading,
    isRefreshing,
    reload,
    booking,
  };
}

export type DeliverySchedule = ReturnType<typeof useDeliveryScheduleSelectorFormController>;
