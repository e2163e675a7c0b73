import type { Load } from "./Load";
import { later } from "./later";
import { type AppRoute, mainScreenNames, modalNames } from "./routeNames";
import { startScreens } from "./startScreens";

const isInStart = (name: AppRoute): name is keyof typeof startScreens => name in startScreens;

const routesOf = (names: readonly AppRoute[]) =>
  names.map((name): { name: AppRoute; getComponent: Load } => ({
    name,
    getComponent: isInStart(name) ? startScreens[name] : later(name),
  }));

/** What the navigators register: a route is known from the start on, wherever its screen's code is. */
export const mainRoutes = routesOf(mainScreenNames);
export const modalRoutes = routesOf(modalNames);
