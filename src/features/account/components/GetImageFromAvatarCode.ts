import { AppImages } from "#/ui/theme/AppImages";
import { EAvatarCode } from "../model/EAvatarCode";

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
