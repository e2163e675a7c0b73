import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TextButton } from "#/ui/widgets/TextButton";
import { DeliveryScheduleSelectorForm } from "../../components/DeliveryScheduleSelectorForm";
import { useTolUserData } from "../../hooks/useDeliveryAddress";
import { useDeliveryScheduleSelectorFormController } from "../../hooks/useSchedule";
import type { DeliveryScheduleSlot, DeliverySchedulesParams, DeliveryTimeSlot } from "../../model/DeliverySchedule";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    DeliverySchedulesScreen: Omit<DeliverySchedulesParams, "bookingEnabled"> & {
      /** The slots can be seen and not chosen. */
      onlyShowSchedules?: boolean;
      /** The slot chosen already. */
      deliveryScheduleSlotSelected?: DeliveryTimeSlot;
      /** Takes the slot in place of the next order, and closes the screen. */
      onPressItem?: (slot: DeliveryTimeSlot) => void;
    };
  }
}

/** Shows when the store delivers, and chooses the slot of an order. */
export function DeliverySchedulesScreen({ route: { params } }: ScreenProps<"DeliverySchedulesScreen">) {
  const { dateFrom, dateTo, shippingZoneId, zoneId, deliveryScheduleSlotSelected, onPressItem } = params;
  const [onlyShowSchedules] = useState(params.onlyShowSchedules ?? false);
  const controller = useDeliveryScheduleSelectorFormController(
    { dateFrom, dateTo, shippingZoneId, zoneId },
    deliveryScheduleSlotSelected,
  );

  function press({ id, hour }: DeliveryScheduleSlot, day: string) {
    const [startHour, endHour] = hour.split(" - ");
    const timeSlot = { idSlot: id, day: dayjs(day), startHour, endHour };
    if (onPressItem) return onPressItem(timeSlot);
    AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeDeliverySchedule({ timeSlot }));
    navigate(EScreenConstants.BUY_SUMMARY_SCREEN);
    AnalyticsEvents.HORARIO_DE_ENTREGA.SELECCIONAR_SLOT_DE_ENTREGA.eventTrack();
    AnalyticsUtils.logAddShippingInfo();
  }

  return (
    <Screen toolbar={<OBToolbar title={TR(I18nConstants.TR_ENTREGA)} />}>
      {!shippingZoneId && <DeliveryScheduleAddressButton />}
      <DeliveryScheduleSelectorForm
        controller={controller}
        onlyShowSchedules={onlyShowSchedules}
        idSlotSelected={deliveryScheduleSlotSelected?.idSlot}
        onPressSlot={press}
      />
    </Screen>
  );
}

/** Where the order goes, and the way to another address. */
function DeliveryScheduleAddressButton() {
  const { selectedAddress } = useTolUserData();
  return (
    <View style={styles.band}>
      <View style={styles.row}>
        <Text style={textStyles.rowLabel}>{TR(I18nConstants.TR_DIRECCION_DE_ENTREGA)}</Text>
        <TextButton
          onPress={() => navigate(EScreenConstants.MY_DIRECTIONS_LIST_SCREEN)}
          accessibilityLabel={`${TR(I18nConstants.TR_EDITAR)}, ${TR(I18nConstants.TR_DIRECCION_DE_ENTREGA)}`}
          textStyle={textStyles.smallTextButton}
        >
          {TR(I18nConstants.TR_EDITAR)}
        </TextButton>
      </View>
      <Text style={textStyles.small}>
        {selectedAddress
          ? CommonUtils.formatCompleteAddress(selectedAddress, true)
          : TR(I18nConstants.TR_ANYADIR_NUEVA_DIRECCION)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingVertical: 12, paddingHorizontal: 15, backgroundColor: AppColors.ORANGE_FFF7EB },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
});
