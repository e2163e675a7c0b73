import { StyleSheet, Text } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { BookingStatusWarning } from "../../components/BookingStatusWarning";
import { DeliveryScheduleSelectorForm } from "../../components/DeliveryScheduleSelectorForm";
import { useBookingDeliverySchedulesController } from "./useBookingDeliverySchedulesController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    BookingDeliverySchedulesScreen: undefined;
  }
}

/** Books a delivery slot ahead of the checkout, for an hour. */
export function BookingDeliverySchedulesScreen({ navigation }: ScreenProps<"BookingDeliverySchedulesScreen">) {
  const { controller, isReadyForRenovation, isBooking, onPressSlot } =
    useBookingDeliverySchedulesController(navigation);
  return (
    <Screen
      toolbar={<OBToolbar title={TR(I18nConstants.TR_RESERVA_TU_FRANJA)} imgLeftSource={AppImages.IC_CLOSE} />}
      isLoading={controller.isLoading}
      isBusy={isBooking}
    >
      <DeliveryScheduleSelectorForm
        controller={controller}
        notice={<BookingDeliverySchedulesWarningSection hasBooking={!!controller.booking} />}
        onPressSlot={onPressSlot}
        disablePressBooking
        isReadyForRenovation={isReadyForRenovation}
      />
    </Screen>
  );
}

/** Warns whoever has a slot that another one replaces it, and tells the others how booking works. */
const BookingDeliverySchedulesWarningSection = ({ hasBooking }: { hasBooking: boolean }) =>
  hasBooking ? (
    <BookingStatusWarning
      title={TR(I18nConstants.TR_ACTUALMENTE_TIENES_UNA_FRANJA_RESERVADA_SI_RESERVAS)}
      onPressTime={() => navigate(EModalConstants.BOOKING_TIMER_INFO_EXPLANATION_MODAL)}
    />
  ) : (
    <Text style={styles.text}>{TR(I18nConstants.TR_ELIGE_EL_DIA_Y_LA_FRANJA_PARA_RESERVAR)}</Text>
  );

const styles = StyleSheet.create({
  text: { ...textStyles.body, color: AppColors.TEXT_565466 },
});
