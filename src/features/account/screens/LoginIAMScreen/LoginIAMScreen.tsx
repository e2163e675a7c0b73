import { StyleSheet } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AboveKeyboard } from "#/ui/layout/AboveKeyboard";
import { AppColors } from "#/ui/theme/AppColors";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { WebPage } from "#/ui/widgets/WebPage";
import { useLoginIAMController } from "./useLoginIAMController";

/** The identity provider's own login page. The app never sees what is typed there. */
export function LoginIAMScreen() {
  const { key, source, onShouldStartLoadWithRequest, isLoading } = useLoginIAMController();
  return (
    <OBSafeAreaView top={false} style={styles.screen}>
      <OBToolbar title={TR(I18nConstants.TR_INICIA_SESION)} />
      <AboveKeyboard holdsPage style={styles.page}>
        <WebPage
          key={`login-webview-${key}`}
          source={{ uri: source }}
          onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
          // A login that fails here must not leave the page logged in for whoever comes next.
          incognito
          scalesPageToFit
          showsVerticalScrollIndicator={false}
        />
      </AboveKeyboard>
      <LoadingView isShow={isLoading} translucent={false} />
    </OBSafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  page: { flex: 1 },
});
