import { KeyboardAvoidingView, Platform, StyleSheet, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { isValenciano } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { AppWebView } from "#/platform/AppWebView";
import { BuildConfig } from "#/platform/buildConfig";
import { AppColors } from "#/ui/theme/AppColors";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";

/** The chat with customer service. It leaves nothing on the device for the next one who chats. */
export function ZendeskChatRuviziScreen() {
  const uri = isValenciano() ? BuildConfig.ZENDESK_CHAT_URL_VA : BuildConfig.ZENDESK_CHAT_URL;
  return (
    <View style={styles.screen}>
      <OBToolbar title={TR(I18nConstants.TR_CONTACTA_CON_NOSOTROS)} />
      <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === "ios"} style={styles.screen}>
        <AppWebView
          source={{ uri }}
          cacheEnabled={false}
          incognito
          scrollEnabled={false}
          showsVerticalScrollIndicator={false}
        />
      </KeyboardAvoidingView>
      <OBSafeAreaView top={false} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF } });
