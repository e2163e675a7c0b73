import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { EEnsena, type StoreInfo } from "../../model/StoreInfo";

const TITLES = {
  [EEnsena.RUVIZI]: I18nConstants.TR_SUPERMERCADO_RUVIZI,
  [EEnsena.VIVEVO]: I18nConstants.TR_VIVEVO_RUVIZI,
  [EEnsena.RUVIZI_BASIC]: I18nConstants.TR_RUVIZI_BASIC,
};

/** The name of the store's brand; empty for a brand that the app does not know. */
export function brandTitle(store?: StoreInfo) {
  const brand = store ? store.id_ensena : EEnsena.RUVIZI;
  return brand in TITLES ? TR(TITLES[brand as EEnsena]) : "";
}
