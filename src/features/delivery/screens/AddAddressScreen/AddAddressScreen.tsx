import { useRef } from "react";
import { StyleSheet, Text, type TextInput, type TextInputProps, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { AppTextField } from "#/ui/widgets/AppTextField";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { PickerField } from "#/ui/widgets/PickerField";
import { type AddressFields, useAddAddressScreenController } from "./useAddAddressScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    AddAddressScreen:
      | {
          addressSelected?: { zipCode: string; street: string };
          /** Called after the address was added, in place of opening the list of addresses. */
          backOnPress?: () => void;
        }
      | undefined;
  }
}

/** The fields in the order in which the keyboard goes through them. */
const TYPED = ["street", "streetNumber", "stair", "floor", "door", "urbanization", "postalCode"] as const;
type Typed = (typeof TYPED)[number];
const SIDE_BY_SIDE: Typed[] = ["streetNumber", "stair", "floor", "door"];

/** Adds a delivery address and has the orders go there. */
export function AddAddressScreen(props: ScreenProps<"AddAddressScreen">) {
  const form = useAddAddressScreenController(props);
  const inputs = useRef<Partial<Record<Typed, TextInput | null>>>({});

  const pick = (name: keyof AddressFields) => (text: string) => ({
    text,
    onPress: () => form.change({ [name]: text }),
  });

  const renderField = (name: Typed, label: string, input?: TextInputProps & { isLoading?: boolean }) => {
    const next = TYPED[TYPED.indexOf(name) + 1];
    return (
      <AppTextField
        ref={(field) => {
          inputs.current[name] = field;
        }}
        label={label}
        keepsLabelAbove
        value={form.fields[name]}
        error={form.errors[name]}
        onChangeText={(text) => form.change({ [name]: text })}
        autoCorrect={false}
        returnKeyType={next ? "next" : "done"}
        submitBehavior={next ? "submit" : "blurAndSubmit"}
        onSubmitEditing={() => inputs.current[next]?.focus()}
        style={SIDE_BY_SIDE.includes(name) && styles.half}
        {...input}
      />
    );
  };

  return (
    <Screen
      scrolls
      toolbar={<OBToolbar title={TR(I18nConstants.TR_ANYADIR_DIRECCION)} imgLeftSource={AppImages.IC_CLOSE} />}
      style={styles.form}
    >
      <PickerField
        label={`${TR(I18nConstants.TR_TIPO_DE_VIA)}*`}
        keepsLabelAbove
        value={form.fields.streetType}
        list={form.streetTypes.map(pick("streetType"))}
        onPressEmpty={form.isLoadingStreetTypes ? () => {} : form.loadStreetTypes}
        isLoading={form.isLoadingStreetTypes}
        error={form.errors.streetType}
      />
      {renderField("street", `${TR(I18nConstants.TR_DIRECCION)}*`)}
      <View style={styles.row}>
        {renderField("streetNumber", `${TR(I18nConstants.TR_NUMERO)}*`)}
        {renderField("stair", TR(I18nConstants.TR_ESCALERA))}
      </View>
      <View style={styles.row}>
        {renderField("floor", TR(I18nConstants.TR_PISO))}
        {renderField("door", TR(I18nConstants.TR_PUERTA))}
      </View>
      {renderField("urbanization", TR(I18nConstants.TR_URBANIZACION))}
      {renderField("postalCode", `${TR(I18nConstants.TR_CODIGO_POSTAL)}*`, {
        keyboardType: "number-pad",
        isLoading: form.isPostalCodeLoading,
        onBlur: form.onLeavePostalCode,
      })}
      <AppTextField
        label={`${TR(I18nConstants.TR_PROVINCIA)}*`}
        keepsLabelAbove
        editable={false}
        value={form.fields.province}
        error={form.errors.province}
      />
      <PickerField
        label={`${TR(I18nConstants.TR_POBLACION)}*`}
        keepsLabelAbove
        value={form.fields.city}
        list={form.cities.map(pick("city"))}
        error={form.errors.city}
      />
      <Text style={textStyles.caption}>{TR(I18nConstants.TR_CAMPOS_OBLIGATORIOS)}</Text>
      <OBButton text={TR(I18nConstants.TR_ANYADIR_NUEVA_DIRECCION)} isLoading={form.isLoading} onPress={form.submit} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  form: { gap: 25, paddingTop: 10 },
  row: { flexDirection: "row", gap: 15 },
  half: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
