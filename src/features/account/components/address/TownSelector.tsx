import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { InputSelector } from "./InputSelector";
import type { AddressForm } from "./useAddressForm";

type Props = { addressForm: AddressForm; disabled: boolean };

export function TownSelector({ addressForm, disabled }: Props) {
  const { poblacion, citiesList, setpoblacion } = addressForm;
  return (
    <InputSelector
      label={TR(I18nConstants.TR_POBLACION)}
      value={poblacion?.name}
      list={citiesList.map((town) => ({ text: town.name, onPress: () => setpoblacion(town) }))}
      isLoading={!disabled && addressForm.loadingCitiesAndProvincesList}
      disabled={disabled}
      error={addressForm.poblacionError}
    />
  );
}
