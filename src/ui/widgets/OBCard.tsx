import type { ReactNode } from "react";
import {
  ActivityIndicator,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { shadows } from "#/ui/theme/shadows";
import { Touchable } from "./Touchable";

type Props = {
  /** Without it the card takes no touches. */
  onPress?: (event: GestureResponderEvent) => void;
  /** Covers the content with a spinner; presses still count. */
  loading?: boolean;
  accessibilityLabel?: string;
  /** The card's look. */
  style?: StyleProp<ViewStyle>;
  /** The card's place on the screen. */
  touchableStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The raised white card. Its own padding is uneven: most callers give an even one. */
export function OBCard({ onPress, loading, accessibilityLabel, style, touchableStyle, children }: Props) {
  const card = (
    <View style={[OBCardStyles.OBCardStyle, style]}>
      {children}
      {loading && <CardLoadingView />}
    </View>
  );
  if (!onPress) return <View style={touchableStyle}>{card}</View>;
  return (
    // A card may hold buttons of its own, which the browser does not take inside another button.
    <Touchable
      onPress={onPress}
      activeOpacity={0.6}
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      style={touchableStyle}
    >
      {card}
    </Touchable>
  );
}

export function CardLoadingView() {
  return (
    <View style={OBCardStyles.OBCardLoadingViewStyle}>
      <ActivityIndicator size="large" color={AppColors.ORANGE_F8951D} />
    </View>
  );
}

export const OBCardStyles = StyleSheet.create({
  OBCardStyle: {
    paddingTop: 28,
    paddingBottom: 15,
    paddingLeft: 20,
    borderRadius: 12,
    backgroundColor: AppColors.WHITE_FFF,
    ...shadows.card,
  },
  OBCardLoadingViewStyle: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 12,
    backgroundColor: AppColors.GREY_TRANSPARENT,
  },
});
