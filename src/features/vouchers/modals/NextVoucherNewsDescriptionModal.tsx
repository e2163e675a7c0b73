import { useEffect } from "react";
import { Image, StyleSheet } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { InfoModalTemplate } from "#/ui/modals/InfoModalTemplate";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppImages } from "#/ui/theme/AppImages";
import { useIsNextVoucherBlocked, useNextVoucher } from "../hooks/vouchers";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    NextVoucherNewsDescriptionModal: { onClose?: () => void };
  }
}

function openNextVoucher() {
  goBack();
  navigate(EScreenConstants.MY_NEXT_VOUCHER_SCREEN);
}

/** Presents the screen on which members watch their next voucher grow. */
export function NextVoucherNewsDescriptionModal({ route }: ScreenProps<"NextVoucherNewsDescriptionModal">) {
  const { onClose } = route.params;
  useEffect(() => onClose, [onClose]);

  const isBlocked = useIsNextVoucherBlocked();
  const hasFigures = !!useNextVoucher() && !isBlocked;
  return (
    <OBModalWrapper>
      <InfoModalTemplate
        image={AppImages.IC_CHEQUE_PREVIO}
        imageStyle={styles.voucher}
        title={TR(I18nConstants.TR_PROXIMO_CHEQUE)}
        body={TR(I18nConstants.TR_DESCUBRE_LOS_DESCUENTOS_QUE_VAS_ACUMULANDO_EN_TU_CHEQUE)}
        textButton={TR(I18nConstants.TR_VER_MI_CHEQUE)}
        onPress={hasFigures ? openNextVoucher : undefined}
      />
      <Image source={AppImages.IC_MOBILE_BACKGROUND} style={styles.foot} />
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({
  voucher: { width: 100, height: 60, transform: [{ rotate: "-10deg" }] },
  foot: {
    width: "auto",
    height: 230,
    marginHorizontal: -20,
    marginBottom: -20,
    borderBottomLeftRadius: 15,
    borderBottomRightRadius: 15,
    resizeMode: "cover",
  },
});
