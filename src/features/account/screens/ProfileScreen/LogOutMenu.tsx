import { Image, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { goBack, resetToSplash } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { forgetLaunchLink } from "#/platform/links";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { LoginUtils } from "../../services/LoginUtils";

/** Whatever fails on the way, the app restarts for a visitor. Nobody who logs in then is led to where this start was. */
function logOut() {
  goBack();
  forgetLaunchLink();
  AnalyticsEvents.LOGIN.LOGOUT.eventTrack();
  LoginUtils.logOutUser()
    .catch(() => {})
    .finally(resetToSplash);
}

function askToLogOut() {
  DialogUtils.showCompleteNotificationDialog(
    TR(I18nConstants.TR_NOMBRE_APP),
    TR(I18nConstants.TR_SE_CERRARA_SESION_Y_SE_RENICIARA_LA_APP),
    logOut,
    TR(I18nConstants.TR_CERRAR_SESION),
    undefined,
    true,
    TR(I18nConstants.TR_CANCELAR),
  );
}

export function LogOutMenu() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.place, { top: top + 10 }]}>
      <OBAppPopupMenu
        accessibilityLabel={spoken("MORE_OPTIONS")}
        buttons={[{ text: TR(I18nConstants.TR_CERRAR_SESION), onPress: askToLogOut }]}
      >
        <View style={styles.button}>
          <Image source={AppImages.IC_MORE_DOTS} style={styles.dots} />
        </View>
      </OBAppPopupMenu>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: "absolute", right: 15 },
  button: {
    width: 36,
    height: 36,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 18,
    backgroundColor: AppColors.ORANGE_F8951D,
  },
  dots: {
    width: 20,
    height: 20,
    resizeMode: "contain",
    tintColor: AppColors.WHITE_FFF,
    transform: [{ rotate: "90deg" }],
  },
});
