import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { isValenciano } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { onSpeechResults, startSpeech, stopSpeech } from "#/platform/speech";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { LocationPulseLoader } from "./LocationPulseLoader";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** `onSearchText` gets what the user has said. */
    SpeechListenerScreen: { onSearchText?: (text: string) => void };
  }
}

/** Whoever is quiet for so long has finished. */
const QUIET_MS = 1500;

/** Listens, and gives back what it has understood. */
export function SpeechListenerScreen({ route, navigation }: ScreenProps<"SpeechListenerScreen">) {
  const [heard, setHeard] = useState("");
  const quiet = useRef<ReturnType<typeof setTimeout>>(undefined);

  function finish(text: string) {
    if (!navigation.isFocused()) return;
    route.params.onSearchText?.(text);
    goBack();
  }

  const hear = useEffectEvent(([text = ""]: string[]) => {
    clearTimeout(quiet.current);
    quiet.current = setTimeout(finish, QUIET_MS, text);
    if (!text) return;
    AnalyticsEvents.BUSQUEDA.BUSQUEDA_MICROFONO.eventTrack();
    TargetOneManthan.postEvent("BUSQUEDA_MICROFONO");
    setHeard(text);
  });

  useEffect(() => {
    const stopHearing = onSpeechResults((texts) => hear(texts));
    startSpeech(isValenciano() ? "ca-ES" : "es-ES").catch(() => {});
    return () => {
      clearTimeout(quiet.current);
      stopSpeech().catch(() => {});
      stopHearing();
    };
  }, []);

  return (
    <View style={styles.screen}>
      <OBSafeAreaView />
      <OBTouchableImage
        source={AppImages.IC_CLOSE}
        onPress={goBack}
        style={styles.close}
        touchableStyle={styles.corner}
      />
      <View style={styles.upper}>
        <Text style={styles.text}>{TR(I18nConstants.TR_HABLA_AHORA)}</Text>
        <LocationPulseLoader avatar={AppImages.IC_MICROPHONE} size={50} />
      </View>
      <View style={styles.lower}>
        <Text style={styles.text} accessibilityLiveRegion="polite">
          {heard || TR(I18nConstants.TR_ESCUCHANDO)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.ORANGE_F8951D },
  corner: { alignSelf: "flex-start", margin: 15 },
  close: { width: 20, height: 20, tintColor: AppColors.WHITE_FFF },
  upper: { flex: 1, alignItems: "center", justifyContent: "flex-end", gap: 80 },
  lower: { flex: 1, alignItems: "center", paddingTop: 100, paddingHorizontal: 30 },
  text: {
    ...textStyles.pageHeading,
    fontSize: AppFontSizes.SIZE_22,
    lineHeight: 28,
    textAlign: "center",
    color: AppColors.WHITE_FFF,
  },
});
