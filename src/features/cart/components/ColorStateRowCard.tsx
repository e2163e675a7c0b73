/*
 * Draws a rounded row with a tinted icon, a text and an optional label, in one of two colour
 * schemes. The row and its label each become touchable only if they are given a handler, so the
 * same layout serves for plain notices and for links. Styles of the caller come last and override
 * the colours of the mode.
 */
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { TintedImage } from "#/ui/widgets/TintedImage";
import { Touchable } from "#/ui/widgets/Touchable";

/**
 * GREY is 0 and therefore falsy, so compare a mode with a member instead of testing it for truth.
 */
export enum ColorStateRowCardMode {
  GREY,
  GREEN,
}

type Props = {
  text: string;
  image: ImageSourcePropType;
  mode: ColorStateRowCardMode;
  /** A small button at the end. */
  label?: string;
  onPress?: () => void;
  /** Without it the label is a part of the row. */
  onPressLabel?: () => void;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
};

/** One line about the state of something, such as an order. */
export function ColorStateRowCard({ text, image, mode, label, onPress, onPressLabel, style, imageStyle }: Props) {
  const isGreen = mode === ColorStateRowCardMode.GREEN;
  const frame = [styles.row, isGreen && styles.greenRow, style];
  // `!!label` turns an empty string into false. A bare "" must not end up among the children of a
  // View, as React Native takes strings only inside a Text.
  const content = (
    <>
      <TintedImage source={image} style={[styles.icon, isGreen && styles.greenIcon, imageStyle]} />
      <Text style={styles.text}>{text}</Text>
      {!!label && <Label text={label} onPress={onPressLabel} />}
    </>
  );
  if (!onPress) return <View style={frame}>{content}</View>;
  return (
    // A link, for the browser takes no button inside another one.
    <Touchable onPress={onPress} accessibilityRole="link" activeOpacity={0.6} style={frame}>
      {content}
    </Touchable>
  );
}

function Label({ text, onPress }: { text: string; onPress?: () => void }) {
  const content = (
    <Text allowFontScaling={false} style={styles.labelText}>
      {text}
    </Text>
  );
  // As a plain View the label does not claim the tap, so pressing it counts as pressing the row,
  // if the row has a handler.
  if (!onPress) return <View style={styles.label}>{content}</View>;
  // hitSlop widens the touch area by 7 on each side: a label of the minimum height of 30 responds
  // over 7 + 30 + 7 = 44.
  return (
    <Touchable onPress={onPress} hitSlop={7} style={styles.label}>
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: AppColors.GREY_C6C6C6_A22,
  },
  greenRow: { backgroundColor: AppColors.GREEN_EBF6DF },
  icon: { width: 18, height: 18, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
  greenIcon: { tintColor: AppColors.GREEN_68A12B },
  text: { ...textStyles.small, flex: 1, fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_3A3A41 },
  label: {
    minHeight: 30,
    justifyContent: "center",
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: AppColors.GREEN_68A12B,
  },
  labelText: { ...textStyles.small, fontFamily: AppFonts.Nunito_Bold, color: AppColors.WHITE_FFF },
});
