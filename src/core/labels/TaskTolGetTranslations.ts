import type { LabelTree } from "#/core/model/LabelTree";
import { CancellableGenericRequest } from "#/core/requests/CancellableGenericRequest";
import { METHOD } from "#/core/requests/METHOD";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";

/** The online store's label set in one language. */
export class TaskTolGetTranslations extends CancellableGenericRequest<LabelTree> {
  constructor(language: "ES" | "VA") {
    super(
      METHOD.METHOD_GET,
      language === "ES" ? ApiUrls.URL_TOL_TRANSLATIONS_ES() : ApiUrls.URL_TOL_TRANSLATIONS_VL(),
      TR(I18nConstants.TR_HA_OCURRIDO_UN_ERROR_INESPERADO),
    );
  }
}
