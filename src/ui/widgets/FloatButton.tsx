import {
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";
import { nameOfIcon } from "./nameOfIcon";
import { Touchable } from "./Touchable";

type Props = {
  onPress?: (event: GestureResponderEvent) => void;
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
};

/** The action that floats over the lower right corner of a list. */
export function FloatButton({ onPress, icon = AppImages.IC_PLUS, iconStyle, accessibilityLabel }: Props) {
  return (
    <Touchable onPress={onPress} accessibilityLabel={accessibilityLabel ?? nameOfIcon(icon)} style={styles.frame}>
      <Image source={icon} style={[styles.icon, iconStyle]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    position: "absolute",
    right: 15,
    bottom: 15,
    width: 60,
    height: 60,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 18,
    backgroundColor: AppColors.ORANGE_F8951D,
    ...shadows.floatButton,
  },
  icon: { width: 20, height: 20, resizeMode: "contain", tintColor: AppColors.WHITE_FFF },
});
