import { StyleSheet, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { MenuToolbar } from "#/ui/widgets/MenuToolbar";
import { OBAnimateDropdownButton } from "#/ui/widgets/OBAnimateDropdownButton";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TextButton } from "#/ui/widgets/TextButton";
import { Sample, Section } from "./Section";

const doNothing = () => {};

export function BarSamples() {
  const menu = () => <OBAppPopupMenu buttons={[{ text: "Renombrar lista" }, { text: "Eliminar lista" }]} />;
  return (
    <Section name="Toolbars and panels">
      <Sample state="OBToolbar">
        <OBToolbar title="Notificaciones" imgLeftOnPress={doNothing} />
      </Sample>
      <Sample state="with a search field">
        <OBToolbar title="Tiendas" imgLeftOnPress={doNothing} searchModeEnabled />
      </Sample>
      <Sample state="a title too long for its place: cut · smaller">
        <OBToolbar title="Información sobre el método de pago" imgLeftOnPress={doNothing} />
        <OBToolbar
          title="Mis datos de contacto"
          imgLeftSource={AppImages.IC_CLOSE}
          imgLeftOnPress={doNothing}
          rightCustomComponent={() => (
            <TextButton onPress={doNothing} textStyle={textStyles.smallTextButton}>
              {TR(I18nConstants.TR_GUARDAR)}
            </TextButton>
          )}
        />
      </Sample>
      <Sample state="MenuToolbar with a menu">
        <MenuToolbar
          title="Compra semanal"
          subTitle="12 productos"
          leftButtonAction={doNothing}
          rightComponent={menu}
        />
      </Sample>
      <Sample state="OBAnimateDropdownButton: tap or drag the arrow">
        <View style={styles.panel}>
          <OBAnimateDropdownButton
            buttonText="Tramitar pedido"
            onPress={doNothing}
            everShowView={OBAnimateDropdownButton.animatedCarDefaultLine("Total", "23,65 €", "bold")}
          >
            {OBAnimateDropdownButton.animatedCarDefaultLine("Productos", "19,65 €")}
            {OBAnimateDropdownButton.animatedCarDefaultLine("Gastos de envío", "4,00 €")}
          </OBAnimateDropdownButton>
        </View>
      </Sample>
    </Section>
  );
}

const styles = StyleSheet.create({
  panel: { height: 260, justifyContent: "flex-end", overflow: "hidden" },
});
