import { CommonActions, createNavigationContainerRef, StackActions } from "@react-navigation/native";
import { EModalConstants } from "./EModalConstants";
import { type EScreenConstant, EScreenConstants } from "./EScreenConstants";
import type { RootParamList, RouteName } from "./RootParamList";

type Params<Name extends string> = Name extends keyof RootParamList
  ? undefined extends RootParamList[Name]
    ? [params?: RootParamList[Name]]
    : [params: RootParamList[Name]]
  : [params?: object];

/** The one navigation container. Calls before it has mounted have no effect. */
export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList>();

/** Runs `show` once there are screens, or at once if there are. What a start finds out can come before them. */
export function whenDrawn(show: () => void): void {
  if (navigationRef.isReady()) {
    show();
    return;
  }
  const stopListening = navigationRef.addListener("ready", () => {
    stopListening();
    show();
  });
}

/** Lets nested `screen` parameters go back to a screen that is already open, too, in place of opening it again. */
function goingBack(params: object | undefined): object | undefined {
  if (!params || !("screen" in params)) return params;
  return { pop: true, ...params, ...("params" in params && { params: goingBack(Object(params.params)) }) };
}

const HOME_TABS: string[] = [
  EScreenConstants.HOME_SCREEN,
  EScreenConstants.STORE_IN_TAB_STACK,
  EScreenConstants.MY_OFFERS_TAB_STACK,
  EScreenConstants.MY_SHOPPING_LISTS_SCREEN,
  EScreenConstants.PROFILE_SCREEN,
];

/** Opens a route by name, or goes back to it when it is already open; what lies above it closes. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  if (!navigationRef.isReady()) return;
  // Navigating to a tab by its own name would close the screens above the home without letting them ask first, as the
  // one does where products are added to a placed order.
  const isTab = HOME_TABS.includes(name) && isInMainStack(EScreenConstants.HOME_TAB_STACK);
  const [route, fields] = isTab ? [EScreenConstants.HOME_TAB_STACK, { screen: name, params }] : [name, params];
  navigationRef.dispatch(CommonActions.navigate(route, goingBack(fields), { pop: true }));
}

const isModal = (name: RouteName) => Object.values<string>(EModalConstants).includes(name);

const DOUBLE_TAP_MS = 300;
let lastPush = { key: "", at: 0 };

export const routeInFront = (): { name: string; key: string } | undefined => navigationRef.getCurrentRoute();

/**
 * Opens a new copy of a route, even when one is already open. Opening a screen closes all modals first. The second of
 * two fast taps opens nothing.
 */
export function navigatePush<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  if (!navigationRef.isReady()) return;
  const at = performance.now();
  const front = routeInFront();
  if (front?.name === name && front.key === lastPush.key && at - lastPush.at < DOUBLE_TAP_MS) return;
  if (!isModal(name)) {
    navigationRef.dispatch(CommonActions.navigate(EScreenConstants.MAIN_STACK, undefined, { pop: true }));
  }
  navigationRef.dispatch(StackActions.push(name, params));
  lastPush = { key: routeInFront()?.key ?? "", at };
}

/** Puts a route in the place of the one in front. */
export function navigateReplace<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(StackActions.replace(name, params));
}

/** Goes back one step, like the device's back button. Tells whether there was one. */
export function goBackAtOnce(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
}

const BACK_PAUSE_MS = 500;
let lastBackCall = Number.NEGATIVE_INFINITY;

/** Goes back one step. A burst of taps counts as one: the next step needs a pause since the last tap. */
export function goBack(): void {
  const now = performance.now();
  const isBurst = now - lastBackCall < BACK_PAUSE_MS;
  lastBackCall = now;
  if (!isBurst) goBackAtOnce();
}

/** Lets the next `goBack` act at once, for a modal that closes itself and the screen below it. */
export function endBackPause(): void {
  lastBackCall = Number.NEGATIVE_INFINITY;
}

/** Closes everything and begins again at the splash, which repeats the whole start. */
export function resetToSplash(): void {
  if (!navigationRef.isReady()) return;
  navigationRef.reset({ index: 0, routes: [{ name: EScreenConstants.MAIN_STACK }] } as never);
}

/** Closes everything but the home tabs, and opens the login screen above them. */
export function resetToLogin(): void {
  if (!navigationRef.isReady()) return;
  const routes = [{ name: EScreenConstants.HOME_TAB_STACK }, { name: EScreenConstants.LOGIN_SCREEN }];
  navigationRef.reset({
    index: 0,
    routes: [{ name: EScreenConstants.MAIN_STACK, state: { index: 1, routes } }],
  } as never);
}

type State = { index?: number; routes: { name: string; state?: unknown }[] };

/** Closes all screens of these names, including those that lie below others or in a tab that is not showing. */
export function closeEverywhere(names: string[]): void {
  if (!navigationRef.isReady()) return;
  const without = (state: State): State => {
    const routes = state.routes.filter(({ name }) => !names.includes(name));
    return {
      ...state,
      index: Math.min(state.index ?? routes.length, routes.length - 1),
      routes: routes.map((route) => (route.state ? { ...route, state: without(route.state as State) } : route)),
    };
  };
  navigationRef.reset(without(navigationRef.getRootState() as State) as never);
}

/** Whether a full screen is open, even if others lie above it. */
export function isInMainStack(screen: EScreenConstant): boolean {
  if (!navigationRef.isReady()) return false;
  const { routes } = navigationRef.getRootState() as State;
  const main = routes.find(({ name }) => name === EScreenConstants.MAIN_STACK)?.state as State | undefined;
  return Boolean(main?.routes.some(({ name }) => name === screen));
}

/** True while the route of that name is, or contains, the one shown. */
export function isRouteActive(name: string): boolean {
  if (!navigationRef.isReady()) return false;
  let state = navigationRef.getRootState() as State | undefined;
  while (state) {
    const route: State["routes"][number] | undefined = state.routes[state.index ?? state.routes.length - 1];
    if (route?.name === name) return true;
    state = route?.state as State | undefined;
  }
  return false;
}
