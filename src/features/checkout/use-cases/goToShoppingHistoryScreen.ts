import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigationRef } from "#/core/navigation/navigationRef";

type State = { routes: { name: string; key: string; state?: unknown }[] };

const { MAIN_STACK, HOME_TAB_STACK, HOME_SCREEN, MY_SHOPPING_LIST_SCREEN } = EScreenConstants;

/** Leaves the member's orders above the home tab, and nothing else. */
export function goToShoppingHistoryScreen() {
  if (!navigationRef.isReady()) return;
  const routeIn = (state: unknown, name?: string) =>
    (state as State | undefined)?.routes.find((route) => !name || route.name === name);
  const main = routeIn(navigationRef.getRootState(), MAIN_STACK);
  const tabs = routeIn(main?.state, HOME_TAB_STACK);
  // Routes that keep their keys are not opened anew: the home tabs would repeat the start's questions.
  const home = { name: HOME_SCREEN, key: routeIn(tabs?.state)?.key };
  const routes = [
    { name: HOME_TAB_STACK, key: tabs?.key, state: { routes: [home] } },
    { name: MY_SHOPPING_LIST_SCREEN },
  ];
  navigationRef.reset({
    index: 0,
    routes: [{ name: MAIN_STACK, key: main?.key, state: { index: 1, routes } }],
  } as never);
}
