import { useState } from "react";
import { StyleSheet } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";

/** The line under a text field that has no label. It is coloured while somebody types, as under every field. */
export function useFieldLine() {
  const [isFocused, setIsFocused] = useState(false);
  return {
    lineStyle: isFocused ? styles.focused : styles.rest,
    whileFocused: { onFocus: () => setIsFocused(true), onBlur: () => setIsFocused(false) },
  };
}

const styles = StyleSheet.create({
  rest: { borderBottomWidth: 1, borderBottomColor: AppColors.GREY_C6C6C6 },
  focused: { borderBottomWidth: 2, borderBottomColor: AppColors.ORANGE_F8951D },
});
