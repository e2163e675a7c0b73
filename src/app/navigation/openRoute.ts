import type { ComponentType } from "react";
import { PlaceholderScreen } from "./PlaceholderScreen";

// Routes differ in their parameters; each screen states its own.
// biome-ignore lint/suspicious/noExplicitAny: see above
export type Load = () => ComponentType<any>;

/** Marks a route whose screen is still to be built. `npm run routes` lists them. */
export const open: Load = () => PlaceholderScreen;
