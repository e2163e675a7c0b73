import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BorderedButton } from "#/ui/widgets/BorderedButton";
import { CheckboxButton } from "#/ui/widgets/CheckboxButton";
import { FloatButton } from "#/ui/widgets/FloatButton";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBRadioButton } from "#/ui/widgets/OBRadioButton";
import { OBSwitch } from "#/ui/widgets/OBSwitch";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { RoundedButton } from "#/ui/widgets/RoundedButton";
import { TextButton } from "#/ui/widgets/TextButton";
import { Sample, Section } from "./Section";

const doNothing = () => {};

export function ButtonSamples() {
  const [isChecked, setIsChecked] = useState(true);
  const [channel, setChannel] = useState("Online");
  return (
    <Section name="Buttons">
      <Sample state="OBButton">
        <OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={doNothing} />
      </Sample>
      <Sample state="image">
        <OBButton text={TR(I18nConstants.TR_ANYADIR)} image={AppImages.IC_ADD} onPress={doNothing} />
      </Sample>
      <Sample state="enabled false: still takes presses">
        <OBButton text={TR(I18nConstants.TR_ACEPTAR)} enabled={false} onPress={doNothing} />
      </Sample>
      <Sample state="enabled false, touchable: off">
        <OBButton text={TR(I18nConstants.TR_ACEPTAR)} enabled={false} touchable onPress={doNothing} />
      </Sample>
      <Sample state="isLoading">
        <OBButton text={TR(I18nConstants.TR_ACEPTAR)} isLoading onPress={doNothing} />
      </Sample>
      <Sample state="a long label: one line · numberOfLines 0">
        <View style={styles.column}>
          <OBButton text={TR(I18nConstants.TR_SI_HAS_GENERADO_CHECHE_CON, "junio")} onPress={doNothing} />
          <OBButton
            text={TR(I18nConstants.TR_SI_HAS_GENERADO_CHECHE_CON, "junio")}
            numberOfLines={0}
            onPress={doNothing}
          />
        </View>
      </Sample>
      <Sample state="BorderedButton (half a row)">
        <View style={styles.row}>
          <BorderedButton text={TR(I18nConstants.TR_INICIAR_SESION)} onPress={doNothing} />
        </View>
      </Sample>
      <Sample state="TextButton: plain, underline, loading">
        <View style={styles.row}>
          <TextButton onPress={doNothing}>{TR(I18nConstants.TR_CANCELAR)}</TextButton>
          <TextButton underline onPress={doNothing}>
            {TR(I18nConstants.TR_CANCELAR)}
          </TextButton>
          <TextButton loading onPress={doNothing}>
            {TR(I18nConstants.TR_CANCELAR)}
          </TextButton>
        </View>
      </Sample>
      <Sample state="RoundedButton, OBTouchableImage: cross, floating">
        <View style={styles.row}>
          <RoundedButton
            image={AppImages.IC_PLUS}
            accessibilityLabel={TR(I18nConstants.TR_ANYADIR)}
            iconStyle={styles.white}
            style={styles.orange}
            onPress={doNothing}
          />
          <RoundedButton text="Ver" textStyle={styles.buttonText} style={styles.orange} onPress={doNothing} />
          <OBTouchableImage />
          <OBTouchableImage fabButton />
        </View>
      </Sample>
      <Sample state="CheckboxButton: to toggle, without onPress">
        <View style={styles.row}>
          <CheckboxButton
            accessibilityLabel="Acepto las condiciones"
            isActive={isChecked}
            onPress={() => setIsChecked(!isChecked)}
          />
          <CheckboxButton accessibilityLabel="Factura" isActive />
          <CheckboxButton accessibilityLabel="Bolsas" />
        </View>
      </Sample>
      <Sample state="OBSwitch, the last one disabled">
        <View style={styles.row}>
          <OBSwitch accessibilityLabel="Ticket digital" value={isChecked} onValueChange={setIsChecked} />
          <OBSwitch accessibilityLabel="Ofertas" value disabled onValueChange={doNothing} />
        </View>
      </Sample>
      <Sample state="OBRadioButton, the last one disabled">
        <View style={styles.column}>
          {["Online", "Postal", "Ninguno"].map((name) => (
            <OBRadioButton
              key={name}
              accessibilityLabel={name}
              selected={channel === name}
              disabled={name === "Ninguno"}
              onPress={() => setChannel(name)}
            >
              <Text style={styles.radioLabel}>{name}</Text>
            </OBRadioButton>
          ))}
        </View>
      </Sample>
      <Sample state="FloatButton">
        <View style={styles.floating}>
          <FloatButton onPress={doNothing} />
        </View>
      </Sample>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 20 },
  column: { gap: 10 },
  white: { tintColor: AppColors.WHITE_FFF },
  orange: { backgroundColor: AppColors.ORANGE_F8951D },
  buttonText: { ...textStyles.rowLabel, color: AppColors.WHITE_FFF },
  radioLabel: { ...textStyles.body, marginLeft: 12 },
  floating: { height: 90 },
});
