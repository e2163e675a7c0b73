/*
 * Draws the badge that `findDiscountBadge` picks from the product, the stored coupons and
 * favourites, and the owner's options. All choosing happens there; this component only lays out
 * the result, which can hold a picture, the lines of a pack and a coloured label, each drawn only
 * if present. Since coupons and favourites are read from the store, the badge follows changes in
 * them without the owner's help.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { useAppSelector } from "#/core/state/AppStore";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { findDiscountBadge } from "#/features/offers/services/findDiscountBadge";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import type { TolProduct } from "../model/TolProduct";
import { MarkImage } from "./ProductMarks";

type Props = {
  product?: TolProduct;
  /** The coupon from which the product was opened. */
  offer?: CouponEntity;
  /** Shows the member's favourites and coupons too. */
  showCouponLabel?: boolean;
  /**
   * The side of the picture, and the least width and height of the frame and the pack box, which
   * grow if their text needs more.
   */
  imageSize?: number;
  style?: StyleProp<ViewStyle>;
};

/** The badge of a product's discount, with the saving below it; nothing where there is none. */
export function OBProductDiscountImage({ product, offer, showCouponLabel = false, imageSize = 45, style }: Props) {
  // Both selectors stand before the early return, because hooks must run in the same order on
  // every render. Each picks just its own list, so that other changes in the store do not draw the
  // badge again.
  const coupons = useAppSelector((state) => state.CouponsReducer.coupons);
  const favourites = useAppSelector((state) => state.MisFavoritosReducer.favoritesList);
  const badge = findDiscountBadge(product, coupons, favourites, { offer, showCouponLabel });
  // Leaves no frame behind: its minimum size would otherwise take up room even when empty.
  if (!badge) return null;
  const { image, pack, label } = badge;
  // The badge lies over other content, such as the picture of a product card, and without
  // `pointerEvents="none"` it would catch the touches meant for what is below. The lines of a pack
  // serve as their own keys, so they must differ from one another. Scaling is off to keep the
  // letters within the small box.
  return (
    <View pointerEvents="none" style={[styles.frame, { minWidth: imageSize, minHeight: imageSize }, style]}>
      {!!image && <MarkImage source={image} style={{ width: imageSize, height: imageSize }} />}
      {pack && (
        <View style={[styles.pack, { minWidth: imageSize, minHeight: imageSize }]}>
          {pack.map((line) => (
            <Text key={line} style={styles.packLine} allowFontScaling={false}>
              {line}
            </Text>
          ))}
        </View>
      )}
      {label && (
        <View style={[styles.pill, { borderColor: label.color }]}>
          <Text style={[styles.label, { color: label.color }]} numberOfLines={1} allowFontScaling={false}>
            {label.text}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * At the default size of 45 a pack of three lines takes 3 × 13 = 39 and fits the square. A fourth
 * makes 52, and the box grows in height.
 */
const styles = StyleSheet.create({
  frame: { alignItems: "center" },
  pack: {
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: 4,
    borderRadius: 6,
    backgroundColor: AppColors.ORANGE_F8951D,
  },
  packLine: {
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_11,
    lineHeight: 13,
    textAlign: "center",
    color: AppColors.WHITE_FFF,
    includeFontPadding: false,
  },
  pill: {
    marginTop: 2,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 30,
    backgroundColor: AppColors.WHITE_FFF,
  },
  label: textStyles.discountLabel,
});
