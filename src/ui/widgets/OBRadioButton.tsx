import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { Touchable, type TouchableProps } from "./Touchable";

type Props = {
  selected?: boolean;
  onPress?: TouchableProps["onPress"];
  disabled?: boolean;
  /** Diameter of the dot. */
  size?: number;
  innerColor?: string;
  outerColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  touchableProps?: TouchableProps;
  accessibilityLabel?: string;
  /** The label beside the ring. */
  children?: ReactNode;
};

/** One choice of a group. */
export function OBRadioButton({
  selected = false,
  onPress = () => {},
  disabled,
  size = 12,
  innerColor = "#F8951D",
  outerColor = "rgba(58, 58, 65, 0.54)",
  containerStyle,
  touchableProps,
  accessibilityLabel,
  children,
}: Props) {
  const markColor = disabled ? AppColors.GREY_9997A2 : innerColor;
  const ring = {
    width: size * 1.8,
    height: size * 1.8,
    borderRadius: size * 0.9,
    borderWidth: size * 0.15,
    borderColor: selected ? markColor : outerColor,
  };
  const dot = { width: size, height: size, borderRadius: size / 2, backgroundColor: markColor };
  return (
    <Touchable
      activeOpacity={0.6}
      hitSlop={11}
      accessibilityRole="radio"
      aria-checked={selected}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      disabled={disabled}
      {...touchableProps}
    >
      <View style={[styles.row, containerStyle]}>
        <View style={[styles.ring, ring]}>{selected && <View style={dot} />}</View>
        {children}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { width: "100%", flexDirection: "row", alignItems: "center" },
  ring: { alignItems: "center", justifyContent: "center" },
});
