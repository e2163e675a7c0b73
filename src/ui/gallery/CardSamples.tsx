import { StyleSheet, Text } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { CheckedRowWithButton } from "#/ui/widgets/CheckedRowWithButton";
import { OBCard } from "#/ui/widgets/OBCard";
import { WarningBox } from "#/ui/widgets/WarningBox";
import { WarningBoxWithTitle } from "#/ui/widgets/WarningBoxWithTitle";
import { Sample, Section } from "./Section";

const doNothing = () => {};

export function CardSamples() {
  const text = <Text style={textStyles.body}>{TR(I18nConstants.TR_EN_PROCESO_COMPRAS_DEL_MES_NO_ACTUALIZADAS)}</Text>;
  return (
    <Section name="Cards and boxes">
      <Sample state="OBCard">
        <OBCard style={styles.even}>{text}</OBCard>
      </Sample>
      <Sample state="BaseCard, pressable">
        <BaseCard onPress={doNothing}>{text}</BaseCard>
      </Sample>
      <Sample state="loading">
        <BaseCard loading>{text}</BaseCard>
      </Sample>
      <Sample state="WarningBox">
        <WarningBox>{text}</WarningBox>
      </Sample>
      <Sample state="WarningBoxWithTitle">
        <WarningBoxWithTitle
          title={TR(I18nConstants.TR_LO_SENTIMOS)}
          body={TR(I18nConstants.TR_HAS_ALCANZADO_LA_CANTIDAD_MAXIMA_PARA_ESTE_PRODUCTO)}
        />
      </Sample>
      <Sample state='type "GREY"'>
        <WarningBoxWithTitle type="GREY" title={TR(I18nConstants.TR_LO_SENTIMOS)} />
      </Sample>
      <Sample state="CheckedRowWithButton: added, with a link, link alone">
        <CheckedRowWithButton isAdded text="Lote aplicado" />
        <CheckedRowWithButton
          isAdded
          text="Lote aplicado"
          textButton={TR(I18nConstants.TR_CAMBIAR)}
          onPress={doNothing}
        />
        <CheckedRowWithButton textButton={TR(I18nConstants.TR_CAMBIAR)} onPress={doNothing} />
      </Sample>
    </Section>
  );
}

const styles = StyleSheet.create({ even: { padding: 15 } });
