import {
  type GestureResponderEvent,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { TintedImage } from "./TintedImage";
import { Touchable } from "./Touchable";

type Props = {
  isActive?: boolean;
  /** Without it the box is a mark that nobody can change. */
  onPress?: (event: GestureResponderEvent) => void;
  activeCheck?: ImageSourcePropType;
  inactiveCheck?: ImageSourcePropType;
  /** What the box decides on, for screen readers. */
  accessibilityLabel?: string;
  /** A mark of which only one of a group can be set is a radio button. */
  accessibilityRole?: "checkbox" | "radio";
  style?: StyleProp<ImageStyle>;
};

export function CheckboxButton({
  isActive,
  onPress,
  activeCheck,
  inactiveCheck,
  accessibilityLabel,
  accessibilityRole = "checkbox",
  style,
}: Props) {
  const ownCheck = isActive ? activeCheck : inactiveCheck;
  const check = isActive ? AppImages.IC_CHECK_ACTIVE : AppImages.IC_CHECK_INACTIVE;
  const tintColor = isActive ? AppColors.ORANGE_F8951D : AppColors.GREY_8E8E9A;
  return (
    <Touchable
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole={accessibilityRole}
      aria-checked={!!isActive}
      accessibilityLabel={accessibilityLabel}
      hitSlop={12}
    >
      <TintedImage source={ownCheck ?? check} style={[styles.check, !ownCheck && { tintColor }, style]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  check: { width: 20, height: 20, marginRight: 15, resizeMode: "contain" },
});
