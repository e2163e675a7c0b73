import { useEffect, useRef } from "react";
import { AnalyticsTracker } from "#/core/analytics/AnalyticsTracker";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { getCodeName } from "#/core/analytics/screenCodes";
import { useUserData } from "#/core/state/heldMember";
import { OBScreenTrackingUtil } from "#/features/notifications/services/OBScreenTrackingUtil";
import { setUserId } from "#/platform/analytics";
import { setCrashScreen, setCrashUser } from "#/platform/crashReporter";
import { getUniqueId } from "#/platform/device";

type State = { index?: number; routes: Route[] };
type Route = { name: string; params?: object; state?: State };

function findRouteInFront(state: State): Route {
  const route = state.routes[state.index ?? 0];
  return route.state?.routes.length ? findRouteInFront(route.state) : route;
}

/** Counts the screens that are reached, and tells analytics and crash reports whose they are. */
export function useAppNavigationContainer() {
  const userData = useUserData();
  const lastScreen = useRef("");

  useEffect(() => {
    // Analytics know the device, never the member.
    getUniqueId().then(setUserId, () => {});
    setCrashUser(userData?.idSocio || undefined);
    if (userData?.idSocio) AnalyticsUtils.setCustomUserProperties(userData);
  }, [userData]);

  function onStateChange(state?: State) {
    if (!state) return;
    const { name, params } = findRouteInFront(state);
    // Nothing after a slash is reported: it could be what the member searched for.
    const [screen] = name.split("/");
    if (screen === lastScreen.current) return;
    OBScreenTrackingUtil.getInstance().trackScreen(getCodeName(screen, params, true));
    setCrashScreen(screen);
    AnalyticsTracker.trackScreen(getCodeName(screen, params));
    lastScreen.current = screen;
  }

  return { onStateChange };
}
