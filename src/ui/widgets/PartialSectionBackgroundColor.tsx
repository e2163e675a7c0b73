import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from "react-native";

type Props = {
  backgroundColor?: string;
  /** True hides the band, despite the name: an empty section shows none. */
  showBackground?: boolean | null;
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A coloured band behind the lower part of a section; its head stays on the ground of the screen. */
export function PartialSectionBackgroundColor({ backgroundColor, showBackground, containerStyle, children }: Props) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={containerStyle}>
      {!showBackground && <View style={[styles.band, { top: HEAD * fontScale, backgroundColor }]} />}
      {children}
    </View>
  );
}

/** A title, and the upper part of what stands below it. */
const HEAD = 90;

const styles = StyleSheet.create({
  band: { position: "absolute", bottom: -10, left: 0, right: 0 },
});
