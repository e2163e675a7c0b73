import { StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openAddress } from "#/platform/links";
import { Screen } from "#/ui/layout/Screen";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TextButton } from "#/ui/widgets/TextButton";
import { ImageWithTitleAndDescriptionBottom } from "./ImageWithTitleAndDescriptionBottom";

const STEPS = [
  {
    image: AppImages.IC_PSD_MOVILE_CARD,
    title: I18nConstants.TR_PSD2_SI_PAGAS_CON_TARGETA_REVISA_TU_MOVIL,
    description: I18nConstants.TR_PSD2_RECIBIRAS_UNA_COTIFICACION_DEL_BANCO_CON_UN_CODIGO_DE_SEGURIDAD,
  },
  {
    image: AppImages.ID_PSD_BANK_MOVILE,
    title: I18nConstants.TR_PSD2_AUTORIZA_EL_PAGO,
    description: I18nConstants.TR_PSD2_SIGUIENDO_LAS_INSTRUCCIONES_DESDE_LA_APP_DE_TU_BANCO,
  },
  {
    image: AppImages.IC_PSD_MOVILE_APP,
    title: I18nConstants.TR_PSD2_VUELVE_A_LA_APP_DEVIVOZ,
    description:
      I18nConstants.TR_PSD2_TRAS_AUTORIZAR_PAGO_TIENES_QUE_VOLVER_A_LA_APP_DEVIVOZ_PARA_QUE_SE_COMPLETE_LA_COMPRA,
  },
];

/** How a bank lets the member authorise a payment by card. */
export function PSD2InfoScreen() {
  const address = TR(I18nConstants.TR_PSD2_URL);
  return (
    <Screen
      toolbar={
        <OBToolbar
          title={TR(I18nConstants.TR_MAS_INFORMACION)}
          imgLeftSource={AppImages.IC_CLOSE}
          imgLeftStyle={styles.cross}
        />
      }
      scrolls
      style={styles.content}
    >
      <Text style={styles.text}>{TR(I18nConstants.TR_PSD2_PARA_GARANTIZAR_LA_SEGURIDAD)}</Text>
      {STEPS.map(({ image, title, description }) => (
        <ImageWithTitleAndDescriptionBottom
          key={title}
          image={image}
          imageStyle={styles.image}
          title={TR(title)}
          description={TR(description)}
        />
      ))}
      <Text style={styles.text}>
        {TR(I18nConstants.TR_PSD2_RECUERDA_QUE_SIEMPRE_PUEDES_COMPROBAR_QUE_TU_PEDIDO_SE_HA_PROCESADO)}
        <Text style={styles.bold}>{TR(I18nConstants.TR_PSD2_DEL_MAIL_DE_CONFIRMACION_DE_COMPRA)}</Text>
        {TR(I18nConstants.TR_PSD2_O_DESDE_EL_APARTADO)}
        <Text style={styles.bold}>{TR(I18nConstants.TR_PSD2_MIS_COMPRAS)}</Text>
        {TR(I18nConstants.TR_PSD2_DENTRO_DEL_PERFIL_CLIENTE)}
      </Text>
      <View>
        <Text style={styles.more}>{TR(I18nConstants.TR_PSD2_MAS_INFORMACION)}</Text>
        <TextButton underline onPress={() => void openAddress(address).catch(() => {})} textStyle={styles.link}>
          {address}
        </TextButton>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  cross: { width: 20, height: 20 },
  content: { paddingTop: 10, gap: 30 },
  text: textStyles.body,
  bold: { fontFamily: AppFonts.Nunito_Bold },
  image: { width: "100%", height: 140 },
  more: { ...textStyles.body, textAlign: "center", marginBottom: 5 },
  link: { ...textStyles.smallTextButton, textAlign: "center" },
});
