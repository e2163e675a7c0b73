import { ActivityIndicator, Image, StyleSheet, Text, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { BarcodeCamera } from "#/platform/BarcodeCamera";
import { Screen } from "#/ui/layout/Screen";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { useScannerScreenController } from "./useScannerScreenController";

/** Reads coupons and products by their codes. */
export function ScannerScreen({ navigation }: ScreenProps<"ScannerScreen">) {
  const { loading, isPaused, qrRecognized, onRefused } = useScannerScreenController(navigation);
  const size = Math.min(useAppSize().width * 0.8, 400);
  return (
    <Screen toolbar={<OBToolbar title="" />} scrolls style={styles.body}>
      <Text accessibilityRole="header" style={styles.title}>
        {TR(I18nConstants.TR_ESCANEA_CODIGO_QR)}
      </Text>
      <Text style={styles.explanation}>{TR(I18nConstants.TR_ESCANEA_EL_QR_Y_OBTEN_DESCUENTOS)}</Text>
      <View style={[styles.finder, { width: size, height: size }]}>
        <BarcodeCamera
          isPaused={isPaused}
          onRead={qrRecognized}
          permissionPrompt={{
            title: TR(I18nConstants.TR_NOMBRE_APP),
            message: TR(I18nConstants.TR_SCAN_CAMERA_PERMISSION),
            button: TR(I18nConstants.TR_ACEPTAR),
          }}
          onRefused={onRefused}
          style={styles.camera}
        />
        {loading && (
          <View style={[styles.camera, styles.lookingUp]}>
            <ActivityIndicator size="large" color={AppColors.WHITE_FFF} />
          </View>
        )}
        <Image source={AppImages.IC_CORNER_1} style={[styles.corner, { top: -4, left: -4 }]} />
        <Image source={AppImages.IC_CORNER_2} style={[styles.corner, { top: -4, right: -4 }]} />
        <Image source={AppImages.IC_CORNER_3} style={[styles.corner, { bottom: -4, left: -4 }]} />
        <Image source={AppImages.IC_CORNER_4} style={[styles.corner, { bottom: -4, right: -4 }]} />
      </View>
      <Text style={styles.hint}>{TR(I18nConstants.TR_COLOCA_EL_QR_DENTRO_DEL_AREA)}</Text>
    </Screen>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: "center", paddingTop: 10 },
  title: { ...textStyles.pageHeading, textAlign: "center" },
  explanation: { ...textStyles.body, color: AppColors.TEXT_565466, textAlign: "center", marginTop: 15 },
  finder: { marginTop: "auto", backgroundColor: AppColors.GREY_F2F2F2, borderRadius: 12 },
  camera: { ...StyleSheet.absoluteFill, borderRadius: 12, overflow: "hidden" },
  lookingUp: {
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: AppColors.COLOR_BACKGROUND_APP_DIALOG_MODAL,
  },
  corner: { position: "absolute", width: 40, height: 40, resizeMode: "contain" },
  hint: { ...textStyles.rowLabel, textAlign: "center", marginTop: 20, marginBottom: "auto" },
});
