import { Image, ScrollView, StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { AboveKeyboard } from "#/ui/layout/AboveKeyboard";
import { bodyColumn } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { LoginForm } from "./LoginForm";
import { LoginScreenFooter } from "./LoginScreenFooter";
import { LoginScreenHeader } from "./LoginScreenHeader";
import { useLoginScreenController } from "./useLoginScreenController";

/** The login with a password, while the old member service is in use. */
export function LoginScreen() {
  const controller = useLoginScreenController();
  const insets = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <Image source={AppImages.IMG_LOGIN_BG} style={styles.ground} />
      <AboveKeyboard style={styles.screen}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingTop: insets.top, paddingBottom: insets.bottom + 20 }]}
        >
          <LoginScreenHeader onPressLogo={controller.onPressIdButton} />
          <LoginForm
            loginForm={controller.loginForm}
            onAccederPress={controller.onAccederPress}
            showAddExtraIdentificationModal={controller.showAddExtraIdentificationModal}
            extraIdentification={controller.extraIdentification}
          />
          <LoginScreenFooter />
        </ScrollView>
      </AboveKeyboard>
      {controller.isShowId && <Text style={[styles.deviceId, { bottom: insets.bottom }]}>{controller.deviceId}</Text>}
      <LoadingView isShow={controller.isLoading} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  ground: { ...StyleSheet.absoluteFill, width: "100%", height: "100%", resizeMode: "cover" },
  content: { ...bodyColumn, paddingHorizontal: 30 },
  deviceId: { ...textStyles.caption, position: "absolute", left: 0, right: 0, textAlign: "center" },
});
