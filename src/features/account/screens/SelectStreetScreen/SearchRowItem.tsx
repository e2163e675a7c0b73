import { StyleSheet, Text } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";

type Props<Item> = {
  item: Item;
  /** The text shown. */
  value: string;
  onPress?: (item: Item) => void;
};

export function SearchRowItem<Item>({ item, value, onPress }: Props<Item>) {
  return (
    <Touchable activeOpacity={0.6} onPress={() => onPress?.(item)} style={styles.row}>
      <Text style={textStyles.rowLabel}>{value}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    justifyContent: "center",
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: AppColors.GREY_E3E3E3,
  },
});
