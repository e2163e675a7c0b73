import { useEffect, useState } from "react";
import { StyleSheet, Text } from "react-native";
import type { Dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { whileLoading } from "#/core/state/whileLoading";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { ModalHeader } from "#/ui/modals/ModalHeader";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { useBookingData } from "../hooks/useBooking";
import type { DeliveryScheduleSlot } from "../model/DeliverySchedule";
import { asUserBookingSomeScheduleHour } from "../use-cases/deliverySlots";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    BookingSuccessModal: { slot: DeliveryScheduleSlot; day: Dayjs };
    BookingTimeOutModal: undefined;
    BookingTimerInfoExplanationModal: undefined;
  }
}

/** Says which slot is booked now. */
export function BookingSuccessModal({ route: { params } }: ScreenProps<"BookingSuccessModal">) {
  return (
    <OBModalWrapper cancelable>
      <ModalHeader
        image={AppImages.IC_INFO_CIRCLE}
        imageStyle={styles.image}
        title={TR(I18nConstants.TR_RESERVA_DE_FRANJA)}
        body={TR(I18nConstants.TR_SE_HA_RESERVADO_LA_FRANJA_DE_ENTREGA_DEL)}
      />
      <Text style={styles.slot}>
        {StringUtils.capitalizeFirstLetter(params.day.utc().format("dddd DD MMM"))}{" "}
        {params.slot.hour.replaceAll(" ", "\u00a0")}
      </Text>
      <OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={goBack} />
    </OBModalWrapper>
  );
}

/** Offers to renew the booking in its last minutes. Closes itself when there is none to renew. */
export function BookingTimeOutModal({ navigation }: ScreenProps<"BookingTimeOutModal">) {
  const booking = useBookingData();
  const [isRenewing, setIsRenewing] = useState(false);

  useEffect(() => {
    if (!booking) navigate(EScreenConstants.MAIN_STACK);
  }, [booking]);

  async function renew() {
    if (!booking) return;
    setIsRenewing(true);
    try {
      await whileLoading(() => asUserBookingSomeScheduleHour(String(booking.idSlot)), false);
      // The booking may have run out meanwhile, and this modal with it.
      if (navigation.isFocused()) navigation.goBack();
    } catch {
      // The booking is as before, and the question stays open.
    }
    setIsRenewing(false);
  }

  return (
    <OBModalWrapper cancelable>
      <ModalHeader
        image={AppImages.IC_INFO_CIRCLE}
        imageStyle={styles.image}
        title={TR(I18nConstants.TR_TIEMPO_DE_ESPERA_AGOTANDOSE)}
        body={TR(I18nConstants.TR_EL_TIEMPO_DE_TU_RESERVA_SE_ESTA_AGOTANDO_SI_LO_DESEAS)}
      />
      <OBButton text={TR(I18nConstants.TR_ACEPTAR)} isLoading={isRenewing} onPress={renew} />
    </OBModalWrapper>
  );
}

/** Explains the time left. Only its button closes it. */
export const BookingTimerInfoExplanationModal = () => (
  <OBModalWrapper cancelable={false} hideBackButton>
    <ModalHeader
      image={AppImages.IC_INFO_CIRCLE}
      imageStyle={styles.tint}
      title={TR(I18nConstants.TR_TU_RESERVA_CADUCARA_EN_ESTE_PERIODO)}
      body={TR(I18nConstants.TR_TE_AVISAREMOS_CUANDO_ESTE_CERCA_DE_FINALIZAR)}
    />
    <OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={goBack} />
  </OBModalWrapper>
);

const styles = StyleSheet.create({
  tint: { tintColor: AppColors.ORANGE_F8951D },
  image: { height: 56, tintColor: AppColors.ORANGE_F8951D },
  slot: {
    ...textStyles.body,
    fontFamily: AppFonts.Nunito_Bold,
    textAlign: "center",
    marginTop: -20,
    marginBottom: 30,
  },
});
