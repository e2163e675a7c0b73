import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "./CommonUtils";

/** An amount as people read it: "4,95 €". */
export const inEuros = (amount?: number | null, decimals = 2) =>
  TR(I18nConstants.TR_X_EURO_ACRON, CommonUtils.formatNumber(amount, decimals));
