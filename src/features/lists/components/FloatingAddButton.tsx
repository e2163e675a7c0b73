import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { FloatButton } from "#/ui/widgets/FloatButton";

/** The floating button of a screen without a tab bar: it keeps clear of the lower edge. */
export function FloatingAddButton(button: ComponentProps<typeof FloatButton>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.place, { bottom }]}>
      <FloatButton {...button} />
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as the screen: Android takes no touches outside a parent.
  place: { position: "absolute", top: 0, right: 0, left: 0, pointerEvents: "box-none" },
});
