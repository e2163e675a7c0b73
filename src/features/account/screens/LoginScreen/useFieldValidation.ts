import { useState } from "react";
import { basicRequiredValidator, userIdentificationValidation, type Validator } from "../../services/validators";

/**
 * A field's error text, a function that checks the field and gives its error, and a setter for errors from elsewhere.
 */
export function useFieldValidation(value: string, validator: Validator) {
  const [error, setError] = useState("");
  const validate = () => {
    const found = validator(value);
    setError(found);
    return found;
  };
  return [error, validate, setError] as const;
}

export const useIdentificationValidation = (value: string) => useFieldValidation(value, userIdentificationValidation);
export const useRequiredValidation = (value: string) => useFieldValidation(value, basicRequiredValidator);
