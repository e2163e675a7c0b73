import { View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { MyPersonalDataTextInput } from "../MyPersonalDataTextInput";
import { formStyles } from "./formStyles";
import { HouseNumberRow } from "./HouseNumberRow";
import { InputSelector } from "./InputSelector";
import { PostalCodeRow } from "./PostalCodeRow";
import { ProvinceSelector } from "./ProvinceSelector";
import type { useAddressFormV1 } from "./useAddressFormV1";

type Props = { addressForm: ReturnType<typeof useAddressFormV1>; disabled: boolean };

/** The member's address as the old member service takes it. */
export function AddressFormV1({ addressForm, disabled }: Props) {
  const { tipoVia, streetTypesList, settipoVia } = addressForm;
  const streetType = streetTypesList.find(({ tipo_via }) => tipo_via === tipoVia?.tipo_via);
  return (
    <View style={formStyles.fields}>
      <InputSelector
        label={TR(I18nConstants.TR_TIPO_DE_VIA)}
        value={streetType?.descripcion_social}
        list={streetTypesList.map((type) => ({
          text: type.descripcion_social ?? "",
          onPress: () => settipoVia(type),
        }))}
        isLoading={addressForm.isLoadingInitialData}
        disabled={disabled}
      />
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_NOMBRE_DE_LA_VIA)}
        value={addressForm.nombreVia}
        onChangeText={addressForm.setnombreVia}
        error={addressForm.nombreViaError}
        autoCapitalize="words"
        disabled={disabled}
      />
      <HouseNumberRow addressForm={addressForm} disabled={disabled} doorMaxLength={2} />
      <PostalCodeRow addressForm={addressForm} disabled={disabled} />
      <ProvinceSelector addressForm={addressForm} disabled={disabled} />
    </View>
  );
}
