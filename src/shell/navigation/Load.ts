import type { ComponentType } from "react";

/** Gives a route's screen, whose code runs when the route is first opened. */
// Routes differ in their parameters; each screen states its own.
// biome-ignore lint/suspicious/noExplicitAny: see above
export type Load = () => ComponentType<any>;
