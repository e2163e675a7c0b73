import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";

/** Takes a field's text and gives the error to show under it, empty for a valid text. */
export type Validator = (text: string) => string;

const DNI = /^\d{1,8}[A-Z]$/;
const NIE = /^[XYZ]\d{1,8}[A-Z]$/;
const EMAIL = /[A-Za-z0-9][A-Za-z0-9._+&-]*@(?:[A-Za-z0-9][A-Za-z0-9-]*[A-Za-z0-9]\.)+[A-Za-z]{2,}$/;

const isEmail = (text: string) => EMAIL.test(text);

export const basicRequiredValidator: Validator = (text) => (text ? "" : TR(I18nConstants.TR_CAMPO_OBLIGATORIO));

export const emailValidator: Validator = (text) =>
  basicRequiredValidator(text) || (isEmail(text) ? "" : TR(I18nConstants.TR_EL_EMAIL_NO_ES_VALIDO));

/**
 * What a member logs in with: their document or member number, or with the new member service their document or e-mail.
 */
export const userIdentificationValidation: Validator = (text) => {
  if (!text) return TR(I18nConstants.TR_CAMPO_OBLIGATORIO);
  if (!usesNewService()) return text.length < 4 ? TR(I18nConstants.TR_DNI_O_NO_SOCIO_INCORRECTO) : "";
  if (isEmail(text.toLowerCase())) return "";
  const form = /^\d/.test(text) ? DNI : NIE;
  return form.test(text.toUpperCase()) ? "" : TR(I18nConstants.TR_EMAIL_NIF_EMAIL_ERROR_FORMAT);
};

/** The document as the new member service writes it: without the zeros that fill it up. Empty for no document. */
export function removeCerosFromIdentification(text: string): string {
  if (!text || !usesNewService() || isEmail(text.toLowerCase())) return text;
  return DNI.test(text) || NIE.test(text) ? text.replace(/^([XYZ]?)0+(?=\d)/, "$1") : "";
}
