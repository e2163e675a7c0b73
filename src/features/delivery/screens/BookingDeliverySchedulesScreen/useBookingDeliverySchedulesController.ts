import { useState } from "react";
import { dayjs } from "#/core/model/dayjs";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useIsReadyForRenovation } from "../../hooks/useBooking";
import { useDeliveryScheduleSelectorFormController } from "../../hooks/useSchedule";
import type { DeliveryScheduleSlot } from "../../model/DeliverySchedule";
import { asUserBookingSomeScheduleHour } from "../../use-cases/deliverySlots";

export function useBookingDeliverySchedulesController(navigation: RouteHandle) {
  const controller = useDeliveryScheduleSelectorFormController({ bookingEnabled: true });
  const isReadyForRenovation = useIsReadyForRenovation();
  const [isBooking, setIsBooking] = useState(false);

  return {
    controller,
    isReadyForRenovation,
    isBooking,

    async onPressSlot(slot: DeliveryScheduleSlot, day: string) {
      setIsBooking(true);
      try {
        await asUserBookingSomeScheduleHour(slot.id);
        if (navigation.isFocused()) navigation.goBack();
        navigate(EModalConstants.BOOKING_SUCCESS_MODAL, { slot, day: dayjs(day) });
      } catch (failure) {
        DialogUtils.showGeneralConnectionErrorModal(failure);
      }
      setIsBooking(false);
    },
  };
}
