import { useState } from "react";
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { handFocusOn } from "#/ui/layout/keyFocus";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { RoundedButton } from "./RoundedButton";

export enum EQuantitySelectorQuantityType {
  INTEGER,
  /** Shows the unit under the figure. */
  KG,
}

export type QuantitySelectorStyles = {
  style?: StyleProp<ViewStyle>;
  /** Of the row of minus, figure and plus. */
  buttonsStyle?: StyleProp<ViewStyle>;
  /** Of the figure's box. */
  textViewStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Of the button that stands alone while there is no quantity. */
  addStyle?: StyleProp<ViewStyle>;
};

type Props = QuantitySelectorStyles & {
  quantity?: number;
  minQuantity?: number;
  maxQuantity?: number;
  quantityType?: EQuantitySelectorQuantityType;
  /** Also called at the maximum, which the caller explains. */
  onPressAdd: () => void;
  onPressRemove: () => void;
};

/** Shows a quantity and reports the wish for more or less of it. */
export function QuantitySelector({
  quantity,
  minQuantity,
  maxQuantity = 0,
  quantityType,
  onPressAdd,
  onPressRemove,
  style,
  buttonsStyle,
  textViewStyle,
  textStyle,
  addStyle,
}: Props) {
  const [handOn] = useState(handFocusOn);
  if (!quantity) {
    return (
      <RoundedButton
        ref={handOn}
        text={TR(I18nConstants.TR_ANYADIR)}
        onPress={onPressAdd}
        style={[styles.add, style, addStyle]}
        textStyle={styles.addText}
      />
    );
  }
  const isWeight = quantityType === EQuantitySelectorQuantityType.KG;
  const isLast = !!minQuantity && quantity <= minQuantity;
  return (
    <View ref={handOn} style={[styles.row, style]}>
      <View style={[styles.row, styles.buttons, buttonsStyle]}>
        <RoundedButton
          image={isLast ? AppImages.IC_DELETE : AppImages.IC_REMOVE}
          accessibilityLabel={isLast ? TR(I18nConstants.TR_ELIMINAR) : spoken("LESS_OF_IT")}
          onPress={onPressRemove}
          style={[styles.button, styles.less]}
          iconStyle={isLast && styles.bin}
        />
        <View style={[styles.figureBox, textViewStyle]}>
          <Text
            style={[styles.figure, isWeight && styles.weight, textStyle]}
            numberOfLines={1}
            adjustsFontSizeToFit
            allowFontScaling={false}
          >
            {String(quantity).replace(".", ",")}
          </Text>
          {isWeight && (
            <Text style={styles.unit} allowFontScaling={false}>
              kg
            </Text>
          )}
        </View>
        <RoundedButton
          image={AppImages.IC_ADD}
          accessibilityLabel={spoken("MORE_OF_IT")}
          onPress={onPressAdd}
          style={[styles.button, quantity >= maxQuantity ? styles.full : styles.more]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  buttons: { flex: 1, height: 41, borderRadius: 13 },
  button: { width: 41, height: 41, padding: 0 },
  less: { backgroundColor: AppColors.GREY_9997A2 },
  more: { backgroundColor: AppColors.ORANGE_F8951D },
  full: { backgroundColor: AppColors.GREY_6C6C6C },
  bin: { width: 23, height: 23, tintColor: AppColors.WHITE_FFF },
  figureBox: { flex: 1, alignItems: "center", justifyContent: "center" },
  figure: {
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_24,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
  },
  // Its comma stays clear of the unit below.
  weight: { lineHeight: 24 },
  unit: {
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_10,
    lineHeight: 12,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
  },
  add: { height: 41, padding: 0, paddingHorizontal: 5, backgroundColor: AppColors.ORANGE_F8951D },
  addText: {
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_16,
    color: AppColors.WHITE_FFF,
  },
});
