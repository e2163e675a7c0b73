import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigationRef } from "#/core/navigation/navigationRef";

type State = { routes: { name: string; key: string; state?: unknown }[] };

const { MAIN_STACK, HOME_TAB_STACK, HOME_SCREEN, MY_SHOPPING_LIST_SCREEN } = EScreenConstants;

/** Shows the member's orders, and closes all other screens but the home. */
export function goToShoppingHistoryScreen() {
  if (!navigationRef.isReady()) return;
  const routeIn = (state: unknown, name?: string) =>
    (state as State | undefined)?.routes.find((route) => !name || route.name === name);
  const main = routeIn(navigationRef.getRootState(), MAIN_STACK);
  const tabs = routeIn(main?.state, HOME_TAB_STACK);
  // Routes with the same key are not mounted again. A new home would ask the start's questions once more.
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
