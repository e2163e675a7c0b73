import type { BilingualText } from "#/core/model/BilingualText";
import { AppStore } from "./AppStore";
import { useAppLanguage } from "./useAppLanguage";

/** The text's form in the language, the app's when none is given. One form never stands in for the other. */
export function transformAppLocaleText(text: BilingualText | null | undefined, language?: string): string {
  const code = language || AppStore.getState().UserReducer.appLanguage;
  return (code === "ca" || code === "va" ? text?.va : text?.es) ?? "";
}

export const useAppLocateText = (text: BilingualText | null | undefined) =>
  transformAppLocaleText(text, useAppLanguage());
