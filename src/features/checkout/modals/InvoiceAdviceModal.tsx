import { useEffect } from "react";
import { StyleSheet, Text } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { InfoModalTemplate } from "#/ui/modals/InfoModalTemplate";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** `onClose` runs once the modal has closed. */
    InvoiceAdviceModal: { onClose?: () => void } | undefined;
  }
}

/** Tells a member who wants invoices that these exclude personal discounts. */
export function InvoiceAdviceModal({ route: { params } }: ScreenProps<"InvoiceAdviceModal">) {
  const onClose = params?.onClose;
  useEffect(() => onClose, [onClose]);
  return (
    <OBModalWrapper hideBackButton>
      <InfoModalTemplate
        image={AppImages.IC_RUVIZI_LOGO_CIRCLE}
        title={TR(I18nConstants.TR_SOLICITUD_DE_FACTURA)}
        contentComponent={
          <Text style={styles.text}>
            {TR(I18nConstants.TR_HEMOS_DETECTADO_QUE_TIENES_ACTIVADA_LA_SOLICITUD_DE_FACTURA_PARA_TUS_PEDIDOS)}
            <Text style={styles.path}>
              {TR(I18nConstants.TR_HEMOS_DETECTADO_QUE_TIENES_ACTIVADA_LA_SOLICITUD_DE_FACTURA_PARA_TUS_PEDIDOS_END)}
            </Text>
          </Text>
        }
        textButton={TR(I18nConstants.TR_ACEPTAR)}
        onPress={goBack}
      />
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({
  text: { ...textStyles.body, textAlign: "center", color: AppColors.TEXT_4C4B55, marginBottom: 30 },
  path: { fontFamily: AppFonts.Nunito_Extra_Bold },
});
