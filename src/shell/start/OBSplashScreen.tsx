import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, Image, StyleSheet, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { endBackPause, goBack, navigateReplace, resetToLogin } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { LoginUtils } from "#/features/account/services/LoginUtils";
import { USER_NOT_LOGGED } from "#/features/account/services/restoreLogin";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { hideLaunchScreen } from "#/platform/launchScreen";
import { startEmptyIfLocked } from "#/platform/secureStore";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { attemptStart } from "./attemptStart";
import { VERSION_ERROR } from "./initializeApp";
import { navigateToHomeSequence } from "./navigateToHomeSequence";

const SPINNER_COMES_MS = 250;

const goHome = () => navigateToHomeSequence().catch(() => navigateReplace(EScreenConstants.HOME_TAB_STACK));

async function goToLogin() {
  await startEmptyIfLocked();
  await LoginUtils.logOutUser(true).catch(() => {});
  resetToLogin();
}

function offerRetry(retry: () => void) {
  DialogUtils.showCompleteNotificationDialog(
    TR(I18nConstants.TR_NOMBRE_APP),
    TR(I18nConstants.TR_NO_HA_SIDO_POSIBLE_CARGAR_DATOS_DE_TU_USUARIO),
    () => {
      // A tap soon after the last must close the dialog too, or it would lie over the home.
      endBackPause();
      goBack();
      retry();
    },
    TR(I18nConstants.TR_REINTENTAR),
    goToLogin,
    false,
    TR(I18nConstants.TR_INICIAR_SESION),
  );
}

/** Stands in front until the app is in a usable state, and leads on. */
export function OBSplashScreen({ navigation }: ScreenProps<"OBSplashScreen">) {
  const isWaitingForAnswer = useRef(false);
  // Most starts are over before anybody sees a spinner, and one that turns slows them down.
  const [isLong, setIsLong] = useState(false);

  useEffect(() => {
    let isOpen = true;
    let tries = 0;

    async function start() {
      isWaitingForAnswer.current = false;
      tries += 1;
      // A phone that still refuses the key to the records at the third try is not just busy.
      if (tries > 2) await startEmptyIfLocked();
      setTimeout(() => {
        hideLaunchScreen();
        setIsLong(true);
      }, SPINNER_COMES_MS);
      try {
        await attemptStart();
        // A login that the store no longer takes leads to the login screen meanwhile.
        if (isOpen) await goHome();
      } catch (failure) {
        hideLaunchScreen();
        // A login that its service no longer takes has led to the login screen already.
        if (!isOpen) return;
        if (failure === VERSION_ERROR) DialogUtils.showVersionModal();
        else if (failure === USER_NOT_LOGGED) await goHome();
        else {
          isWaitingForAnswer.current = true;
          offerRetry(start);
        }
      }
    }

    start();
    // Android's back button closes the question without an answer: it comes back, or the spinner would turn for good.
    const stopListening = navigation.addListener("focus", () => {
      if (isWaitingForAnswer.current) offerRetry(start);
    });
    return () => {
      isOpen = false;
      stopListening();
    };
  }, [navigation]);

  return (
    <View style={styles.screen}>
      <View>
        <Image source={AppImages.IC_RUVIZI_LOGO_SPLASH} style={styles.logo} />
        {isLong && <ActivityIndicator size="large" color={AppColors.ORANGE_EE7128} style={styles.spinner} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: AppColors.WHITE_FFF },
  logo: { width: 250, height: 200, resizeMode: "contain" },
  spinner: { position: "absolute", bottom: -15, alignSelf: "center", transform: [{ scale: 1.2 }] },
});
