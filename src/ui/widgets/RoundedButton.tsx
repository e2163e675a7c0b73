import type { Ref } from "react";
import {
  type GestureResponderEvent,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type View,
  type ViewStyle,
} from "react-native";
import { Touchable } from "./Touchable";

type Props = {
  /** Takes the place of the text. */
  image?: ImageSourcePropType;
  text?: string;
  onPress?: (event: GestureResponderEvent) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  accessibilityLabel?: string;
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A small button with round corners, such as plus and minus; `style` gives its ground. */
export function RoundedButton({
  image,
  text,
  onPress,
  onLayout,
  accessibilityLabel = text,
  ref,
  style,
  iconStyle,
  textStyle,
}: Props) {
  return (
    <Touchable
      ref={ref}
      onPress={onPress}
      disabled={!onPress}
      onLayout={onLayout}
      accessibilityLabel={accessibilityLabel}
      hitSlop={2}
      style={[styles.frame, style]}
    >
      {image ? (
        <Image source={image} style={[styles.icon, iconStyle]} />
      ) : (
        <Text style={[styles.text, textStyle]} numberOfLines={1} adjustsFontSizeToFit allowFontScaling={false}>
          {text}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: "center", justifyContent: "center", borderRadius: 13, padding: 13 },
  icon: { width: 15, height: 15, resizeMode: "contain" },
  text: { includeFontPadding: false },
});
