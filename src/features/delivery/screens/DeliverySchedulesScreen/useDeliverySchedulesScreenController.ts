import { useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { RouteParams } from "#/core/navigation/RootParamList";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { useDeliveryScheduleSelectorFormController } from "../../hooks/useSchedule";
import type { DeliveryScheduleSlot } from "../../model/DeliverySchedule";

export function useDeliverySchedulesScreenController(params: RouteParams<"DeliverySchedulesScreen">) {
  const { dateFrom, dateTo, shippingZoneId, zoneId, deliveryScheduleSlotSelected, onPressItem } = params;
  const [onlyShowSchedules] = useState(params.onlyShowSchedules ?? false);
  const controller = useDeliveryScheduleSelectorFormController(
    { dateFrom, dateTo, shippingZoneId, zoneId },
    deliveryScheduleSlotSelected,
  );

  return {
    controller,
    onlyShowSchedules,

    onPressSlot({ id, hour }: DeliveryScheduleSlot, day: string) {
      const [startHour, endHour] = hour.split(" - ");
      const timeSlot = { idSlot: id, day: dayjs(day), startHour, endHour };
      if (onPressItem) return onPressItem(timeSlot);
      AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeDeliverySchedule({ timeSlot }));
      navigate(EScreenConstants.BUY_SUMMARY_SCREEN);
      AnalyticsEvents.HORARIO_DE_ENTREGA.SELECCIONAR_SLOT_DE_ENTREGA.eventTrack();
      AnalyticsUtils.logAddShippingInfo();
    },
  };
}
