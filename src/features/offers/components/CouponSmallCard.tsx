/*
 * Draws the small card that stands for one coupon in a row. CouponSmallCard turns the coupon into
 * texts, a badge and an action button, and hands them to SmallItemCart, which does the layout and
 * knows nothing about coupons. The press handler goes both to the card and, as the default, to the
 * button. Width and minimum height are exported so that a list can plan its row with the same
 * measures.
 */
import type { ReactNode } from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import type { VisualizationListType } from "#/features/catalogue/model/VisualizationListType";
import { useAppSize } from "#/ui/layout/useAppSize";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { FittedText } from "#/ui/widgets/FittedText";
import { OBImage } from "#/ui/widgets/OBImage";
import { useCouponName } from "../hooks/coupons";
import { type CouponEntity, ECouponGroup } from "../model/CouponEntity";
import { CouponEntityFormatter } from "../services/CouponEntityFormatter";
import { OfferActionButton } from "./OfferActionButton";

/** The round badge on a card's picture. */
export function IconWhitButtonCircleLabel({
  icon,
  style,
}: {
  icon: ImageSourcePropType;
  /**
   * Comes after the badge's own style, so it can override the place in the top left corner or the
   * size of 45.
   */
  style?: StyleProp<ImageStyle>;
}) {
  return <Image source={icon} style={[styles.badge, style]} />;
}

type ItemProps = {
  onPress: () => void;
  image?: ImageSourcePropType;
  icon?: ImageSourcePropType;
  /**
   * Also what a screen reader says for the whole card. When it is empty a space is drawn, so the
   * line keeps its height.
   */
  subtitle: string;
  /** Before the value, in smaller letters. */
  label: string;
  /**
   * Nested in the same FittedText as the label, so the minimum scale of 0.7 applies to both as one
   * text.
   */
  footerText: string;
  footer: ReactNode;
  labelValueViewStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
};

/**
 * useLines is called inside the markup. As a hook it has to run on every render, so keep it out of
 * conditions.
 */
export function SmallItemCart(props: ItemProps) {
  const { onPress, image, icon, subtitle, label, footerText, footer, labelValueViewStyle, style } = props;
  return (
    <BaseCard onPress={onPress} accessibilityLabel={subtitle} style={[styles.card, style]}>
      <OBImage source={image} resizeMode="contain" style={styles.picture} />
      <Text style={styles.name} numberOfLines={useLines(3)} maxFontSizeMultiplier={1.7}>
        {subtitle || " "}
      </Text>
      <View style={[styles.worth, labelValueViewStyle]}>
        <FittedText minimumFontScale={0.7} style={styles.label}>
          {label ? `${label} ` : ""}
          <Text style={styles.value}>{footerText}</Text>
        </FittedText>
      </View>
      <View style={styles.footer}>{footer}</View>
      {icon && <IconWhitButtonCircleLabel icon={icon} />}
    </BaseCard>
  );
}

/** Depends on the app's width. Larger text needs wider cards. */
export function useSmallCardWidth() {
  const { width } = useAppSize();
  const { fontScale } = useWindowDimensions();
  // The base is 40% of the app's width, at most 200, and the font scale counts between 1 and 1.5.
  // A width of 390 at scale 1.3 gives 156 * 1.3 = 202.8; a width of 600 at scale 2 gives 200 * 1.5
  // = 300, the widest possible. Text smaller than normal doesn't narrow the card.
  return Math.min(width * 0.4, 200) * Math.min(Math.max(fontScale, 1), 1.5);
}

/** The height of a card whose name takes two lines. */
export const smallCardHeight = 252;

type Props = {
  coupon: CouponEntity;
  onPress: (coupon: CouponEntity) => void;
  /** The card's place in its list, counted from 0. */
  index?: number;
  /**
   * Goes to the action button together with the card's index. Left out, the button gets neither.
   */
  visualizationListType?: VisualizationListType;
};

/** A savings coupon or a favourites offer, with what puts its product into the cart. */
export function CouponSmallCard({ coupon, onPress, index = 0, visualizationListType }: Props) {
  // The label may be empty. Then the value stands alone in a light blue box that is only as wide
  // as its text, through the free style below.
  const { label, value } = CouponEntityFormatter.getCouponDiscountDescription(coupon);
  return (
    <SmallItemCart
      onPress={() => onPress(coupon)}
      image={{ uri: coupon.image }}
      icon={coupon.source === ECouponGroup.FAVOURITES ? AppImages.IC_PINK_STAR : AppImages.IC_PERCENTAGE_BLUE}
      subtitle={useCouponName(coupon)}
      label={label}
      footerText={value}
      footer={
        <OfferActionButton
          coupon={coupon}
          defaultOnPress={() => onPress(coupon)}
          visualizationList={visualizationListType && { type: visualizationListType, position: index }}
          style={styles.action}
        />
      }
      labelValueViewStyle={!label && styles.free}
      style={{ width: useSmallCardWidth() }}
    />
  );
}

/**
 * The auto margin above worth takes up the spare height, which pushes the value and the button to
 * the bottom however many lines the name has. An undefined lineHeight cancels one that comes with
 * the spread text style, so it doesn't stay fixed while the text shrinks.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, minHeight: smallCardHeight, padding: 10, paddingBottom: 15 },
  picture: { width: "100%", height: AppFontSizes.SIZE_IMAGE_ICON },
  badge: { position: "absolute", top: 6, left: 6, width: 45, height: 45, resizeMode: "contain" },
  name: { ...textStyles.productName, marginTop: 9 },
  // What a coupon is worth stands at the same height on all cards of a row.
  worth: { marginTop: "auto", minHeight: 24, justifyContent: "center" },
  label: { ...textStyles.small, color: AppColors.TEXT_3A3A41, lineHeight: undefined },
  value: { ...textStyles.price, fontSize: AppFontSizes.SIZE_18, lineHeight: undefined },
  free: { alignSelf: "flex-start", paddingHorizontal: 8, borderRadius: 6, backgroundColor: AppColors.BLUE_E5FBFF },
  footer: { flexDirection: "row", minHeight: 41, marginTop: 5 },
  action: { flex: 1, width: "auto", paddingVertical: 9.5 },
});
