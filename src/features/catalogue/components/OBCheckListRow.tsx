/*
 * Draws one selectable row, and the thin line that a list can put between rows. The row holds no
 * state: the owner says whether it is selected and gets the item back on a press, so the owner
 * decides whether that press adds, removes or replaces a choice.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";

type Props<Item> = {
  title: string;
  item: Item;
  isSelected: boolean;
  onPress: (item: Item) => void;
  /**
   * Applies only while the row is selected. `style` comes after it, so a background given there
   * wins.
   */
  selectedBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** A choice among many, with a check while it is chosen. */
export function OBCheckListRow<Item>({
  title,
  item,
  isSelected,
  onPress,
  selectedBackgroundColor,
  style,
}: Props<Item>) {
  // An empty view of the check's size stands in while the row is not selected. Without it the
  // title would get wider and narrower with each change, and a long one could wrap anew.
  return (
    <Touchable
      onPress={() => onPress(item)}
      activeOpacity={0.6}
      accessibilityRole="checkbox"
      accessibilityLabel={title}
      aria-checked={isSelected}
      style={[styles.row, isSelected && { backgroundColor: selectedBackgroundColor }, style]}
    >
      <Text style={styles.title}>{title}</Text>
      {isSelected ? <Image source={AppImages.IC_CHECK} style={styles.check} /> : <View style={styles.check} />}
    </Touchable>
  );
}

/** The line between two rows. */
export const CheckListLine = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", minHeight: 44, paddingVertical: 10, paddingHorizontal: 15 },
  title: { ...textStyles.body, flex: 1, marginRight: 15, fontSize: AppFontSizes.SIZE_17, lineHeight: 24 },
  check: { width: 20, height: 20, resizeMode: "contain", tintColor: AppColors.ORANGE_F8951D },
  line: { height: 1, backgroundColor: AppColors.GREY_E3E3E3 },
});
