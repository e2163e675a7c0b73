import { StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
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
import type { DeliverySchedulesParams, DeliveryTimeSlot } from "../../model/DeliverySchedule";
import { useDeliverySchedulesScreenController } from "./useDeliverySchedulesScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    DeliverySchedulesScreen: Omit<DeliverySchedulesParams, "bookingEnabled"> & {
      /** The slots can be seen but not chosen. */
      onlyShowSchedules?: boolean;
      /** The slot chosen already. */
      deliveryScheduleSlotSelected?: DeliveryTimeSlot;
      /** Gets the chosen slot, which is then not set for the next order. Has to close the screen itself. */
      onPressItem?: (slot: DeliveryTimeSlot) => void;
    };
  }
}

/** Shows when the store delivers, and chooses the slot of an order. */
export function DeliverySchedulesScreen({ route: { params } }: ScreenProps<"DeliverySchedulesScreen">) {
  const { controller, onlyShowSchedules, onPressSlot } = useDeliverySchedulesScreenController(params);
  return (
    <Screen toolbar={<OBToolbar title={TR(I18nConstants.TR_ENTREGA)} />}>
      {!params.shippingZoneId && <DeliveryScheduleAddressButton />}
      <DeliveryScheduleSelectorForm
        controller={controller}
        onlyShowSchedules={onlyShowSchedules}
        idSlotSelected={params.deliveryScheduleSlotSelected?.idSlot}
        onPressSlot={onPressSlot}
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
        <Text style={styles.label}>{TR(I18nConstants.TR_DIRECCION_DE_ENTREGA)}</Text>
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
  label: { ...textStyles.rowLabel, flexShrink: 1 },
});
