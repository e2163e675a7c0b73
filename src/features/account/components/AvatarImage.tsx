import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";
import { EAvatarCode } from "../model/AvatarReducer";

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

const images: Record<EAvatarCode, number> = {
  [EAvatarCode.COOL_ORANGE]: AppImages.IC_AVATAR_ORANGE,
  [EAvatarCode.SHAME_GRAPE]: AppImages.IC_AVATAR_GRAPE,
  [EAvatarCode.NERD_CHERRY]: AppImages.IC_AVATAR_CHERRY,
  [EAvatarCode.PARTY_CUCUMBER]: AppImages.IC_AVATAR_CUCUMBER,
  [EAvatarCode.SELF_CONFIDENT_TOMATO]: AppImages.IC_AVATAR_TOMATO,
  [EAvatarCode.FRIENDLY_BROCCOLI]: AppImages.IC_AVATAR_BROCCOLI,
  [EAvatarCode.HAPPY_COOKIE]: AppImages.IC_AVATAR_COOKIE,
  [EAvatarCode.FAT_MEAT]: AppImages.IC_AVATAR_MEAT,
  [EAvatarCode.QUIET_CHEF_HAT]: AppImages.IC_AVATAR_CHEF_HAT,
  [EAvatarCode.INTERESTED_MITTEN]: AppImages.IC_AVATAR_MITTEN,
  [EAvatarCode.CONFUSED_CASSEROLE]: AppImages.IC_AVATAR_CASSEROLE,
  [EAvatarCode.CARELESS_PIE]: AppImages.IC_AVATAR_PIE,
};

/** Members who have not chosen get the orange. */
export const GetImageFromAvatarCode = (code?: EAvatarCode) =>
  images[code ?? EAvatarCode.COOL_ORANGE] ?? AppImages.IC_AVATAR_ORANGE;
