import { useEffect, useRef, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppLoadingSliceActions } from "#/core/state/AppLoadingReducer";
import { useAppDispatch } from "#/core/state/AppStore";
import { NotificationsService } from "#/features/notifications/services/NotificationsService";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { StringUtils } from "#/ui/format/StringUtils";
import { LoginUtils } from "../../services/LoginUtils";
import { asUserGetLoginWebviewConfig } from "../../use-cases/asUserGetLoginWebviewConfig";

/** The provider's logout page may take this long to come back. */
const LOGOUT_PAGE_MS = 30_000;

/** Empty addresses are settings that have not been loaded. */
const isAt = (url: string, address: string) => address !== "" && url.startsWith(address);

export function useLoginIAMController() {
  const dispatch = useAppDispatch();
  const [config] = useState(() => asUserGetLoginWebviewConfig());
  const [key, setKey] = useState(1);
  const [isLoading, setIsLoading] = useState(false);
  const [isActiveLogoutWorkaround, setIsActiveLogoutWorkaround] = useState(false);
  const [source, setSource] = useState(config.uri);
  const fallbackTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(fallbackTimer.current), []);

  const restart = () => setKey((last) => last + 1);

  const setAppLoading = (isOn: boolean) =>
    dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: isOn, showLoading: isOn }));

  function goHome() {
    clearTimeout(fallbackTimer.current);
    navigate(EScreenConstants.HOME_TAB_STACK);
    setAppLoading(false);
  }

  function giveUp() {
    goHome();
    DialogUtils.showErrorDialog(TR(I18nConstants.TR_UPS_ALGO_VA_MAL_PONTE_EN_CONTACTO_CON_NOSOTROS));
  }

  async function logIn(code: string) {
    setIsLoading(true);
    setAppLoading(true);
    try {
      const { token } = await LoginUtils.loginUser(code);
      AnalyticsEvents.LOGIN.LOGIN_OK.eventTrack();
      // The home tabs load them when they open, but here they are open already.
      NotificationsService.updateNotifications().catch(() => {});
      fallbackTimer.current = setTimeout(goHome, LOGOUT_PAGE_MS);
      // Logs out of the page itself too, or it would let in the next member.
      setSource(config.logoutUrl(token));
      setIsActiveLogoutWorkaround(true);
    } catch {
      giveUp();
    }
  }

  /** Follows the page by the addresses it opens, and tells which of them the web view may load. */
  function onShouldStartLoadWithRequest({ url }: { url: string }) {
    if (!isAt(url, config.redirectUrl)) {
      if (isAt(url, config.abortUrl)) restart();
      return true;
    }
    if (isActiveLogoutWorkaround) {
      goHome();
      return false;
    }
    const { code, error } = StringUtils.obtainQueryParams(url);
    if (code) logIn(code);
    else if (error === "access_denied") restart();
    // The provider would refuse the next try as well, at once and without end.
    else giveUp();
    return false;
  }

  return { source, onShouldStartLoadWithRequest, isLoading, isActiveLogoutWorkaround, key };
}
