import type { Load } from "./Load";
import type { LaterRoute } from "./laterScreens";

/** A screen that the start does without: phones have it on board and run it when it first opens. */
export const later =
  (name: LaterRoute): Load =>
  () =>
    require("./laterScreens").laterScreens[name]();

/** Only browsers have to fetch them. */
export const fetchLaterScreens = () => {};
