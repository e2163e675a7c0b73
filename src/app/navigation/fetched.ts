import { type ComponentType, lazy } from "react";
import type { Load } from "./openRoute";

/** For a screen that brings a large library: the browser fetches both when it first opens. */
export function fetched(load: () => Promise<ComponentType<never>>): Load {
  const Screen = lazy(async () => ({ default: (await load()) as ComponentType }));
  return () => Screen;
}
