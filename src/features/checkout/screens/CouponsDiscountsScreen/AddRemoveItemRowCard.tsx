import { ActivityIndicator, Image, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { TextButton } from "#/ui/widgets/TextButton";

type Props = {
  icon: number;
  /** Replaces the icon once the discount is applied. */
  iconAlt?: number;
  title: string;
  label: string;
  isAdded: boolean;
  isLoading?: boolean;
  onPress: () => void;
};

/** A discount on the whole purchase, with the button that applies or removes it. */
export function AddRemoveItemRowCard({ icon, iconAlt, title, label, isAdded, isLoading, onPress }: Props) {
  // Fits the longest month. Where it has no room beside the amount and the button, these go below it.
  const titleWidth = 76 * useWindowDimensions().fontScale;
  const remove = TR(I18nConstants.TR_QUITAR);
  const apply = TR(I18nConstants.TR_APLICAR);
  const action = isAdded ? (
    <TextButton onPress={onPress} accessibilityLabel={`${remove} ${title}`} textStyle={textStyles.smallTextButton}>
      {remove}
    </TextButton>
  ) : (
    <OBButton text={apply} accessibilityLabel={`${apply} ${title}`} onPress={onPress} style={styles.button} />
  );
  return (
    <View style={[styles.row, isAdded && styles.added]}>
      <Image source={(isAdded && iconAlt) || icon} style={styles.icon} />
      <Text style={[styles.title, { flexBasis: titleWidth }, isAdded && styles.grey]}>{title}</Text>
      <View style={styles.end}>
        <Text allowFontScaling={false} style={[textStyles.rowLabel, isAdded && styles.grey]}>
          {label}
        </Text>
        <View style={styles.action}>
          {isLoading ? <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} /> : action}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 57,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    // Without the high button the content is lower than the row.
    alignContent: "center",
    rowGap: 5,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: AppColors.ORANGE_FFF7EB,
  },
  added: { backgroundColor: AppColors.WHITE_F4F4F4 },
  icon: { width: 40, height: 28, resizeMode: "contain", marginRight: 12 },
  title: { ...textStyles.productName, flex: 1, marginRight: 10 },
  end: { flexDirection: "row", alignItems: "center", marginLeft: "auto" },
  grey: { color: AppColors.TEXT_9997A2 },
  action: { width: 72, alignItems: "center", marginLeft: 10 },
  button: { height: 41, paddingVertical: 0 },
});
