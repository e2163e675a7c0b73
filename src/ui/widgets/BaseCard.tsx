import type { ReactNode } from "react";
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CardLoadingView, OBCardStyles } from "./OBCard";
import { Touchable } from "./Touchable";

type Props = {
  onPress?: (event: GestureResponderEvent) => void;
  /** Covers the content with a spinner; presses still count. */
  loading?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The raised white card in one layer, with even padding. */
export function BaseCard({ onPress, loading, accessibilityLabel, style, children }: Props) {
  const look = [OBCardStyles.OBCardStyle, styles.evenPadding, style];
  const content = (
    <>
      {children}
      {loading && <CardLoadingView />}
    </>
  );
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={0.6}
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      style={look}
    >
      {content}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  evenPadding: { paddingTop: 15, paddingBottom: 15, paddingLeft: 15, paddingRight: 15 },
});
