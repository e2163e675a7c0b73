import type { ComponentProps } from "react";
import { View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { PickerField } from "#/ui/widgets/PickerField";
import { Touchable } from "#/ui/widgets/Touchable";
import { formStyles, MyPersonalDataTextInput, useFieldWidths } from "../MyPersonalDataTextInput";
import type { AddressForm, AddressFormStateV1, AddressFormStateV2 } from "./useAddressForm";

type Props<Form = AddressForm> = { addressForm: Form; disabled: boolean };

/** The member's address as the old member service takes it. */
export function AddressFormV1({ addressForm, disabled }: Props<AddressFormStateV1>) {
  return (
    <View style={formStyles.fields}>
      <InputSelector
        label={TR(I18nConstants.TR_TIPO_DE_VIA)}
        value={addressForm.streetType?.descripcion_social}
        list={addressForm.streetTypesList.map((type) => ({
          text: type.descripcion_social ?? "",
          onPress: () => addressForm.settipoVia(type),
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
      <HouseNumberRow addressForm={addressForm} disabled={disabled} limits={{ puerta: 2 }} />
      <PostalCodeRow addressForm={addressForm} disabled={disabled} />
      <ProvinceSelector addressForm={addressForm} disabled={disabled} />
    </View>
  );
}

/** The member's address as the new member service takes it. */
export function AddressFormV2({ addressForm, disabled }: Props<AddressFormStateV2>) {
  const { nombreVia, nombreViaError, tipoVia, streetType } = addressForm;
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
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_TIPO_DE_VIA)}
        value={(streetType ?? tipoVia)?.descripcion_social}
        disabled
      />
      <HouseNumberRow addressForm={addressForm} disabled={disabled} limits={{ numeroCalle: 4, puerta: 3 }} />
    </View>
  );
}

const HOUSE_FIELDS = [
  { name: "numeroCalle", label: I18nConstants.TR_NUMERO },
  { name: "escalera", label: I18nConstants.TR_ESCALERA },
  { name: "piso", label: I18nConstants.TR_PISO },
  { name: "puerta", label: I18nConstants.TR_PUERTA },
] as const;

type HouseField = (typeof HOUSE_FIELDS)[number]["name"];

/** Where in the street the member lives. */
function HouseNumberRow({ addressForm, disabled, limits }: Props & { limits: Partial<Record<HouseField, number>> }) {
  const { quarter } = useFieldWidths();
  const maxLengths: Partial<Record<HouseField, number>> = { escalera: 2, piso: 2, ...limits };
  return (
    <View style={formStyles.row}>
      {HOUSE_FIELDS.map(({ name, label }) => (
        <MyPersonalDataTextInput
          key={name}
          label={TR(label)}
          value={addressForm[name]}
          onChangeText={(text) => addressForm.change({ [name]: text })}
          inputMode={name === "numeroCalle" ? "numeric" : undefined}
          maxLength={maxLengths[name]}
          disabled={disabled}
          style={quarter}
        />
      ))}
    </View>
  );
}

function PostalCodeRow({ addressForm, disabled }: Props) {
  const { third, twoThirds } = useFieldWidths();
  const { poblacion, citiesList, setpoblacion } = addressForm;
  return (
    <View style={formStyles.row}>
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_CODIGO_POSTAL)}
        value={addressForm.codigoPostal}
        onChangeText={addressForm.setcodigoPostal}
        error={addressForm.codigoPostalError}
        inputMode="numeric"
        disabled={disabled}
        style={third}
      />
      <InputSelector
        label={TR(I18nConstants.TR_POBLACION)}
        value={poblacion?.name}
        list={citiesList.map((town) => ({ text: town.name, onPress: () => setpoblacion(town) }))}
        onPressEmpty={addressForm.askForPlacesAgain}
        isLoading={!disabled && addressForm.loadingCitiesAndProvincesList}
        disabled={disabled}
        error={addressForm.poblacionError}
        style={twoThirds}
      />
    </View>
  );
}

function ProvinceSelector({ addressForm, disabled }: Props) {
  const { provincia, provinciaInicial, provinceList, setprovincia } = addressForm;
  return (
    <InputSelector
      label={TR(I18nConstants.TR_PROVINCIA)}
      value={(disabled ? provinciaInicial : provincia)?.name}
      list={provinceList.map((province) => ({ text: province.name, onPress: () => setprovincia(province) }))}
      onPressEmpty={addressForm.askForPlacesAgain}
      isLoading={!disabled && addressForm.loadingCitiesAndProvincesList}
      disabled={disabled}
      error={addressForm.provinciaError}
    />
  );
}

/** A picker in the form of the member's data. */
const InputSelector = (props: ComponentProps<typeof PickerField>) => <PickerField keepsLabelAbove {...props} />;
