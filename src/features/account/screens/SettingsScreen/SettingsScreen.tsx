import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { useTranslation } from "#/core/state/useTranslation";
import { I18nConstants } from "#/i18n/I18nConstants";
import { Screen } from "#/ui/layout/Screen";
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
  return (
    <Screen toolbar={<OBToolbar key={language} title={title} />} scrolls isLoading={isLoading}>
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
    </Screen>
  );
}

const styles = StyleSheet.create({ sections: { gap: 30 } });
