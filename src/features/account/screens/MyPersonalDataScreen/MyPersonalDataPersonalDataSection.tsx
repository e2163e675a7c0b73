import { View } from "react-native";
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { formStyles, MyPersonalDataTextInput, useFieldWidths } from "../../components/MyPersonalDataTextInput";
import type { UserEntity } from "../../model/UserEntity";
import { FormSection } from "./FormSection";

type Props = {
  member?: UserEntity;
  /** The name of the member's country. */
  descripcion_pais?: string;
};

const formatUserBirthday = (text: string) => dayjs(text, DateFormats.YYYYMMDD).format(DateFormats.DD__MM__YYYY);

const formatSex = (sex: string) => TR(sex === "M" ? I18nConstants.TR_MUJER : I18nConstants.TR_HOMBRE);

/** Who the member is. The club alone changes that. */
export function MyPersonalDataPersonalDataSection({ member, descripcion_pais }: Props) {
  const { nombre, apellido1, apellido2, documentoIdentidad, fechaNacimiento, sexo } = member?.datosPersonales ?? {};
  const { half } = useFieldWidths();
  const nombreCompleto = [nombre, apellido1, apellido2].filter(Boolean).join(" ");
  return (
    <FormSection title={TR(I18nConstants.TR_DATOS_PERSONALES)}>
      <MyPersonalDataTextInput label={TR(I18nConstants.TR_NOMBRE)} value={nombreCompleto} disabled />
      <MyPersonalDataTextInput
        label={TR(I18nConstants.TR_DOCUMENTO_DE_IDENTIDAD)}
        value={documentoIdentidad}
        disabled
      />
      <View style={formStyles.row}>
        <MyPersonalDataTextInput
          label={TR(I18nConstants.TR_FECHA_DE_NACIMIENTO)}
          value={fechaNacimiento && formatUserBirthday(fechaNacimiento)}
          disabled
          style={half}
        />
        <MyPersonalDataTextInput
          label={TR(I18nConstants.TR_SEXO)}
          value={sexo && formatSex(sexo)}
          disabled
          style={half}
        />
      </View>
      <MyPersonalDataTextInput label={TR(I18nConstants.TR_NACIONALIDAD)} value={descripcion_pais} disabled />
    </FormSection>
  );
}
