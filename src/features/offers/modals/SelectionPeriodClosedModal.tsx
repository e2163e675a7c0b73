import { StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppFonts } from "#/ui/theme/AppFonts";

/** Says that the next favourites cannot be chosen yet. */
export class SelectionPeriodClosedModal extends OBBaseModal<"SelectionPeriodClosedModal"> {
  override renderContent() {
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent()}
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(I18nConstants.TR_PERIODO_DE_SELECCION_CERRADO)}
        </Text>
        <Text style={this.getDescriptionStyle()}>{TR(I18nConstants.TR_PERIODO_DE_SELECCION_CERRADO_DESCRIPTION)}</Text>
        <Text style={this.getDescriptionStyle(styles.promise)}>
          {TR(I18nConstants.TR_ESTATE_ATENTO_EN_BREVE_ESTARA_DISPONIBLE)}
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center", paddingBottom: 10 },
  promise: { paddingBottom: 0, fontFamily: AppFonts.Nunito_Bold },
});
