import type { LaterRoute } from "./laterScreens";
import type { Load } from "./openRoute";

/** A screen that the start does without: phones have it on board and run it when it first opens. */
export const later =
  (name: LaterRoute): Load =>
  () =>
    require("./laterScreens").laterScreens[name]();

/** Browsers fetch those screens here, so that the first of them need not wait. */
export const fetchLaterScreens = () => {};
