import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { isValenciano } from "#/i18n/locale";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { Screen } from "#/ui/layout/Screen";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { WebPage } from "#/ui/widgets/WebPage";

function registerAddress() {
  const { REGISTER_URL_ES, REGISTER_URL_VA, REGISTER_URL_ES_V2, REGISTER_URL_VA_V2 } = BuildConfig;
  if (usesNewService()) return isValenciano() ? REGISTER_URL_VA_V2 : REGISTER_URL_ES_V2;
  return isValenciano() ? REGISTER_URL_VA : REGISTER_URL_ES;
}

/** The club's sign-up page. */
export function RegisterScreen() {
  return (
    <Screen toolbar={<OBToolbar title={TR(I18nConstants.TR_HAZTE_SOCIO_DE_RUVIZI)} />} holdsPage>
      <WebPage source={{ uri: registerAddress() }} incognito scalesPageToFit showsVerticalScrollIndicator={false} />
    </Screen>
  );
}
