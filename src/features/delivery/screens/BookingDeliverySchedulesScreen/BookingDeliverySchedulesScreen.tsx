import { useState } from "react";
import { StyleSheet, Text } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { BookingStatusWarning } from "../../components/BookingStatusWarning";
import { DeliveryScheduleSelectorForm } from "../../components/DeliveryScheduleSelectorForm";
import { useIsReadyForRenovation } from "../../hooks/useBooking";
import { useDeliveryScheduleSelectorFormController } from "../../hooks/useSchedule";
import type { DeliveryScheduleSlot } from "../../model/DeliverySchedule";
import { asUserBookingSomeScheduleHour } from "../../use-cases/deliverySlots";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    BookingDeliverySchedulesScreen: undefined;
  }
}

/** Books a delivery slot ahead of the checkout, for an hour. */
export function BookingDeliverySchedulesScreen({ navigation }: ScreenProps<"BookingDeliverySchedulesScreen">) {
  const controller = useDeliveryScheduleSelectorFormController({ bookingEnabled: true });
  const isReadyForRenovation = useIsReadyForRenovation();
  const [isBooking, setIsBooking] = useState(false);

  async function book(slot: DeliveryScheduleSlot, day: string) {
    setIsBooking(true);
    try {
      await asUserBookingSomeScheduleHour(slot.id);
      if (navigation.isFocused()) navigation.goBack();
      navigate(EModalConstants.BOOKING_SUCCESS_MODAL, { slot, day: dayjs(day) });
    } catch (failure) {
      DialogUtils.showGeneralConnectionErrorModal(failure);
    }
    setIsBooking(false);
  }

  return (
    <Screen
      toolbar={<OBToolbar title={TR(I18nConstants.TR_RESERVA_TU_FRANJA)} imgLeftSource={AppImages.IC_CLOSE} />}
      isLoading={controller.isLoading}
      isBusy={isBooking}
    >
      <DeliveryScheduleSelectorForm
        controller={controller}
        notice={
          controller.booking ? (
            <BookingStatusWarning
              title={TR(I18nConstants.TR_ACTUALMENTE_TIENES_UNA_FRANJA_RESERVADA_SI_RESERVAS)}
              onPressTime={() => navigate(EModalConstants.BOOKING_TIMER_INFO_EXPLANATION_MODAL)}
            />
          ) : (
            <Text style={styles.text}>{TR(I18nConstants.TR_ELIGE_EL_DIA_Y_LA_FRANJA_PARA_RESERVAR)}</Text>
          )
        }
        onPressSlot={book}
        disablePressBooking
        isReadyForRenovation={isReadyForRenovation}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  text: { ...textStyles.body, color: AppColors.TEXT_565466 },
});
