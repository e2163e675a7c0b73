import { I18nConstants } from "#/i18n/I18nConstants";
import { isValenciano } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { Screen } from "#/ui/layout/Screen";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { WebPage } from "#/ui/widgets/WebPage";

/** The chat with customer service. On a phone nothing of it stays for the next person to see. */
export function ZendeskChatRuviziScreen() {
  const uri = isValenciano() ? BuildConfig.ZENDESK_CHAT_URL_VA : BuildConfig.ZENDESK_CHAT_URL;
  return (
    <Screen toolbar={<OBToolbar title={TR(I18nConstants.TR_CONTACTA_CON_NOSOTROS)} />}>
      <WebPage
        source={{ uri }}
        cacheEnabled={false}
        incognito
        scrollEnabled={false}
        showsVerticalScrollIndicator={false}
      />
      <OBSafeAreaView top={false} />
    </Screen>
  );
}
