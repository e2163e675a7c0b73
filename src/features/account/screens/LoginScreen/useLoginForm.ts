import { useEffect, useEffectEvent, useState } from "react";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useIdentificationValidation, useRequiredValidation } from "./useFieldValidation";

export type LoginFormState = ReturnType<typeof useLoginForm>;

/** What is typed into the login form, and its errors. A field is checked from its second change on. */
export function useLoginForm() {
  const [userIdentification, setUserIdentification] = useState("");
  const [password, setPassword] = useState("");
  const [isIdentificationTouched, setIsIdentificationTouched] = useState(false);
  const [isPasswordTouched, setIsPasswordTouched] = useState(false);
  const [userIdentificationError, validateUserIdentification, setUserIdentificationError] =
    useIdentificationValidation(userIdentification);
  const [passwordError, validatePassword, setPasswordError] = useRequiredValidation(password);

  const checkAfterChange = useEffectEvent((identification: string, secret: string) => {
    if (isIdentificationTouched || (isPasswordTouched && identification)) validateUserIdentification();
    if (isPasswordTouched || (isIdentificationTouched && secret)) validatePassword();
    if (identification) setIsIdentificationTouched(true);
    if (secret) setIsPasswordTouched(true);
  });
  useEffect(() => checkAfterChange(userIdentification, password), [userIdentification, password]);

  return {
    userIdentification,
    setUserIdentification,
    userIdentificationError,
    setUserIdentificationError,
    password,
    setPassword,
    passwordError,
    validatePassword,
    isValid: !!userIdentification && !!password && !userIdentificationError && !passwordError,

    /** Checks one field after the other and stops at the first error. */
    validatePress(onValid: () => void) {
      if (!validateUserIdentification() && !validatePassword()) onValid();
    },

    /** For a wrong name or password. The service does not say which of the two it is. */
    setCredentialsError() {
      const isNew = usesNewService();
      const key = isNew ? I18nConstants.TR_EMAIL_NIF_EMAIL_INCORRECTO : I18nConstants.TR_DNI_O_NO_SOCIO_INCORRECTO;
      setUserIdentificationError(TR(key));
      setPasswordError(TR(I18nConstants.TR_CONTRASENYA_INCORECTA));
    },
  };
}
