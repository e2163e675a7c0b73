import { useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { AppWebView } from "#/platform/AppWebView";
import { BuildConfig } from "#/platform/buildConfig";
import { leaveBreadcrumb } from "#/platform/crashReporter";
import { AboveKeyboard } from "#/ui/layout/AboveKeyboard";
import { AppColors } from "#/ui/theme/AppColors";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    BuySummaryHtmlRequestScreen: {
      /** A page that leads on to the bank's by itself. */
      httpToOpen: string;
      onSuccess: () => void;
      /** With `isStillOpen` the page has only had trouble: `onSuccess`, or a last `onFail`, follows. */
      onFail: (isStillOpen?: boolean) => void;
    };
  }
}

/**
 * The bank's page for card payments. The bank ends it by leading to one of two agreed addresses, for success or
 * failure. This screen only notices these, and never opens them.
 */
export function BuySummaryHtmlRequestScreen({
  route: { params },
  navigation,
}: ScreenProps<"BuySummaryHtmlRequestScreen">) {
  const { httpToOpen, onSuccess, onFail } = params;
  const { PAYMENT_OK_URL, PAYMENT_KO_URL } = BuildConfig;
  // In a build without them any address would match the empty text, and count as paid.
  const canTellTheEnd = Boolean(PAYMENT_OK_URL && PAYMENT_KO_URL);
  const hasEnded = useRef(false);
  const { top, bottom } = useSafeAreaInsets();

  function fail() {
    hasEnded.current = true;
    onFail();
    navigation.goBack();
  }

  const open = useEffectEvent(() => {
    leaveBreadcrumb("Pago: Comienza el pago");
    if (!canTellTheEnd) fail();
  });
  const leave = useEffectEvent(() => {
    if (!hasEnded.current) onFail();
  });
  useEffect(() => {
    open();
    return () => leave();
  }, []);

  function mayOpen(url: string) {
    if (url.includes(PAYMENT_OK_URL)) {
      leaveBreadcrumb("Pago correcto: Url OK");
      hasEnded.current = true;
      onSuccess();
      return false;
    }
    if (!url.includes(PAYMENT_KO_URL)) return true;
    leaveBreadcrumb("Pago incorrecto: Url KO");
    fail();
    return false;
  }

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <AboveKeyboard holdsPage style={styles.page}>
        {canTellTheEnd && (
          <AppWebView
            source={{ html: httpToOpen }}
            onShouldStartLoadWithRequest={({ url }) => mayOpen(url)}
            onError={() => onFail(true)}
            onHttpError={() => onFail(true)}
            // The form must not be sent to the bank twice. After a payment, the page lies under the confirmation.
            onLost={() => !hasEnded.current && fail()}
            javaScriptEnabled
            domStorageEnabled
            sharedCookiesEnabled
            thirdPartyCookiesEnabled
            saveFormDataDisabled
            scalesPageToFit
            textZoom={100}
          />
        )}
      </AboveKeyboard>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  page: { flex: 1 },
});
