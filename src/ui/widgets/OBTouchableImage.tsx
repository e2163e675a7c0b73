import { type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";
import { nameOfIcon } from "./nameOfIcon";
import { OBImage } from "./OBImage";
import { TintedImage } from "./TintedImage";
import { Touchable, type TouchableProps } from "./Touchable";

const LEAST_TARGET = 44;

type Props = {
  source?: ImageSourcePropType;
  /** The look of a round floating button. */
  fabButton?: boolean;
  onPress?: TouchableProps["onPress"];
  /** Shows a spinner until the picture has come. */
  animateLoading?: boolean;
  /** Common icons have a name of their own. */
  accessibilityLabel?: string;
  style?: StyleProp<ImageStyle>;
  touchableStyle?: StyleProp<ViewStyle>;
  /** Laid over the settings of the touch area. */
  touchableProps?: TouchableProps;
  /** Laid over the settings of the picture. */
  extraProps?: {
    source?: ImageSourcePropType;
    style?: StyleProp<ImageStyle>;
    resizeMode?: "contain" | "cover";
  };
};

/** A picture that is pressed: icons of toolbars, crosses, banners. */
export function OBTouchableImage({
  source,
  fabButton = false,
  onPress = () => {},
  animateLoading = false,
  accessibilityLabel,
  style,
  touchableStyle,
  touchableProps,
  extraProps,
}: Props) {
  const shown = source ?? (fabButton ? AppImages.IC_PLUS : AppImages.IC_CLOSE);
  const Picture = animateLoading ? OBImage : TintedImage;
  const look = [styles.image, fabButton && !source && styles.plus, style];
  return (
    <Touchable
      onPress={onPress}
      hitSlop={fabButton ? 0 : reachOf(StyleSheet.flatten<ImageStyle>([look, extraProps?.style]))}
      accessibilityLabel={accessibilityLabel ?? nameOfIcon(shown)}
      style={[fabButton && styles.fab, touchableStyle]}
      {...touchableProps}
    >
      <Picture source={shown} style={look} {...extraProps} />
    </Touchable>
  );
}

/** Extends the touch area of a small picture to the least size that a finger needs. */
function reachOf({ width, height }: ImageStyle) {
  const beyond = (length: unknown) => (typeof length === "number" ? Math.max(0, (LEAST_TARGET - length) / 2) : 0);
  return { top: beyond(height), right: beyond(width), bottom: beyond(height), left: beyond(width) };
}

const styles = StyleSheet.create({
  image: { width: 24, height: 24, resizeMode: "contain" },
  plus: { width: 15, tintColor: AppColors.WHITE_FFF },
  fab: {
    width: 58,
    height: 58,
    alignSelf: "flex-end",
    alignItems: "center",
    justifyContent: "center",
    marginRight: 15,
    marginBottom: 25,
    borderRadius: 29,
    backgroundColor: AppColors.ORANGE_F8951D,
    ...shadows.roundFloatButton,
  },
});
