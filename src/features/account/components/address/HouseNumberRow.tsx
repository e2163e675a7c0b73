import { View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { MyPersonalDataTextInput } from "../MyPersonalDataTextInput";
import { formStyles } from "./formStyles";
import type { AddressForm } from "./useAddressForm";

type Props = {
  addressForm: AddressForm;
  disabled: boolean;
  numberMaxLength?: number;
  doorMaxLength: number;
};

/** Where in the street the member lives. */
export function HouseNumberRow({ addressForm, disabled, numberMaxLength, doorMaxLength }: Props) {
  const { numeroCalle, escalera, piso, puerta, change } = addressForm;
  return (
    <View style={formStyles.row}>
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_NUMERO)}
        value={numeroCalle}
        onChangeText={(text) => change({ numeroCalle: text })}
        inputMode="numeric"
        maxLength={numberMaxLength}
        disabled={disabled}
        style={formStyles.narrow}
      />
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_ESCALERA)}
        value={escalera}
        onChangeText={(text) => change({ escalera: text })}
        maxLength={2}
        disabled={disabled}
        style={formStyles.narrow}
      />
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_PISO)}
        value={piso}
        onChangeText={(text) => change({ piso: text })}
        maxLength={2}
        disabled={disabled}
        style={formStyles.narrow}
      />
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_PUERTA)}
        value={puerta}
        onChangeText={(text) => change({ puerta: text })}
        maxLength={doorMaxLength}
        disabled={disabled}
        style={formStyles.narrow}
      />
    </View>
  );
}
