import { StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { servicePhone } from "#/i18n/servicePhone";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { customerServicePage, tryToDialPhone, tryToOpenLink } from "#/ui/format/links";
import { Screen } from "#/ui/layout/Screen";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { OBHelpItem } from "../../components/OBHelpItem";

const { ATENCION_CLIENTE } = AnalyticsEvents;

const SOCIAL_NETWORKS = [
  { name: "Facebook", icon: AppImages.IC_FACEBOOK_LOGO, address: BuildConfig.FACEBOOK_URL },
  {
    name: "Twitter",
    icon: AppImages.IC_TWITTER_LOGO,
    address: BuildConfig.TWITTER_URL,
    tint: { tintColor: AppColors.ORANGE_EE7128 },
  },
  { name: "Instagram", icon: AppImages.IC_INSTAGRAM_LOGO, address: BuildConfig.INSTAGRAM_URL },
];

function openContactForm() {
  ATENCION_CLIENTE.FORMULARIO.eventTrack();
  tryToOpenLink(customerServicePage());
}

function callService() {
  ATENCION_CLIENTE.LLAMADA.eventTrack();
  tryToDialPhone(servicePhone(" "));
}

function openChat() {
  ATENCION_CLIENTE.PREGUNTANOS.eventTrack();
  navigate(EScreenConstants.ZENDESK_CHAT_RUVIZI_SCREEN);
}

/** The ways to reach the chain's customer service. */
export function CustomerSupportScreen() {
  const { height } = useAppSize();
  return (
    <Screen toolbar={<OBToolbar title={TR(I18nConstants.TR_ATENCION_AL_CLIENTE)} />} scrolls style={styles.content}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {TR(I18nConstants.TR_CONTACTA_CON_NOSOTROS)}
        </Text>
        <Text style={styles.promise}>{TR(I18nConstants.TR_EN_RUVIZI_TE_ESCUCHAMOS)}</Text>
      </View>
      <OBHelpItem
        imgSource={AppImages.IC_AT_YELLOW}
        title={TR(I18nConstants.TR_FORMULARIO_DE_CONTACTO)}
        description={TR(I18nConstants.TR_PARA_DAR_RESPUESTA_A_LAS_CONSULTAS)}
        onPress={openContactForm}
      />
      <OBHelpItem
        imgSource={AppImages.IC_PHONE_YELLOW}
        title={TR(I18nConstants.TR_LLAMANOS_AL_PLACEHOLDER, servicePhone(" "))}
        description={TR(I18nConstants.TR_DE_LUNES_A_VIERNES_DE_A_Y_SABADOS)}
        onPress={callService}
      />
      <OBHelpItem
        imgSource={AppImages.IC_CHAT_LOGO}
        title={TR(I18nConstants.TR_PREGUNTANOS)}
        description={TR(I18nConstants.TR_ESTAMOS_PARA_AYUDARTE_QUE_NECESITAS)}
        onPress={openChat}
      />
      <View style={[styles.networks, { marginTop: height / 10 }]}>
        {SOCIAL_NETWORKS.map(({ name, icon, address, tint }) => (
          <OBTouchableImage
            key={name}
            source={icon}
            accessibilityLabel={name}
            onPress={() => tryToOpenLink(address)}
            style={[styles.network, tint]}
          />
        ))}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 10, paddingHorizontal: 0 },
  head: { paddingHorizontal: 30, marginBottom: 15 },
  title: { ...textStyles.sectionTitle, textAlign: "center" },
  promise: { ...textStyles.body, textAlign: "center", color: AppColors.TEXT_565466, marginTop: 5 },
  networks: { flexDirection: "row", justifyContent: "center", gap: 30 },
  network: { width: 38, height: 38 },
});
