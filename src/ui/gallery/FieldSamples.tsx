import { useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { AppImages } from "#/ui/theme/AppImages";
import { AppTextField } from "#/ui/widgets/AppTextField";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { Sample, Section } from "./Section";

const STREET_TYPES = ["Calle", "Avenida", "Plaza", "Camino", "Carretera", "Paseo", "Ronda", "Travesía"];

export function FieldSamples() {
  const [email, setEmail] = useState("");
  const [streetType, setStreetType] = useState("");
  const arrow = () => <Image source={AppImages.IC_ARROW_DOWN} style={styles.arrow} />;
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
      <Sample state="face of a picker, in an OBAppPopupMenu">
        <OBAppPopupMenu
          accessibilityLabel={`Tipo de vía ${streetType}`}
          buttons={STREET_TYPES.map((text) => ({ text, onPress: () => setStreetType(text) }))}
        >
          <AppTextField label="Tipo de vía" value={streetType} editable={false} renderRightAccessory={arrow} />
        </OBAppPopupMenu>
      </Sample>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12, marginBottom: 20 },
  half: { flex: 1 },
  arrow: { width: 14, height: 14, resizeMode: "contain" },
});
