import type { BilingualText } from "#/core/model/BilingualText";
import { AppStore } from "./AppStore";
import { useAppLanguage } from "./useAppLanguage";

/** The text in a language; in the app's own when none is given. Empty when it was not translated into that one. */
export function transformAppLocaleText(text: BilingualText | null | undefined, language?: string): string {
  const code = language || AppStore.getState().UserReducer.appLanguage;
  return (code === "ca" || code === "va" ? text?.va : text?.es) ?? "";
}

export const useAppLocateText = (text: BilingualText | null | undefined) =>
  transformAppLocaleText(text, useAppLanguage());
