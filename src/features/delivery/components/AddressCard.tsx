import { StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";
import { textStyles } from "#/ui/theme/textStyles";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { TintedImage } from "#/ui/widgets/TintedImage";
import { Touchable } from "#/ui/widgets/Touchable";

type Props<Item> = {
  item: Item;
  title: string;
  subtitle: string;
  isSelected?: boolean;
  /** For the member's own addresses: one of them is selected, and each can be deleted. */
  renderMenu?: boolean;
  onPress?: (item: Item) => void;
  onRemove?: (item: Item) => void;
};

/** One of several addresses to choose from. */
export function AddressCard<Item extends object>({
  item,
  title,
  subtitle,
  isSelected = false,
  renderMenu = false,
  onPress,
  onRemove,
}: Props<Item>) {
  const canBeRemoved = renderMenu && "id" in item && !!item.id;
  return (
    <View style={[styles.card, isSelected && styles.selected]}>
      <Touchable
        accessibilityRole={renderMenu ? "radio" : "button"}
        aria-checked={renderMenu ? isSelected : undefined}
        accessibilityLabel={`${title}, ${subtitle}`}
        onPress={onPress && (() => onPress(item))}
        style={styles.choice}
      >
        <TintedImage
          source={isSelected ? AppImages.IC_RADIO_ON : AppImages.IC_RADIO_OFF}
          style={[styles.mark, isSelected && styles.selectedMark]}
        />
        <View style={styles.texts}>
          <Text style={textStyles.rowLabel}>{title}</Text>
          {!!subtitle && <Text style={textStyles.small}>{subtitle}</Text>}
        </View>
      </Touchable>
      {canBeRemoved && (
        <OBTouchableImage
          source={AppImages.IC_DELETE}
          onPress={() => onRemove?.(item)}
          accessibilityLabel={`${TR(I18nConstants.TR_ELIMINAR)}, ${title}`}
          style={styles.bin}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...shadows.card,
    flexDirection: "row",
    alignItems: "center",
    paddingRight: 15,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: AppColors.WHITE_FFF,
    backgroundColor: AppColors.WHITE_FFF,
  },
  selected: { borderColor: AppColors.ORANGE_FFF7EB, backgroundColor: AppColors.ORANGE_FFF7EB },
  choice: { flex: 1, flexDirection: "row", alignItems: "center", gap: 12, padding: 14 },
  mark: { width: 22, height: 22, resizeMode: "contain", tintColor: AppColors.TEXT_9997A2 },
  selectedMark: { tintColor: AppColors.TEXT_F8951D },
  texts: { flex: 1 },
  bin: { tintColor: AppColors.ORANGE_F8951D },
});
