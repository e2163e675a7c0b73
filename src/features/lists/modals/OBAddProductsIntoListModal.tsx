import { ActivityIndicator, StyleSheet, Text, View } from "react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { whenInFront } from "#/core/navigation/whenInFront";
import type { TolUnavailableLine } from "#/features/cart/model/TolShoppingCart";
import { asyncAddProducts } from "#/features/cart/services/addProducts";
import { ERROR_NO_POSTAL_CODE, withCart } from "#/features/cart/services/cartEdits";
import type { VisualizationListType } from "#/features/catalogue/model/VisualizationListType";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { animateNextLayout } from "#/ui/layout/animateNextLayout";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToast } from "#/ui/toast/OBToast";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";
import { TintedImage } from "#/ui/widgets/TintedImage";
import { Touchable } from "#/ui/widgets/Touchable";
import { OBProductListCard } from "./OBProductListCard";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    OBAddProductsIntoListModal: {
      products: {
        id: number;
        quantity: number;
        /** The preparation note. */
        remark?: string;
        /** The list that the line is taken from. */
        listType?: VisualizationListType;
      }[];
      /** The question. By default it asks about a list. */
      description?: string;
      /** Products that the delivery zone does not have. If given, the modal only names them. */
      iUnavailableLines?: TolUnavailableLine[];
    };
  }
}

type State = {
  isLoading: boolean;
  /** Whether the preparation notes go with the lines. */
  includeDescriptions: boolean;
  /** The added products that the delivery zone does not have. */
  noZoneAvailableListProducts?: TolUnavailableLine[];
};

/** Adds many products to the cart at once, and names those that the delivery zone does not have. */
export class OBAddProductsIntoListModal extends OBBaseModal<"OBAddProductsIntoListModal", State> {
  override state: State = { isLoading: false, includeDescriptions: true };

  override backHandler = () => this.state.isLoading;

  override onBackPressed() {
    if (!this.state.isLoading) super.onBackPressed();
  }

  private closeAndThen(next: () => void) {
    whenInFront(this.props.navigation, () => {
      this.props.navigation.goBack();
      next();
    });
  }

  private add = async () => {
    const { includeDescriptions } = this.state;
    const lines = this.props.route.params.products.map((line) => ({
      ...line,
      remark: (includeDescriptions && line.remark) || "",
    }));
    animateNextLayout("easeInEaseOut");
    this.setState({ isLoading: true });
    try {
      const answer = await asyncAddProducts(lines);
      const unavailable = answer?.productsData?.unavailableLines?.filter(({ id }) => id) ?? [];
      if (unavailable.length > 0) {
        this.setState({ isLoading: false, noZoneAvailableListProducts: unavailable });
        return;
      }
      this.closeAndThen(() => OBToast.show(TR(I18nConstants.TR_PRODUCTOS_ANYADIDOS_AL_CARRITO)));
    } catch (failure) {
      if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
      this.closeAndThen(() => {
        if (failure === ERROR_NO_POSTAL_CODE)
          withCart(() => navigate(EModalConstants.OBADD_PRODUCTS_INTO_LIST_MODAL, this.props.route.params));
        else DialogUtils.showDialog(TR(I18nConstants.TR_ERROR_NO_SE_HAN_PODIDO_ANYADIR_LOS_PRODUCTOS_AL_CARRITO));
      });
    }
  };

  override renderContent() {
    const { description, iUnavailableLines = [] } = this.props.route.params;
    const { isLoading, noZoneAvailableListProducts: unavailable = iUnavailableLines } = this.state;
    const isReport = unavailable.length > 0;
    const text = isReport
      ? TR(I18nConstants.TR_LOS_SIGUENTES_PRODUCTOS_NO_SE_HAN_PODIDO_ANYADIR_AL_CARRITO_PORQUE)
      : description || TR(I18nConstants.TR_QUIERES_ANYADIR_AL_CARRITO_LOS_PRODUCTOS_DE_LA_LISTA);
    return (
      <>
        <Text accessibilityRole="header" style={this.getTitleStyle()}>
          {TR(isReport ? I18nConstants.TR_LO_SENTIMOS : I18nConstants.TR_ANYADIR_AL_CARRITO)}
        </Text>
        <Text style={this.getDescriptionStyle(isReport ? styles.reportText : styles.text)}>{text}</Text>
        {unavailable.map((line) => (
          <OBProductListCard key={line.id} product={line} />
        ))}
        {isLoading && <ActivityIndicator size="large" color={AppColors.ORANGE_F8951D} style={styles.loading} />}
        {!isLoading && isReport && (
          <OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={() => this.onBackPressed()} style={styles.accept} />
        )}
        {!isLoading && !isReport && this.renderQuestion()}
      </>
    );
  }

  private renderQuestion() {
    const { includeDescriptions } = this.state;
    const include = TR(I18nConstants.TR_INCLUIR_INSTRUCCIONES_DE_PREPARACION);
    return (
      <>
        {this.props.route.params.products.some(({ remark }) => remark) && (
          <Touchable
            onPress={() => this.setState({ includeDescriptions: !includeDescriptions })}
            accessibilityRole="checkbox"
            accessibilityLabel={include}
            aria-checked={includeDescriptions}
            style={styles.notes}
          >
            <TintedImage
              source={includeDescriptions ? AppImages.IC_CHECK_ACTIVE : AppImages.IC_CHECK_INACTIVE}
              style={[styles.check, includeDescriptions && styles.checked]}
            />
            <Text style={styles.notesText}>{include}</Text>
          </Touchable>
        )}
        <View style={styles.buttons}>
          <TextButton onPress={() => this.onBackPressed()}>{TR(I18nConstants.TR_CANCELAR)}</TextButton>
          <OBButton
            text={TR(I18nConstants.TR_ANYADIR_AL_CARRITO)}
            onPress={this.add}
            numberOfLines={2}
            style={styles.add}
          />
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  text: { paddingBottom: 15 },
  reportText: { paddingBottom: 5 },
  loading: { marginVertical: 15 },
  accept: { marginTop: 25 },
  notes: { minHeight: 44, flexDirection: "row", alignItems: "center", gap: 12 },
  notesText: { ...textStyles.small, flex: 1, color: AppColors.TEXT_3A3A41 },
  check: { width: 20, height: 20, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
  checked: { tintColor: AppColors.ORANGE_F8951D },
  buttons: { flexDirection: "row", alignItems: "center", gap: 20, marginTop: 10 },
  add: { flex: 1 },
});
