import { createContext, useContext } from "react";
import { I18nConstants } from "#/i18n/I18nConstants";

/** The state of the offers' first load, for the tabs that show them. */
export const FirstOffers = createContext<"coming" | "failed" | "here">("here");

const NOTICES = {
  coming: I18nConstants.TR_CARGANDO_TU_INFORMACION,
  failed: I18nConstants.TR_ERROR_AL_CARGAR,
  here: undefined,
};

/**
 * What an empty tab says while it is not known whether there are offers. Once the tab's own request has an `answer`,
 * that is known.
 */
export function useOffersNotice(answer: unknown) {
  const notice = NOTICES[useContext(FirstOffers)];
  return answer ? undefined : notice;
}
