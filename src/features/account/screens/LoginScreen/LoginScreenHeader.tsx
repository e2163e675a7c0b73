import { Image, StyleSheet, Text, useWindowDimensions } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { TapArea } from "#/ui/modals/TapArea";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";

/** The logo takes taps without showing it: many of them bring up the device's id. */
export function LoginScreenHeader({ onPressLogo }: { onPressLogo: () => void }) {
  const { fontScale } = useWindowDimensions();
  return (
    <>
      <OBTouchableImage
        source={AppImages.IC_ARROW_TO_LEFT}
        onPress={goBack}
        style={styles.arrow}
        touchableStyle={styles.back}
      />
      <TapArea onTap={onPressLogo} style={styles.logoArea}>
        <Image source={AppImages.IC_RUVIZI_LOGO} style={styles.logo} />
      </TapArea>
      <Image source={AppImages.IC_RUVIZI_WORD} style={styles.word} />
      <Text accessibilityRole="header" style={[styles.text, { maxWidth: 200 * fontScale }]}>
        {TR(I18nConstants.TR_INICIA_SESION_PARA_DISFRUTAR_VENTAJAS)}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  back: { alignSelf: "flex-start", height: 55, justifyContent: "center", marginLeft: -15 },
  arrow: { tintColor: AppColors.ORANGE_F8951D },
  logoArea: { alignSelf: "center", marginTop: -7 },
  logo: { width: 74, height: 74 },
  word: { alignSelf: "center", width: 111, height: 38, marginTop: 5 },
  text: {
    ...textStyles.body,
    color: AppColors.TEXT_565466,
    alignSelf: "center",
    textAlign: "center",
    marginTop: 14,
  },
});
