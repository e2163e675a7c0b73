import { View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Touchable } from "#/ui/widgets/Touchable";
import { MyPersonalDataTextInput } from "../MyPersonalDataTextInput";
import { formStyles } from "./formStyles";
import { HouseNumberRow } from "./HouseNumberRow";
import { PostalCodeRow } from "./PostalCodeRow";
import { ProvinceSelector } from "./ProvinceSelector";
import type { useAddressFormV2 } from "./useAddressFormV2";

type Props = { addressForm: ReturnType<typeof useAddressFormV2>; disabled: boolean };

/** The member's address as the new member service takes it. */
export function AddressFormV2({ addressForm, disabled }: Props) {
  const { nombreVia, nombreViaError, tipoVia } = addressForm;
  const streetLabel = TR(I18nConstants.TR_NOMBRE_DE_LA_VIA);
  return (
    <View style={formStyles.fields}>
      <PostalCodeRow addressForm={addressForm} disabled={disabled} />
      <ProvinceSelector addressForm={addressForm} disabled={disabled} />
      <Touchable
        onPress={addressForm.onPressViaName}
        disabled={disabled}
        accessibilityLabel={[streetLabel, nombreVia, nombreViaError].filter(Boolean).join(". ")}
      >
        <MyPersonalDataTextInput
          label={streetLabel}
          value={nombreVia}
          error={nombreViaError}
          disabled={disabled}
          isPressed
        />
      </Touchable>
      <MyPersonalDataTextInput label={TR(I18nConstants.TR_TIPO_DE_VIA)} value={tipoVia?.descripcion_social} disabled />
      <HouseNumberRow addressForm={addressForm} disabled={disabled} numberMaxLength={4} doorMaxLength={3} />
    </View>
  );
}
