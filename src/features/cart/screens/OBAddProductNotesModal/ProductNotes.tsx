import { useState } from "react";
import { StyleSheet, Text, TextInput, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { AppStore } from "#/core/state/AppStore";
import { OBShowProductPriceText } from "#/features/catalogue/components/OBShowProductPriceText";
import { getProductPrice } from "#/features/catalogue/model/productPrices";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBImage } from "#/ui/widgets/OBImage";
import { CartQuantitySelector } from "../../components/CartQuantitySelector";
import { useSelectedProductInfoById } from "../../hooks/cartSelectors";
import type { CartProduct } from "../../model/TolShoppingCart";
import { updateProductInfo } from "../../services/cartEdits";

const LONGEST_NOTE = 50;

/**
 * Saves the note with the product's line in the cart. Without a line there is nothing to prepare, and nothing is saved.
 */
function saveNote(product: CartProduct, note: string) {
  const line = AppStore.getState().ShoppingCarReducer.selectedProductsInfo[product.id];
  if (!line?.quantity) return;
  AnalyticsUtils.logAddToCart(product, line.quantity);
  updateProductInfo(product, line.quantity, note);
}

type Props = { product: CartProduct; onSaved: () => void };

export function ProductNotes({ product, onSaved }: Props) {
  const { productData, media } = product;
  const [note, setNote] = useState(useSelectedProductInfoById(product.id)?.remarks ?? "");
  const uri = media?.[0]?.url ?? productData.imageURL;

  function save() {
    saveNote(product, note);
    onSaved();
    AnalyticsEvents.CARRITO.EDITAR_NOTAS_DE_PRODUCTO.eventTrack();
  }

  return (
    <>
      <View style={styles.product}>
        <OBImage source={{ uri }} resizeMode="contain" style={styles.picture} />
        <View style={styles.column}>
          <Text accessibilityRole="header" style={textStyles.sectionTitle}>
            {productData.name}
          </Text>
          <Text style={styles.description}>{StringUtils.keepAmountsWhole(productData.description)}</Text>
          <OBShowProductPriceText
            {...getProductPrice(product)}
            center
            textSizeOldPrice={AppFontSizes.SIZE_14}
            style={styles.price}
          />
          <CartQuantitySelector product={product} style={styles.quantity} />
        </View>
      </View>
      <Text style={styles.question}>{TR(I18nConstants.TR_COMO_QUIERES_QUE_TE_LO_PREPAREMOS)}</Text>
      <TextInput
        value={note}
        onChangeText={setNote}
        maxLength={LONGEST_NOTE}
        placeholder={TR(I18nConstants.TR_EJ_LO_QUIERO_CORTADO_EN_TACOS_PEQUENYOS)}
        placeholderTextColor={AppColors.TEXT_6C6A7C}
        accessibilityLabel={TR(I18nConstants.TR_COMO_QUIERES_QUE_TE_LO_PREPAREMOS)}
        multiline
        scrollEnabled={false}
        returnKeyType="done"
        submitBehavior="blurAndSubmit"
        // The browser knows only this older property.
        blurOnSubmit
        onSubmitEditing={save}
        style={styles.note}
      />
      <OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={save} style={styles.button} />
    </>
  );
}

const styles = StyleSheet.create({
  product: { flexDirection: "row", gap: 15, marginTop: 15 },
  picture: { width: 123, height: 123 },
  column: { flex: 1 },
  description: { ...textStyles.body, color: AppColors.TEXT_565466, marginTop: 5 },
  price: { alignSelf: "flex-start", marginTop: 5 },
  quantity: { width: 180, maxWidth: "100%", marginTop: 20 },
  question: { ...textStyles.toolbarTitle, marginTop: 30, marginBottom: 15 },
  note: {
    ...textStyles.body,
    minHeight: 80,
    padding: 15,
    textAlignVertical: "top",
    borderRadius: 12,
    backgroundColor: AppColors.GREY_F2F2F2,
    outlineWidth: 0,
  },
  button: { marginTop: 30 },
});
