import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { StringUtils } from "#/ui/format/StringUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { FittedText } from "#/ui/widgets/FittedText";
import { OBCard } from "#/ui/widgets/OBCard";
import { OBImage } from "#/ui/widgets/OBImage";
import { Touchable } from "#/ui/widgets/Touchable";

/** A discount of the product. */
export type CardOffer = {
  image?: string;
  text?: string;
  /** How much it takes off or saves up. */
  value?: string;
  subText?: string;
  onPress?: () => void;
};

type Props = {
  onPress?: () => void;
  imageUrl?: string;
  description?: string;
  /** A short text beside the description, such as how many were bought. */
  extraTitle?: string;
  /** The brand. */
  title?: string;
  /** Says that the online store no longer sells it. */
  notAvailable?: boolean;
  /** In euros. */
  price?: number | string;
  /** Draws the control beside the price. */
  quantityComponent?: () => ReactNode;
  offerAndCouponsList?: CardOffer[];
  /** Draws the last line. */
  extraFooter?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Larger letters would break the longer words. */
const LARGEST_NAME = 1.8;

/** A product in the cart or in a placed order. */
export function TolShoppingCardBase({
  onPress,
  imageUrl,
  description,
  extraTitle,
  title,
  notAvailable,
  price,
  quantityComponent,
  offerAndCouponsList,
  extraFooter,
  style,
}: Props) {
  const amount = `${CommonUtils.formatNumber(price)}\u00A0`;
  return (
    <OBCard onPress={onPress} accessibilityLabel={description} style={[styles.card, style]}>
      {/* The card's shadow must not be cut off with the corners of its last line. */}
      <View style={styles.corners}>
        <View style={styles.main}>
          <OBImage key={imageUrl} source={{ uri: imageUrl }} resizeMode="contain" style={styles.picture} />
          <View style={styles.column}>
            <View style={styles.head}>
              <Text maxFontSizeMultiplier={LARGEST_NAME} style={styles.description}>
                {StringUtils.keepAmountsWhole(description)}
              </Text>
              {!!extraTitle && (
                <Text allowFontScaling={false} style={styles.extraTitle}>
                  {extraTitle}
                </Text>
              )}
            </View>
            <Text style={styles.title} numberOfLines={1}>
              {title || "\u00A0"}
            </Text>
            {notAvailable && (
              <Text style={styles.notAvailable}>{TR(I18nConstants.TR_PRODUCTO_NO_DISPONIBLE_EN_TIENDA_ONLINE)}</Text>
            )}
            <View style={styles.lastLine}>
              <FittedText minimumFontScale={0.5} style={styles.price}>
                {amount}
                <Text style={styles.euro}>{TR(I18nConstants.TR_EURO_ACRON)}</Text>
              </FittedText>
              {quantityComponent?.()}
            </View>
          </View>
        </View>
        {offerAndCouponsList?.map((offer, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two discounts may read alike
          <Offer key={index} {...offer} />
        ))}
        {extraFooter?.()}
      </View>
    </OBCard>
  );
}

function Offer({ image, text, value, subText, onPress }: CardOffer) {
  const line = (
    <Text style={[styles.offerText, !!onPress && styles.offerLink]}>
      {StringUtils.keepAmountsWhole(text)}
      <Text style={styles.offerValue}>{StringUtils.keepAmountsWhole(value?.replace(".", ","))}</Text>
    </Text>
  );
  return (
    <View style={styles.offer}>
      {!!image && <OBImage key={image} source={{ uri: image }} resizeMode="contain" style={styles.offerIcon} />}
      <View style={styles.offerTexts}>
        {onPress ? (
          <Touchable onPress={onPress} hitSlop={9} style={styles.offerTouch}>
            {line}
          </Touchable>
        ) : (
          line
        )}
        {!!subText && <Text style={textStyles.caption}>{subText}</Text>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 125, padding: 0 },
  corners: { flex: 1, borderRadius: 12, overflow: "hidden" },
  main: { flex: 1, flexDirection: "row", gap: 12, padding: 12, paddingLeft: 10 },
  picture: { width: 65, height: 65, marginTop: 4 },
  column: { flex: 1 },
  head: { flexDirection: "row", gap: 10 },
  description: { ...textStyles.cartProductName, flex: 1 },
  extraTitle: { ...textStyles.toolbarTitle, lineHeight: 20 },
  title: { ...textStyles.small, color: AppColors.TEXT_9997A2 },
  notAvailable: { ...textStyles.small, color: AppColors.RED_CD1E13 },
  lastLine: {
    minHeight: 49,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 10,
    marginTop: "auto",
    paddingTop: 8,
  },
  price: { ...textStyles.price, flexShrink: 1 },
  euro: { fontSize: AppFontSizes.SIZE_13 },
  offer: {
    minHeight: 38,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingVertical: 9,
    paddingHorizontal: 12,
    backgroundColor: AppColors.ORANGE_FFF7EB,
  },
  offerIcon: { width: 20, height: 20 },
  offerTexts: { flex: 1 },
  offerTouch: { alignSelf: "flex-start" },
  offerText: { ...textStyles.small, color: AppColors.TEXT_3A3A41 },
  offerLink: { color: AppColors.TEXT_F8951D, textDecorationLine: "underline" },
  offerValue: { fontFamily: AppFonts.Nunito_Bold },
});
