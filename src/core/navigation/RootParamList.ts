import type { EModalConstant } from "./EModalConstants";
import type { EScreenConstant } from "./EScreenConstants";

export type RouteName = EScreenConstant | EModalConstant;

/**
 * Each screen states its own parameters beside its code:
 *
 *     declare module "#/core/navigation/RootParamList" {
 *       interface RootParamList { SettingsScreen: { section?: string } | undefined }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: screens add their entries by declaration merging
export interface RootParamList {}

export type RouteParams<Name extends string> = Name extends keyof RootParamList ? RootParamList[Name] : undefined;

/** The properties that a navigator hands to a screen or modal. */
export type ScreenProps<Name extends string> = {
  route: { key: string; name: string; params: RouteParams<Name> };
  navigation: RouteHandle;
};

/**
 * The route's own handle. `goBack` closes the top route of the stack that this one is in, which may be another one.
 * `isFocused` is false when anything lies above the route, a dialog too.
 */
export type RouteHandle = {
  goBack(): void;
  isFocused(): boolean;
  addListener(event: "focus" | "blur" | "beforeRemove" | "transitionEnd", callback: () => void): () => void;
};
