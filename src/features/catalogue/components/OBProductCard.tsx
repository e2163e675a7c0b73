/*
 * Draws a store product as a card: picture, brand, name, prices, marks in the corners, and the
 * controls for cart and lists. The card works out its content from the product, while the controls
 * are a component of their own that follows the product's line in the cart. Adding runs from the
 * quantity selector through a callback of the card, which supplies the tracking data. Fixed
 * heights for most parts keep the cards of a row aligned.
 */
import { StyleSheet, Text, useWindowDimensions, View } from "react-native";
import type { AnalyticsEvent } from "#/core/analytics/AnalyticsTracker";
import { CartQuantitySelector } from "#/features/cart/components/CartQuantitySelector";
import { useSelectedProductInfoById } from "#/features/cart/hooks/cartSelectors";
import { addProductOrOpenNotesModal } from "#/features/cart/use-cases/quantitySteps";
import { AddProductIntoListButton } from "#/features/lists/components/AddProductIntoListButton";
import { StringUtils } from "#/ui/format/StringUtils";
import { linesAt } from "#/ui/layout/useLines";
import { useStableCallback } from "#/ui/layout/useStableCallback";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { OBImage } from "#/ui/widgets/OBImage";
import { useProductPicture } from "../hooks/useProductPicture";
import { getProductPrice } from "../model/productPrices";
import type { TolProduct } from "../model/TolProduct";
import type { VisualizationListType } from "../model/VisualizationListType";
import { getPriceByUnit } from "../services/getPriceByUnit";
import { TolUtils } from "../services/TolUtils";
import { OBProductChangeNotesButton } from "./OBProductChangeNotesButton";
import { OBProductDiscountImage } from "./OBProductDiscountImage";
import { OBShowProductPriceText } from "./OBShowProductPriceText";
import { MarkImage, OBNewProductImage, OBProductEcoFilterImage } from "./ProductMarks";

type Props = {
  product: TolProduct;
  /** The card's place in its list, counted from 0. */
  index: number;
  onPress?: (product: TolProduct, index: number) => void;
  /** The list that the product goes into the cart from. */
  visualizationListType?: VisualizationListType;
  /** Tracked in place of the usual event when the product is added. */
  analyticsAddProductEvent?: AnalyticsEvent;
};

/** Larger letters would break the longer words of a card. */
const LARGEST_NAME = 1.35;

/** A product of the online store, with what puts it into the cart or on a list. */
export function OBProductCard({ product, index, onPress, visualizationListType, analyticsAddProductEvent }: Props) {
  // The brand may be missing. Its line then stays empty but keeps its height of 16, and the filter
  // in the spoken label avoids a leading comma: without a brand, "Pan 1" is read as just that.
  const { brand, description, novelty } = product.productData;
  const open = useStableCallback(() => onPress?.(product, index));
  // Also serves as the image's key. A list hands its cells on to other products, and a new address
  // then mounts a new image instead of reusing the one that showed the former product.
  const address = useProductPicture(product);
  // Drawn only if there is one. It shares the top right corner with the mark for new products, so
  // with both it moves down from 6 to 47.
  const weight = TolUtils.getInstance().getProductTypeImage(product);
  const prices = getProductPrice(product);
  // Sets the least height of the name, capped like its letters: a scale of 1.2 gives 36 × 1.2 =
  // 43.2, while 2 gives no more than 36 × 1.35 = 48.6. Brand and unit price do not scale at all,
  // since their lines are fixed at 16 and larger letters would not fit.
  const { fontScale } = useWindowDimensions();
  // Without `onPress` the base card gets undefined and not an idle function, so it can tell that
  // there is nothing to open. The position for tracking is sent only along with a list type; the
  // test is on the type, so the first card's index 0 is not lost. A product without `priceData`
  // gets an empty view of the controls' height: nothing can be added, yet the card stays as high
  // as its neighbours.
  return (
    <BaseCard
      onPress={onPress && open}
      accessibilityLabel={[brand?.name, description].filter(Boolean).join(", ")}
      style={styles.card}
    >
      <OBImage key={address} source={{ uri: address }} resizeMode="contain" style={styles.picture} />
      <Text style={styles.brand} numberOfLines={1} allowFontScaling={false}>
        {brand?.name}
      </Text>
      <Text
        style={[styles.name, { minHeight: 36 * Math.min(fontScale, LARGEST_NAME) }, fontScale > 1 && styles.grown]}
        numberOfLines={linesAt(fontScale, 2)}
        maxFontSizeMultiplier={LARGEST_NAME}
      >
        {StringUtils.keepAmountsWhole(description)}
      </Text>
      <Text style={styles.unitPrice} numberOfLines={1} allowFontScaling={false}>
        {getPriceByUnit(product)}
      </Text>
      <OBShowProductPriceText
        {...prices}
        show={!!(prices.price || prices.offerPrice)}
        textSizeOldPrice={AppFontSizes.SIZE_14}
        style={styles.price}
      />
      {product.priceData ? (
        <Controls
          product={product}
          onAdd={() =>
            addProductOrOpenNotesModal(
              product,
              analyticsAddProductEvent,
              visualizationListType && { position: index, type: visualizationListType },
            )
          }
        />
      ) : (
        <View style={styles.controls} />
      )}
      <OBProductDiscountImage product={product} showCouponLabel style={styles.discount} />
      {novelty && <OBNewProductImage imageStyle={styles.new} />}
      {!!weight && <MarkImage source={weight} style={[styles.weight, novelty && styles.belowNew]} />}
      <OBProductEcoFilterImage product={product} imageSize={40} style={styles.eco} />
    </BaseCard>
  );
}

