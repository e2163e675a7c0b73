import { useState } from "react";
import { Image, ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigateReplace } from "#/core/navigation/navigationRef";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AnimationPlayer } from "#/platform/AnimationPlayer";
import { AppColors } from "#/ui/theme/AppColors";
import { ANI_BELL, AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { navigateToHomeSequence } from "./navigateToHomeSequence";

const SUBJECTS = [
  [AppImages.IC_NOTIFICATION_PERMISSION_1, I18nConstants.TR_LA_DISPONIBILIDAD_CADA_MES_DE_TU_NUEVO_CHEQUE],
  [AppImages.IC_NOTIFICATION_PERMISSION_2, I18nConstants.TR_APERTURA_DE_PERIODO_DE_SELECCION_DE_MIS_FAVORITOS],
  [AppImages.IC_NOTIFICATION_PERMISSION_3, I18nConstants.TR_TICKETS_CUANDO_HAYAS_EFECTUADO_ALGUNA_COMPRA],
] as const;

/** Says what notifications are for before the system asks whether they may come. */
export function RequestNotificationPermissionScreen() {
  const { top, bottom } = useSafeAreaInsets();
  const [isAsking, setIsAsking] = useState(false);

  async function askForPermission() {
    setIsAsking(true);
    await NotificationsUtils.requestPermission().catch(() => {});
    await navigateToHomeSequence().catch(() => navigateReplace(EScreenConstants.HOME_TAB_STACK));
  }

  return (
    <ScrollView
      style={styles.screen}
      contentContainerStyle={[styles.content, { paddingTop: 15 + top, paddingBottom: 20 + bottom }]}
    >
      <AnimationPlayer source={ANI_BELL} style={styles.bell} />
      <Text accessibilityRole="header" maxFontSizeMultiplier={1.8} style={styles.title}>
        {TR(I18nConstants.TR_HABILITA_EL_PERMISO_PARA_RECIBIR_NOTIFICACIONES)}
      </Text>
      <Text style={styles.subtitle}>
        {TR(I18nConstants.TR_PARA_MEJORAR_TY_EXPERIENCIA_EN_NUESTRA_APLICACION_SOLICITAMOS)}
      </Text>
      <View style={styles.space} />
      {SUBJECTS.map(([icon, text]) => (
        <View key={text} style={styles.row}>
          <Image source={icon} style={styles.icon} />
          <Text style={styles.rowText}>{TR(text)}</Text>
        </View>
      ))}
      <View style={styles.space} />
      <Text style={styles.footer}>{TR(I18nConstants.TR_PODRAS_CAMBIAR_ESTA_OPCION_EN_CUALQUIR_MOMENTO_DESDE)}</Text>
      <OBButton text={TR(I18nConstants.TR_CONTINUAR)} onPress={askForPermission} isLoading={isAsking} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  content: { flexGrow: 1, paddingHorizontal: 30 },
  bell: { width: 100, height: 100, alignSelf: "center" },
  title: { ...textStyles.pageHeading, textAlign: "center", marginTop: 20 },
  subtitle: { ...textStyles.body, color: AppColors.TEXT_565466, textAlign: "center", marginTop: 15 },
  space: { flexGrow: 1, minHeight: 30 },
  row: { flexDirection: "row", alignItems: "center", gap: 15, marginVertical: 10 },
  icon: { width: 50, height: 50, resizeMode: "contain" },
  rowText: { ...textStyles.rowLabel, flex: 1 },
  footer: { ...textStyles.small, textAlign: "center", marginBottom: 20 },
});
