import type { LabelTree } from "#/core/model/LabelTree";
import { AppStore } from "#/core/state/AppStore";
import { TranslationsSliceActions } from "#/core/state/TranslationsReducer";
import { TaskTolGetTranslations } from "./TaskTolGetTranslations";

/** The labels that the online store publishes for what it sends, such as the names of its sort orders. */
const translationsUtils = {
  /** Loads the labels in Spanish ("es") or Valencian ("vl") and puts them in force. */
  async setTranslation(locale: string) {
    await translationsUtils.loadTranslations(locale);
    AppStore.dispatch(TranslationsSliceActions.onSelectTranslations({ locale }));
  },

  async loadTranslations(locale: string) {
    const isSpanish = locale === "es";
    const data = await new TaskTolGetTranslations(isSpanish ? "ES" : "VA").executeAsPromise();
    const { onAddES, onAddVL } = TranslationsSliceActions;
    AppStore.dispatch(isSpanish ? onAddES({ data }) : onAddVL({ data }));
  },

  /** The label at a path such as "catalog.order.price"; "" when there is none. */
  getTranslationFromKey(path: string, labels: LabelTree | undefined = AppStore.getState().TranslationsReducer.active) {
    let found: string | LabelTree | undefined = labels;
    for (const segment of path.split(".")) found = typeof found === "object" ? found[segment] : undefined;
    return typeof found === "string" ? found : "";
  },
};

export const TranslationsUtils = { getInstance: () => translationsUtils };
