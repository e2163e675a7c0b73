import { View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { formStyles, MyPersonalDataTextInput, useFieldWidths } from "../../components/MyPersonalDataTextInput";
import { FormSection } from "./FormSection";
import type { useContactForm } from "./useContactForm";

type Props = { contactForm: ReturnType<typeof useContactForm>; editMode: boolean };

const PHONE_LENGTH = 9;

export function MyPersonalDataContactSection({ contactForm, editMode }: Props) {
  const { half } = useFieldWidths();
  return (
    <FormSection title={TR(I18nConstants.TR_CONTACTO)}>
      <View style={formStyles.row}>
        <MyPersonalDataTextInput
          label={TR(I18nConstants.TR_TELEFONO)}
          value={contactForm.tlfFijo}
          onChangeText={contactForm.onChangeTextTlfFijo}
          error={contactForm.tlfFijoError}
          inputMode="tel"
          maxLength={PHONE_LENGTH}
          disabled={!editMode}
          style={half}
        />
        <MyPersonalDataTextInput
          label={TR(I18nConstants.TR_MOVIL)}
          value={contactForm.tlfMobil}
          onChangeText={contactForm.onChangeTlfMobil}
          error={contactForm.tlfMobilError}
          inputMode="tel"
          maxLength={PHONE_LENGTH}
          disabled={!editMode}
          style={half}
        />
      </View>
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_TELEFONO_CONTACTO_TIENDA_ONLINE)}
        value={contactForm.tlfTienda}
        onChangeText={contactForm.onChangeTextTlfTienda}
        error={contactForm.tlfTiendaError}
        inputMode="tel"
        disabled={!editMode}
      />
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_EMAIL)}
        value={contactForm.email}
        onChangeText={contactForm.onChangeTextEmail}
        error={contactForm.emailError}
        inputMode="email"
        autoCapitalize="none"
        disabled={!editMode}
      />
    </FormSection>
  );
}