/**
 * Kept apart from the card so that a change of the cart line renders only this part again, not the
 * picture, prices and marks.
 */
function Controls({ product, onAdd }: { product: TolProduct; onAdd: () => void }) {
  // Empty while the product is not in the cart. Its presence switches the layout below, and its
  // remarks tell the notes button whether something is already written.
  const line = useSelectedProductInfoById(product.id);
  // The list button stands beside the selector until the product is in the cart. Then it leaves
  // that row, which gives the selector the full width, and returns in a second row next to the
  // notes button, but only for products that take notes.
  return (
    <>
      <View style={styles.controls}>
        {!line && <AddProductIntoListButton product={product} />}
        <CartQuantitySelector product={product} onPressAdd={onAdd} style={styles.selector} />
      </View>
      {line && TolUtils.getInstance().haveProductNotes(product) && (
        <View style={styles.notes}>
          <AddProductIntoListButton product={product} />
          <View style={styles.line} />
          <OBProductChangeNotesButton product={product} remarks={line.remarks} style={styles.notesButton} />
        </View>
      )}
    </>
  );
}

/**
 * The marks at the right are placed so that they do not overlap: a weight mark moved to 47 ends at
 * 47 + 25 = 72, just above the eco mark at 74. The row for notes adds 45 to the card when it
 * appears.
 */
const styles = StyleSheet.create({
  card: { flex: 1, padding: 10 },
  picture: { width: "100%", height: AppFontSizes.SIZE_IMAGE_ICON },
  discount: { position: "absolute", top: 6, left: 6 },
  new: { top: 6, right: 6 },
  weight: { position: "absolute", top: 6, right: 6, width: 25, height: 25 },
  belowNew: { top: 47 },
  eco: { position: "absolute", top: 74, right: 6 },
  brand: { ...textStyles.caption, fontFamily: AppFonts.Nunito_Bold, height: 16, marginTop: 8 },
  name: { ...textStyles.productName, marginTop: 1 },
  // Keeps the prices and buttons of a row on one line.
  grown: { flexGrow: 1 },
  unitPrice: { ...textStyles.caption, height: 16, marginTop: 2 },
  price: { height: 26, marginTop: 2 },
  controls: { flexDirection: "row", alignItems: "center", height: 53, marginTop: 2, gap: 5 },
  selector: { flex: 1 },
  notes: { flexDirection: "row", alignItems: "center", height: 45 },
  line: { width: 1, height: 25, marginLeft: 10, backgroundColor: AppColors.GREY_E3E3E3 },
  notesButton: { flex: 1, height: 45 },
});
