import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { useTranslation } from "#/core/state/useTranslation";
import { I18nConstants } from "#/i18n/I18nConstants";
import { AppColors } from "#/ui/theme/AppColors";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { SettingsScreenCommunicationChannelSection } from "./SettingsScreenCommunicationChannelSection";
import { SettingsScreenLanguageSection } from "./SettingsScreenLanguageSection";
import { SettingsScreenPasswordSection } from "./SettingsScreenPasswordSection";
import { SettingsScreenPrivacyOptionsSection } from "./SettingsScreenPrivacyOptionsSection";
import { SettingsScreenSpecialOptionsSection } from "./SettingsScreenSpecialOptionsSection";
import { useSettingsScreenController } from "./useSettingsScreenController";

/** The member's preferences. */
export function SettingsScreen(props: ScreenProps<"SettingsScreen">) {
  const { isLoading, isLoadingCommunicationChannels, communicationChannels, taskUpdateCommChanel } =
    useSettingsScreenController(props);
  const language = useAppLanguage();
  const title = useTranslation(I18nConstants.TR_MIS_PREFERENCIAS);
  const insets = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <OBToolbar key={language} title={title} />
      {isLoading ? (
        <View style={styles.screen}>
          <LoadingView />
        </View>
      ) : (
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom: insets.bottom + 20 }]}
        >
          <View key={language} style={styles.sections}>
            <SettingsScreenSpecialOptionsSection />
            <SettingsScreenPasswordSection />
            <SettingsScreenCommunicationChannelSection
              communicationChannels={communicationChannels}
              isLoadingCommunicationChannels={isLoadingCommunicationChannels}
              taskUpdateCommChanel={taskUpdateCommChanel}
            />
            <SettingsScreenLanguageSection />
            <SettingsScreenPrivacyOptionsSection
              communicationChannels={communicationChannels}
              isLoadingCommunicationChannels={isLoadingCommunicationChannels}
            />
          </View>
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  content: { width: "100%", maxWidth: 560, alignSelf: "center", paddingHorizontal: 15 },
  sections: { gap: 30 },
});
