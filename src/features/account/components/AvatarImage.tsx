import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";

type Props = {
  avatarImage: number;
  /** The picture's height and width, without its frame. */
  size?: number;
  isSelected?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** An avatar in its round frame. */
export function AvatarImage({ avatarImage, size = 90, isSelected = false, style }: Props) {
  return (
    <View style={[styles.frame, isSelected && styles.selected, style]}>
      <Image source={avatarImage} style={{ width: size, height: size, resizeMode: "contain" }} />
      {isSelected && <Image source={AppImages.IC_SELECTION_CHECK} style={styles.check} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    padding: 7,
    borderWidth: 1,
    borderColor: AppColors.TRANSPARENT,
    borderRadius: 1000,
    backgroundColor: AppColors.WHITE_FFF,
    ...shadows.card,
  },
  selected: { borderColor: AppColors.ORANGE_F8951D },
  check: { position: "absolute", top: 0, right: 0, width: 25, height: 25, resizeMode: "contain" },
});
