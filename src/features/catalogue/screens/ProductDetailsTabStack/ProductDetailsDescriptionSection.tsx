/*
 * Describes a product, an offer or both: brand, name, worker, text, prices and the conditions of
 * the discount. The formatter gets both objects and picks the texts, so this component mostly
 * decides which parts have something to show. Conditions are collected as a plain list of strings
 * first and then drawn as one line each.
 */
import { Image, StyleSheet, Text, View } from "react-native";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBShowProductPriceText } from "../../components/OBShowProductPriceText";
import { PromotionDiscountLoteProductsCard } from "../../components/PromotionDiscountLoteProductsCard";
import { getProductPrice } from "../../model/productPrices";
import type { TolProduct } from "../../model/TolProduct";
import { ProductTextFormatter } from "../../services/ProductTextFormatter";

/**
 * Both may be absent, so each read below allows for undefined.
 */
type Props = { tolProduct?: TolProduct; offer?: CouponEntity };

/** When and where the discount counts, a text for each condition. */
function listConditions({ tolProduct, offer }: Props) {
  // A product decides by its price data alone, and the offer's flag counts only without one. A
  // product with price data is thus available even if the offer says false. The flag must be
  // exactly false: an undefined one adds no notice.
  const isUnavailable = tolProduct ? !tolProduct.priceData : offer?.isOnlineAvailable === false;
  // The order here is the order on the screen. Unmet conditions spread an empty array and add
  // nothing, while the explanation is always present and may be blank; trimming makes it empty so
  // that the final filter drops it. A worker's offer that is available online adds two lines. The
  // texts also serve as React keys, so they have to differ from one another.
  return [
    ProductTextFormatter.getProductDiscountExplained(tolProduct, offer).trim(),
    ...(offer?.worker && offer.isOnlineAvailable
      ? [
          ProductTextFormatter.getCouponDiscountTextForRuviziWorkers(offer),
          TR(I18nConstants.TR_VALE_CON_CANJEABLE_EN_VIVEVO),
        ]
      : []),
    ...(offer?.isOfflineAvailable === false ? [TR(I18nConstants.TR_SOLO_DISPONIBLE_PARA_COMPRA_ONLINE)] : []),
    ...(isUnavailable ? [TR(I18nConstants.TR_PRODUCTO_NO_DISPONIBLE_EN_TIENDA_ONLINE)] : []),
  ].filter(Boolean);
}

export function ProductDetailsDescriptionSection({ tolProduct, offer }: Props) {
  const brand = tolProduct?.productData?.brand?.name;
  const description = ProductTextFormatter.getProductDescription(tolProduct, offer);
  const unitPrice = ProductTextFormatter.getPriceByUnit(tolProduct);
  // Without a product this is undefined, and the price row is left out. The row needs either a
  // price or an offer price; if both are zero or missing, it does not appear.
  const prices = tolProduct && getProductPrice(tolProduct);
  // The name and the description pass through keepAmountsWhole, while the brand is only put in
  // capitals. The worker block depends on the worker's name, so a code without a name is not
  // shown; a name without a code appears alone. The unit price is put in brackets here, as the
  // formatter's text is also what tells whether there is one.
  return (
    <View style={styles.section}>
      {!!brand && <Text style={styles.brand}>{brand.toUpperCase()}</Text>}
      {/* Larger letters would break the longer words. */}
      <Text style={textStyles.pageHeading} maxFontSizeMultiplier={1.8} accessibilityRole="header">
        {StringUtils.keepAmountsWhole(ProductTextFormatter.getProductName(tolProduct, offer))}
      </Text>
      {offer?.worker?.name && (
        <View style={styles.worker}>
          <Text style={textStyles.rowLabel}>{offer.worker.name}</Text>
          {!!offer.worker.code && (
            <View style={styles.workerCode}>
              <Image source={AppImages.IC_ICONO_COD_TRABAJADOR} style={styles.workerIcon} />
              <Text style={textStyles.small}>{offer.worker.code}</Text>
            </View>
          )}
        </View>
      )}
      {!!description && <Text style={styles.description}>{StringUtils.keepAmountsWhole(description)}</Text>}
      {!!unitPrice && <Text style={styles.unitPrice}>{`(${unitPrice})`}</Text>}
      {!!(prices?.price || prices?.offerPrice) && (
        <OBShowProductPriceText
          {...prices}
          center
          textSize={AppFontSizes.SIZE_31}
          textSizeOldPrice={AppFontSizes.SIZE_14}
          style={styles.price}
        />
      )}
      <View style={styles.line} />
      {listConditions({ tolProduct, offer }).map((condition) => (
        <Text key={condition} style={styles.condition}>
          {condition}
        </Text>
      ))}
      <PromotionDiscountLoteProductsCard product={tolProduct} style={styles.bundle} />
    </View>
  );
}

/**
 * The dividing line is an empty view with a height of 1, and its margins of 20 above and 10 below
 * set the conditions apart from the prices. Each condition brings its own top margin of 3, so the
 * list needs no wrapper, and with no conditions no gap is added.
 */
const styles = StyleSheet.create({
  section: { marginHorizontal: 15 },
  brand: { ...textStyles.small, fontFamily: AppFonts.Nunito_Bold, marginBottom: 2 },
  worker: { marginTop: 10, gap: 5 },
  workerCode: { flexDirection: "row", alignItems: "center", gap: 8 },
  workerIcon: { width: 20, height: 20, resizeMode: "contain" },
  description: { ...textStyles.body, marginTop: 10, color: AppColors.TEXT_565466 },
  unitPrice: { ...textStyles.small, marginTop: 10 },
  price: { justifyContent: "flex-start", gap: 12 },
  line: { height: 1, marginTop: 20, marginBottom: 10, backgroundColor: AppColors.GREY_E3E3E3 },
  condition: { ...textStyles.caption, fontFamily: AppFonts.Nunito_Bold, marginTop: 3 },
  bundle: { marginTop: 15 },
});
