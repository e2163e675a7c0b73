import { StyleSheet, View } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import type { OBSwitchProps } from "./OBSwitch";
import { Touchable } from "./Touchable";

const TRAVEL = 20;

/** Drawn here, as a browser has no switch of its own. */
export function OBSwitch({ value, onValueChange, disabled, accessibilityLabel }: OBSwitchProps) {
  return (
    <Touchable
      role="switch"
      aria-checked={value}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={() => onValueChange(!value)}
      activeOpacity={1}
      hitSlop={7}
      style={[styles.track, value && styles.on, disabled && styles.off]}
    >
      <View style={[styles.thumb, { transform: [{ translateX: value ? TRAVEL : 0 }] }]} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  track: { width: 50, height: 30, padding: 2, borderRadius: 15, backgroundColor: AppColors.GREY_9997A2 },
  on: { backgroundColor: AppColors.ORANGE_F8951D },
  off: { opacity: 0.5 },
  thumb: {
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: AppColors.WHITE_FFF,
    boxShadow: "0 1px 4px rgba(0,0,0,.15)",
  },
});
