import type { LabelTree } from "#/core/model/LabelTree";
import { get } from "#/core/requests/call";
import { plainCall } from "#/core/requests/plainCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { I18nConstants } from "#/i18n/I18nConstants";

/** The online store's label set in one language. */
export const TaskTolGetTranslations = plainCall(
  (language: "ES" | "VA") =>
    get<LabelTree>(language === "ES" ? ApiUrls.URL_TOL_TRANSLATIONS_ES() : ApiUrls.URL_TOL_TRANSLATIONS_VL()),
  I18nConstants.TR_HA_OCURRIDO_UN_ERROR_INESPERADO,
);
