import {
  ActivityIndicator,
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
  /** The label. */
  children?: string;
  /** Without it the button is a plain label. */
  onPress?: (event: GestureResponderEvent) => void;
  /** Shows a spinner in the label's place; presses still count. */
  loading?: boolean;
  underline?: boolean;
  loadingColor?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** The secondary action: a text alone. */
export function TextButton({
  children = "",
  onPress,
  loading,
  underline,
  loadingColor = AppColors.ORANGE_F8951D,
  accessibilityLabel = children,
  style,
  textStyle,
}: Props) {
  return (
    <Touchable
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole={onPress ? "button" : "text"}
      accessibilityLabel={accessibilityLabel}
      aria-busy={!!loading}
      hitSlop={10}
      style={[styles.frame, style]}
    >
      <Text
        // Buttons keep their size; a link grows with the text around it.
        allowFontScaling={!!underline}
        style={[styles.label, underline && styles.underlined, textStyle, loading && styles.hidden]}
      >
        {children}
      </Text>
      {loading && (
        <View style={styles.spinner}>
          <ActivityIndicator size="small" color={loadingColor} />
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 0 },
  label: textStyles.textButton,
  underlined: { textDecorationLine: "underline" },
  hidden: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
