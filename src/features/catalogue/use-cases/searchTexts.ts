import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { configurationRepository, type SearcherAttribute } from "../data/configurationRepository";
import { ConfigurationActions } from "../model/ConfigurationReducer";
import type { PlaceholderTexts } from "../model/PlaceholderTexts";
import type { SuggestedSearch } from "../model/SuggestedSearch";

export enum EPlaceholderAttributes {
  FIXED_PLACEHOLDER_MOBILE = "fixedPlaceholderMobile",
  DYNAMIC_PLACEHOLDER_MOBILE = "dinamicPlaceholderMobile",
}

export enum ESuggestedSearch {
  INITIAL_TITLE = "initialTitle",
  INITIAL_SEARCH = "initialSearch",
}

const valuesOf = (attributes: SearcherAttribute[], wanted: string) =>
  attributes.find(({ attribute }) => attribute === wanted)?.values ?? [];

/** Gives what the empty search field shows. The online store is asked until it has answered once. */
export async function asUserGetPlaceholder(repositories = { configurationRepository }): Promise<PlaceholderTexts> {
  const held = AppStore.getState().ConfigurationReducer.placeholder;
  if (held) return held;
  const attributes = await repositories.configurationRepository.getPlaceholders();
  const [fixedPlaceholder] = valuesOf(attributes, EPlaceholderAttributes.FIXED_PLACEHOLDER_MOBILE);
  const texts = {
    fixedPlaceholder: fixedPlaceholder || TR(I18nConstants.TR_BUSCAR_PRODUCTOS),
    dynamicPlaceholder: valuesOf(attributes, EPlaceholderAttributes.DYNAMIC_PLACEHOLDER_MOBILE),
  };
  AppStore.dispatch(ConfigurationActions.setPlaceholder(texts));
  return texts;
}

/** Gives the searches offered before the user types. The online store is asked until it has answered once. */
export async function asUserGetSuggestedSearch(repositories = { configurationRepository }): Promise<SuggestedSearch> {
  const held = AppStore.getState().ConfigurationReducer.suggestedSearch;
  if (held) return held;
  const attributes = await repositories.configurationRepository.getPlaceholders();
  const [title] = valuesOf(attributes, ESuggestedSearch.INITIAL_TITLE);
  const suggested = { title, searchList: valuesOf(attributes, ESuggestedSearch.INITIAL_SEARCH) };
  AppStore.dispatch(ConfigurationActions.setSuggestedSearch(suggested));
  return suggested;
}
