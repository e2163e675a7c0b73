import { createContext, useContext } from "react";
import { I18nConstants } from "#/i18n/I18nConstants";

/** How the first load of the offers stands, for the tabs that show them. */
export const FirstOffers = createContext<"coming" | "failed" | "here">("here");

const NOTICES = {
  coming: I18nConstants.TR_CARGANDO_TU_INFORMACION,
  failed: I18nConstants.TR_ERROR_AL_CARGAR,
  here: undefined,
};

/** What an empty tab says while nobody knows whether there are offers. An `answer` to the tab's own question settles it. */
export function useOffersNotice(answer: unknown) {
  const notice = NOTICES[useContext(FirstOffers)];
  return answer ? undefined : notice;
}
