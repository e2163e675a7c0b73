import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "./Touchable";

type Props = {
  text?: string;
  onPress?: (event: GestureResponderEvent) => void;
  style?: StyleProp<ViewStyle>;
  borderStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** An outlined action that shares its row with another one. */
export function BorderedButton({ text, onPress, style, borderStyle, textStyle }: Props) {
  return (
    <Touchable onPress={onPress} accessibilityLabel={text} style={[styles.frame, style]}>
      <View style={[styles.border, borderStyle]}>
        <Text numberOfLines={1} adjustsFontSizeToFit allowFontScaling={false} style={[styles.label, textStyle]}>
          {text}
        </Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 0.5, alignSelf: "center", marginRight: 10 },
  border: {
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: 12,
    paddingHorizontal: 5,
    borderWidth: 2,
    borderColor: AppColors.ORANGE_F8951D,
    borderRadius: 12,
  },
  label: { ...textStyles.button, textAlign: "center", color: AppColors.ORANGE_F8951D },
});
