import { View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { MyPersonalDataTextInput } from "../MyPersonalDataTextInput";
import { formStyles } from "./formStyles";
import { TownSelector } from "./TownSelector";
import type { AddressForm } from "./useAddressForm";

type Props = { addressForm: AddressForm; disabled: boolean };

export function PostalCodeRow({ addressForm, disabled }: Props) {
  return (
    <View style={formStyles.row}>
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_CODIGO_POSTAL)}
        value={addressForm.codigoPostal}
        onChangeText={addressForm.setcodigoPostal}
        error={addressForm.codigoPostalError}
        inputMode="numeric"
        disabled={disabled}
        style={formStyles.narrow}
      />
      <View style={formStyles.wide}>
        <TownSelector addressForm={addressForm} disabled={disabled} />
      </View>
    </View>
  );
}
