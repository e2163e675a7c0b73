import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";

type Props = {
  /** In euros; a text counts as the number that it begins with. */
  price?: number | string;
  offerPrice?: number | string;
  /** If false, the texts are blank but keep their place. */
  show?: boolean;
  /** Without an old price the current one stands alone in the middle. */
  center?: boolean;
  textSize?: number;
  textSizeOldPrice?: number;
  style?: StyleProp<ViewStyle>;
};

const toAmount = (price?: number | string) => Number.parseFloat(String(price)) || 0;

/** A price, and beside it the old one where there is an offer. */
export function OBShowProductPriceText({
  price,
  offerPrice,
  show = true,
  center = false,
  textSize = AppFontSizes.SIZE_20,
  textSizeOldPrice = AppFontSizes.SIZE_18,
  style,
}: Props) {
  const regular = toAmount(price);
  const offer = toAmount(offerPrice);
  const hasOldPrice = !!regular && !!offer;
  return (
    <View style={[styles.row, center && styles.centred, style]}>
      {hasOldPrice && (
        <Text
          style={[styles.old, !center && styles.atTheStart, { fontSize: textSizeOldPrice }]}
          numberOfLines={1}
          allowFontScaling={false}
        >
          {show && (
            <Text style={styles.struck} allowFontScaling={false}>
              {CommonUtils.formatNumber(regular)}
            </Text>
          )}
          <Unit show={show} size={textSizeOldPrice} />
        </Text>
      )}
      <Text style={[styles.current, { fontSize: textSize }]} numberOfLines={1} allowFontScaling={false}>
        {show && CommonUtils.formatNumber(offer || regular)}
        <Unit show={show} size={textSize} />
      </Text>
    </View>
  );
}

/** Smaller than the figure, and never parted from it. A blank keeps the height where nothing is shown. */
const Unit = ({ show, size }: { show: boolean; size: number }) => (
  <Text
    style={{ fontSize: (size * 2) / 3 }}
    allowFontScaling={false}
  >{`\u00A0${show ? TR(I18nConstants.TR_EURO_ACRON) : ""}`}</Text>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "baseline", justifyContent: "flex-end" },
  centred: { justifyContent: "center", gap: 10 },
  old: {
    // Where the room is too small for both prices, this one is cut. On phones texts do not shrink by themselves.
    flexShrink: 1,
    fontFamily: AppFonts.Nunito_Bold,
    color: AppColors.TEXT_EA4D37,
    includeFontPadding: false,
  },
  atTheStart: { marginRight: "auto" },
  struck: { textDecorationLine: "line-through" },
  current: {
    flexShrink: 0,
    fontFamily: AppFonts.Nunito_Extra_Bold,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
  },
});
