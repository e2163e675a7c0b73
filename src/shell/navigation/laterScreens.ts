import type { Load } from "./Load";
import type { AppRoute } from "./routeNames";
import { mainScreens, modals, tabs } from "./screens";
import type { startScreens } from "./startScreens";

export type LaterRoute = Exclude<AppRoute, keyof typeof startScreens> | keyof typeof tabs;

/** Every screen past the start. Browsers fetch them as one piece. */
export const laterScreens: Record<LaterRoute, Load> = { ...tabs, ...mainScreens, ...modals };
