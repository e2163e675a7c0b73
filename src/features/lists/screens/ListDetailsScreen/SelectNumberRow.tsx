/*
 * Shows a quantity between two buttons that work out the next value and hand it to onChangeValue.
 * It holds no state: the number shown changes when the caller passes a new value. Results are kept
 * within the limits, with 0 standing for removal, and a step that would still end on the wrong
 * side of a limit is ignored.
 */
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { roundQuantity } from "#/features/catalogue/model/roundQuantity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToast } from "#/ui/toast/OBToast";
import { Touchable } from "#/ui/widgets/Touchable";

/**
 * Width and height are those of the button; icon is the side of the square image in it.
 */
const SIZES = {
  small: { width: 33, height: 33, icon: 15 },
  large: { width: 40, height: 40, icon: 20 },
  big: { width: 100, height: 30, icon: 20 },
};

type Props = {
  value: number;
  minValue: number;
  maxValue: number;
  interval: number;
  /** Called with 0 when the value falls below the minimum. */
  onChangeValue: (value: number) => void;
  /** The size of the two buttons. */
  size?: keyof typeof SIZES;
  /** The unit. */
  valueSuffix?: string;
  style?: StyleProp<ViewStyle>;
};

/** A number with a button for less and one for more. */
export function SelectNumberRow({
  value,
  minValue,
  maxValue,
  interval,
  onChangeValue,
  size = "large",
  valueSuffix,
  style,
}: Props) {
  const isLast = value <= minValue;
  // This greys the plus button but doesn't disable it: a press at the maximum still reaches more()
  // and explains itself with the toast.
  const isFull = value >= maxValue;

  function less() {
    const next = roundQuantity(value - interval);
    // From 0.5 with a minimum and interval of 0.5 the next value is 0, below the minimum, so 0 is
    // sent. From 12 with a maximum of 9 and steps of 1 it is 11, still too much, and nothing is
    // sent.
    if (next < minValue) onChangeValue(0);
    else if (next <= maxValue) onChangeValue(next);
  }

  function more() {
    // Rounding removes the binary remainder: 0.1 + 0.2 is 0.30000000000000004 in JavaScript and
    // has to come out as 0.3, also for the comparisons below.
    const next = roundQuantity(value + interval);
    // A step past the maximum stops at it: 8 + 2 = 10 with a maximum of 9 asks for 9. A result
    // still below the minimum, such as 0.3 with a minimum of 1, is dropped.
    if (next > maxValue) {
      onChangeValue(maxValue);
      OBToast.show(TR(I18nConstants.TR_MAXIMO_NUMERO_DE_PRODUCTS_ALCANZADO));
    } else if (next >= minValue) onChangeValue(next);
  }

  // The row has a fixed height, so the number ignores the system's text size and shrinks to stay
  // on one line. A non-breaking space joins it to the unit; without a unit the filter leaves no
  // trailing space.
  return (
    <View style={[styles.row, style]}>
      <StepButton
        image={isLast ? AppImages.IC_CLOSE : AppImages.IC_MINUS}
        label={isLast ? TR(I18nConstants.TR_ELIMINAR) : spoken("LESS_OF_IT")}
        onPress={less}
        size={size}
        color={AppColors.GREY_C6C6C6}
      />
      <Text style={styles.value} numberOfLines={1} adjustsFontSizeToFit allowFontScaling={false}>
        {[String(value).replace(".", ","), valueSuffix].filter(Boolean).join("\u00A0")}
      </Text>
      <StepButton
        image={AppImages.IC_PLUS}
        label={spoken("MORE_OF_IT")}
        onPress={more}
        size={size}
        color={isFull ? AppColors.GREY_E3E3E3 : AppColors.ORANGE_F8951D}
      />
    </View>
  );
}

type StepProps = {
  image: ImageSourcePropType;
  label: string;
  onPress: () => void;
  size: keyof typeof SIZES;
  color: string;
};

function StepButton({ image, label, onPress, size, color }: StepProps) {
  const { width, height, icon } = SIZES[size];
  return (
    <Touchable
      onPress={onPress}
      accessibilityLabel={label}
      hitSlop={6}
      style={[styles.button, { width, height, backgroundColor: color }]}
    >
      <Image source={image} style={[styles.icon, { width: icon, height: icon }]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 40, flexDirection: "row", alignItems: "center" },
  value: {
    ...textStyles.rowLabel,
    fontFamily: AppFonts.Nunito_Extra_Bold,
    minWidth: 32,
    flexShrink: 1,
    paddingHorizontal: 4,
    textAlign: "center",
  },
  button: { alignItems: "center", justifyContent: "center", borderRadius: 10 },
  icon: { resizeMode: "contain", tintColor: AppColors.WHITE_FFF },
});
