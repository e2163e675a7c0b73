import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppTextField } from "#/ui/widgets/AppTextField";
import { OBSearchTextField } from "#/ui/widgets/OBSearchTextField";
import { PickerField } from "#/ui/widgets/PickerField";
import { Sample, Section } from "./Section";

const STREET_TYPES = ["Calle", "Avenida", "Plaza", "Camino", "Carretera", "Paseo", "Ronda", "Travesía"];

export function FieldSamples() {
  const [email, setEmail] = useState("");
  const [streetType, setStreetType] = useState("");
  return (
    <Section name="Text fields">
      <Sample state="AppTextField: empty until written in · error">
        <View style={styles.row}>
          <AppTextField
            style={styles.half}
            label="Email"
            placeholder="nombre@correo.es"
            value={email}
            onChangeText={setEmail}
          />
          <AppTextField style={styles.half} label="Móvil" value="60000012" error="Introduce un teléfono válido" />
        </View>
      </Sample>
      <Sample state="read-only · isLoading">
        <View style={styles.row}>
          <AppTextField style={styles.half} label="Nombre" value="Marta Ferrer Soler de la Torre" editable={false} />
          <AppTextField style={styles.half} label="Población" value="" editable={false} isLoading />
        </View>
      </Sample>
      <Sample state="PickerField: open · closed, for it has a single choice">
        <View style={styles.row}>
          <PickerField
            style={styles.half}
            label="Tipo de vía"
            value={streetType}
            list={STREET_TYPES.map((text) => ({ text, onPress: () => setStreetType(text) }))}
          />
          <PickerField style={styles.half} label="Provincia" value="València" list={[{ text: "València" }]} />
        </View>
      </Sample>
      <Sample state="OBSearchTextField">
        <OBSearchTextField
          searchText={email}
          searchPlaceholder={TR(I18nConstants.TR_BUSCAR)}
          onSearchTextChange={setEmail}
          onPressRightImage={() => setEmail("")}
          autoFocus={false}
        />
      </Sample>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12, marginBottom: 20 },
  half: { flex: 1 },
});
