import { useState } from "react";
import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { CommonUtils } from "#/ui/format/CommonUtils";
import type { UserEntity } from "../../model/UserEntity";
import { emailValidator } from "../../services/validators";

const noErrors = { tlfFijoError: "", tlfMobilError: "", tlfTiendaError: "", emailError: "" };
const emptyForm = { tlfFijo: "", tlfMobil: "", tlfTienda: "", email: "", ...noErrors };

/** The phone on which the online store reaches the member. */
export const heldStorePhone = () => AppStore.getState().TolUserDataReducer.personalInfo?.phone1 ?? "";

/** How the club and the online store reach the member. */
export function useContactForm() {
  const [fields, setFields] = useState(emptyForm);
  const { tlfFijo, tlfMobil, tlfTienda, email } = fields;
  const change = (changes: Partial<typeof emptyForm>) => setFields((current) => ({ ...current, ...changes }));

  return {
    ...fields,
    onChangeTextTlfFijo: (text: string) => change({ tlfFijo: text, tlfFijoError: "" }),
    onChangeTlfMobil: (text: string) => change({ tlfMobil: text, tlfMobilError: "" }),
    onChangeTextTlfTienda: (text: string) => change({ tlfTienda: text, tlfTiendaError: "" }),
    onChangeTextEmail: (text: string) => change({ email: text, emailError: "" }),

    /** Shows the phone that the online store holds, unless another one was typed meanwhile. */
    onStorePhoneLoaded: (phone: string, before: string) =>
      setFields((current) => (current.tlfTienda === before ? { ...current, tlfTienda: phone } : current)),

    resetForm(member?: UserEntity) {
      const { telefono, movil, email } = member?.datosPersonales.contacto ?? {};
      change({
        tlfFijo: telefono ?? "",
        tlfMobil: movil ?? "",
        tlfTienda: heldStorePhone(),
        email: email ?? "",
        ...noErrors,
      });
    },

    /** Marks the fields that keep the form from being saved, and tells whether there are none. */
    mandatoryFieldsAreFilled() {
      const phoneError = (isValid: boolean) => (isValid ? "" : TR(I18nConstants.TR_INTRODUCE_UN_TELEFONO_VALIDO));
      const { isValidPhoneNumber } = CommonUtils;
      const errors = {
        tlfFijoError: phoneError(!tlfFijo || isValidPhoneNumber(tlfFijo)),
        tlfMobilError: phoneError(!tlfMobil || isValidPhoneNumber(tlfMobil)),
        tlfTiendaError: phoneError(tlfTienda === heldStorePhone() || isValidPhoneNumber(tlfTienda)),
        emailError: email && emailValidator(email) ? TR(I18nConstants.TR_INTRODUCE_UN_EMAIL_VALIDO) : "",
      };
      change(errors);
      const hasContact = !!(tlfFijo || tlfMobil || email);
      if (!hasContact) {
        DialogUtils.showErrorDialog(
          TR(I18nConstants.TR_ERROR_ES_NECESARIO_QUE_COMPLETE_ALGUNA_DE_LAS_OPCIONES_DE_CONTACTO),
          TR(I18nConstants.TR_DATOS_DE_CONTACTO),
        );
      }
      return hasContact && Object.values(errors).every((error) => !error);
    },
  };
}
