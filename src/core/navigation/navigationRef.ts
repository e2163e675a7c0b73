import { CommonActions, createNavigationContainerRef, StackActions } from "@react-navigation/native";
import { EModalConstants } from "./EModalConstants";
import { EScreenConstants } from "./EScreenConstants";
import type { RootParamList, RouteName } from "./RootParamList";

type Params<Name extends string> = Name extends keyof RootParamList
  ? undefined extends RootParamList[Name]
    ? [params?: RootParamList[Name]]
    : [params: RootParamList[Name]]
  : [params?: object];

/** The one navigation container. Calls before it has mounted have no effect. */
export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList>();

/** Parameters that name a nested `screen` go back to it too when it is already open. */
function goingBack(params: object | undefined): object | undefined {
  if (!params || !("screen" in params)) return params;
  return { pop: true, ...params, ...("params" in params && { params: goingBack(Object(params.params)) }) };
}

/** Opens a route by name, or goes back to it when it is already open; what lies above it closes. */
export function navigate<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(CommonActions.navigate(name, goingBack(params), { pop: true }));
}

const isModal = (name: RouteName) => Object.values<string>(EModalConstants).includes(name);

const DOUBLE_TAP_MS = 300;
let lastPush = Number.NEGATIVE_INFINITY;

/**
 * Opens a new copy of a route, even when one is already open. A screen closes the modals above the others. The second tap
 * of two fast ones opens nothing.
 */
export function navigatePush<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  if (!navigationRef.isReady()) return;
  const now = performance.now();
  if (now - lastPush < DOUBLE_TAP_MS && isRouteActive(name)) return;
  lastPush = now;
  if (!isModal(name)) {
    navigationRef.dispatch(CommonActions.navigate(EScreenConstants.MAIN_STACK, undefined, { pop: true }));
  }
  navigationRef.dispatch(StackActions.push(name, params));
}

/** Puts a route in the place of the one in front. */
export function navigateReplace<Name extends RouteName>(name: Name, ...[params]: Params<Name>): void {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(StackActions.replace(name, params));
}

const BACK_PAUSE_MS = 500;
let lastBackCall = Number.NEGATIVE_INFINITY;

/** Goes back one step. A burst of taps counts as one: the next step needs a pause since the last tap. */
export function goBack(): void {
  const now = performance.now();
  const isBurst = now - lastBackCall < BACK_PAUSE_MS;
  lastBackCall = now;
  if (isBurst || !navigationRef.isReady() || !navigationRef.canGoBack()) return;
  navigationRef.goBack();
}

/** Lets the next `goBack` act at once, for a modal that closes itself and the screen below it. */
export function endBackPause(): void {
  lastBackCall = Number.NEGATIVE_INFINITY;
}

/** Starts the app's screens anew at the splash, which repeats the whole start. */
export function resetToSplash(): void {
  if (!navigationRef.isReady()) return;
  navigationRef.reset({ index: 0, routes: [{ name: EScreenConstants.MAIN_STACK }] } as never);
}

/** Leaves the login screen in front of the home tabs and closes everything else. */
export function resetToLogin(): void {
  if (!navigationRef.isReady()) return;
  const routes = [{ name: EScreenConstants.HOME_TAB_STACK }, { name: EScreenConstants.LOGIN_SCREEN }];
  navigationRef.reset({
    index: 0,
    routes: [{ name: EScreenConstants.MAIN_STACK, state: { index: 1, routes } }],
  } as never);
}

type State = { index?: number; routes: { name: string; state?: unknown }[] };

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
