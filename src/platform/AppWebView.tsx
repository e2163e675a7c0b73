import { requireOptionalNativeModule } from "expo";
import { useEffect, useState } from "react";
import { WebView, type WebViewProps } from "react-native-webview";
import type { ShouldStartLoadRequest } from "react-native-webview/lib/WebViewTypes";
import { openAddress } from "./links";

export type AppWebViewProps = Pick<
  WebViewProps,
  | "source"
  | "style"
  // Asked before each page: whether to load it.
  | "onShouldStartLoadWithRequest"
  | "onLoadEnd"
  | "onLoadProgress"
  | "onError"
  | "onHttpError"
  | "incognito"
  | "cacheEnabled"
  | "scrollEnabled"
  | "showsVerticalScrollIndicator"
  | "bounces"
  | "textZoom"
  | "scalesPageToFit"
  | "javaScriptEnabled"
  | "domStorageEnabled"
  | "sharedCookiesEnabled"
  | "thirdPartyCookiesEnabled"
  | "saveFormDataDisabled"
  // What Android says when a page saves a file, and when it may not.
  | "downloadingMessage"
  | "lackPermissionToDownloadMessage"
> & {
  /**
   * The phone has ended the page to free memory, mostly while another app was in front. It would stay white; without
   * this it is loaded anew.
   */
  onLost?: () => void;
};

const PAGE = /^(https?|about|data|blob):/i;

/** Pages write links to Android's apps as "intent://path#Intent;scheme=app;…;end", but the system opens "app://path". */
const toAppLink = (url: string) => url.replace(/^intent:(.*?)#Intent;(?:.*;)?scheme=([^;]+);.*$/i, "$2:$1");

/** Android's private mode only forgets cookies and copies of pages, but not what they store themselves, such as a chat. */
function clearStorage() {
  requireOptionalNativeModule<{ clear: () => Promise<void> }>("WebStorage")
    ?.clear()
    .catch(() => {});
}

export function AppWebView({ onShouldStartLoadWithRequest, onLost, ...props }: AppWebViewProps) {
  const { incognito } = props;
  useEffect(() => {
    if (!incognito) return;
    // Also at the start, as the app may have been closed with the last page still open.
    clearStorage();
    return clearStorage;
  }, [incognito]);

  const [round, setRound] = useState(0);
  const handleLoss = onLost ?? (() => setRound((last) => last + 1));
  const mayLoad = (request: ShouldStartLoadRequest) => {
    if (onShouldStartLoadWithRequest && !onShouldStartLoadWithRequest(request)) return false;
    if (PAGE.test(request.url)) return true;
    // A phone number or another app's link.
    openAddress(toAppLink(request.url)).catch(() => {});
    return false;
  };
  return (
    <WebView
      key={round}
      {...props}
      onContentProcessDidTerminate={handleLoss}
      onRenderProcessGone={handleLoss}
      originWhitelist={["*"]}
      onShouldStartLoadWithRequest={mayLoad}
      // On Android a link that asks for a new window would open one that nobody sees.
      setSupportMultipleWindows={false}
    />
  );
}
