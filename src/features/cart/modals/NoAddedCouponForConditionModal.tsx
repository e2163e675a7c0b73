import { StyleSheet, Text, View } from "react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppImages } from "#/ui/theme/AppImages";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    NoAddedCouponForConditionModal: { error?: unknown } | undefined;
  }
}

/** Says that a discount was not applied to the cart, and why. A tap beside it closes it. */
export class NoAddedCouponForConditionModal extends OBBaseModal<"NoAddedCouponForConditionModal"> {
  override renderContent() {
    const isCartTooSmall = this.props.route.params?.error === EServiceErrorCodes.COUPON_NOT_ADDED_FOR_QUANTITY;
    return (
      <View style={styles.content}>
        {this.getHeaderImgComponent(AppImages.IC_PERCENT_GREY)}
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(I18nConstants.TR_NO_SE_HA_PODIDO_APLICAR_LA_PROMOCION)}
        </Text>
        <Text style={this.getDescriptionStyle(styles.text)}>
          {TR(
            isCartTooSmall
              ? I18nConstants.TR_EL_VALE_NO_SE_HA_PODIDO_APLICAR_PORQUE_NO_CUMPLE_CON_EL_IMPORTE_MINIMO_DE_COMPRA_REQUERIDO_PARA_SU_APLICACION
              : I18nConstants.TR_LA_PROMOCION_QUE_INTENTA_APLICAR_NO_CUMPLE_CONDICIONES,
          )}
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({ content: { alignItems: "center" }, text: { paddingBottom: 10 } });
