import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { InputSelector } from "./InputSelector";
import type { AddressForm } from "./useAddressForm";

type Props = { addressForm: AddressForm; disabled: boolean };

export function ProvinceSelector({ addressForm, disabled }: Props) {
  const { provincia, provinciaInicial, provinceList, setprovincia } = addressForm;
  return (
    <InputSelector
      label={TR(I18nConstants.TR_PROVINCIA)}
      value={(disabled ? provinciaInicial : provincia)?.name}
      list={provinceList.map((province) => ({ text: province.name, onPress: () => setprovincia(province) }))}
      isLoading={!disabled && addressForm.loadingCitiesAndProvincesList}
      disabled={disabled}
      error={addressForm.provinciaError}
    />
  );
}
