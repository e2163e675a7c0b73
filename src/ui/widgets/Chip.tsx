import { Image, StyleSheet, Text, useWindowDimensions } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "./Touchable";

type Props = {
  text: string;
  /** Without it the chip is a plain label. */
  onPress?: () => void;
  /** A chosen filter: a pill with a cross, which a press takes away. Otherwise the chip is a suggestion. */
  isChosen?: boolean;
  accessibilityLabel?: string;
};

export function Chip({ text, onPress, isChosen, accessibilityLabel = text }: Props) {
  const { fontScale } = useWindowDimensions();
  return (
    <Touchable
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole={onPress ? "button" : "text"}
      accessibilityLabel={accessibilityLabel}
      hitSlop={{ top: 6, bottom: 6 }}
      style={[styles.chip, isChosen && styles.chosen]}
    >
      <Text numberOfLines={1} style={[styles.text, isChosen && { maxWidth: 100 * fontScale }]}>
        {text}
      </Text>
      {isChosen && <Image source={AppImages.IC_CLOSE} style={styles.cross} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 32,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: AppColors.TEXT_3A3A41,
    borderRadius: 10,
  },
  chosen: { paddingHorizontal: 12, borderColor: AppColors.ORANGE_F8951D, borderRadius: 30 },
  text: { ...textStyles.productName, flexShrink: 1 },
  cross: { width: 9, height: 9, resizeMode: "contain", tintColor: AppColors.ORANGE_F8951D },
});
