import { act, renderHook } from "@testing-library/react-native";
import { createElement, type PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { I18nUtils } from "#/i18n/I18nUtils";
import type { TextKey } from "#/i18n/TextsEs";
import { AppStore } from "./AppStore";
import { transformAppLocaleText, useAppLocateText } from "./transformAppLocaleText";
import { useTranslation, useTranslator } from "./useTranslation";

const wrapper = ({ children }: PropsWithChildren) => createElement(Provider, { store: AppStore, children });

afterEach(() => act(() => I18nUtils.setLocale("es")));

it("draws again in the new language", () => {
  const { result } = renderHook(() => [useTranslation("TR_SIGUIENTE"), useAppLocateText({ es: "pan", va: "pa" })], {
    wrapper,
  });
  expect(result.current).toEqual(["Siguiente", "pan"]);
  act(() => I18nUtils.setLocale("ca"));
  expect(result.current).toEqual(["Següent", "pa"]);
});

it("fills a text only when values are given, and shows an unknown key by its name", () => {
  const { result } = renderHook(useTranslator, { wrapper });
  expect(result.current("TR_X_PERCENT")).toBe("%s %%");
  expect(result.current("TR_X_PERCENT", 5)).toBe("5 %");
  expect(result.current("TR_UNKNOWN" as TextKey, 5)).toBe("TR_UNKNOWN");
});

it.each([
  [{ es: "pan" }, "ca", ""],
  [{ va: "pa" }, "es", ""],
  [{ es: "pan", va: "pa" }, "va", "pa"],
  [{ es: "pan", va: "pa" }, undefined, "pan"],
  [{ es: "pan", va: "pa" }, "en", "pan"],
  [undefined, "es", ""],
])("picks from %j for %s: '%s'", (text, language, picked) => {
  expect(transformAppLocaleText(text, language)).toBe(picked);
});
