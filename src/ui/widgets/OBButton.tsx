import { useRef } from "react";
import {
  ActivityIndicator,
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { useBusyButton } from "#/ui/layout/useBusyButton";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { Touchable } from "./Touchable";

type Props = {
  text?: string;
  image?: ImageSourcePropType;
  onPress?: (event: GestureResponderEvent) => void;
  /** Colour only: a grey button still takes presses. */
  enabled?: boolean | null;
  /** True blocks presses, despite the name. */
  touchable?: boolean;
  isLoading?: boolean;
  activeOpacity?: number;
  /** 0 lets the label wrap without limit. */
  numberOfLines?: number;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** The main action of a screen or modal. */
export function OBButton({
  text,
  image,
  onPress,
  enabled,
  touchable,
  isLoading,
  activeOpacity,
  numberOfLines = 1,
  accessibilityLabel,
  style,
  imageStyle,
  textStyle,
}: Props) {
  const button = useRef<View>(null);
  const isOff = useBusyButton(button, !!isLoading);
  const ground = image ? AppColors.ORANGE_EE7128 : AppColors.ORANGE_F8951D;
  return (
    <Touchable
      ref={button}
      onPress={isLoading ? undefined : onPress}
      disabled={!!touchable || isOff}
      activeOpacity={activeOpacity}
      accessibilityLabel={accessibilityLabel ?? text}
      aria-busy={!!isLoading}
      style={[styles.frame, { backgroundColor: (enabled ?? true) ? ground : AppColors.GREY_6C6C6C }, style]}
    >
      {image && (
        <Image
          source={image}
          style={[styles.icon, !!text && styles.iconBesideText, imageStyle, isLoading && styles.hidden]}
        />
      )}
      <Text
        style={[styles.label, textStyle, isLoading && styles.hidden]}
        numberOfLines={numberOfLines}
        adjustsFontSizeToFit
        allowFontScaling={false}
      >
        {text}
      </Text>
      {isLoading && (
        <View style={styles.spinner}>
          <ActivityIndicator size="small" color={AppColors.WHITE_FFF} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: 15,
    paddingHorizontal: 5,
    borderRadius: 12,
  },
  icon: { width: 21, height: 21, resizeMode: "contain", tintColor: AppColors.WHITE_FFF },
  iconBesideText: { marginRight: 5 },
  label: {
    flexShrink: 1,
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Extra_Bold,
    fontSize: AppFontSizes.SIZE_16,
    color: AppColors.WHITE_FFF,
    includeFontPadding: false,
  },
  hidden: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
