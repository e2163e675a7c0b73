import { useRef } from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useKeyCover } from "#/ui/layout/useKeyCover";
import { AppColors } from "#/ui/theme/AppColors";

type Props = {
  isShow?: boolean;
  /** A translucent layer ignores `backgroundColor`. */
  translucent?: boolean;
  backgroundColor?: string;
  size?: "small" | "large";
  style?: StyleProp<ViewStyle>;
};

/** Lies over its whole parent and keeps touches and key presses away from it. */
export function LoadingView({
  isShow = true,
  translucent = true,
  backgroundColor = AppColors.WHITE_FFF,
  size = "large",
  style,
}: Props) {
  const cover = useRef<View>(null);
  useKeyCover(cover, isShow);
  if (!isShow) return null;
  return (
    <View
      ref={cover}
      style={[styles.layer, { backgroundColor: translucent ? AppColors.TRANSPARENT : backgroundColor }, style]}
      onStartShouldSetResponder={() => true}
    >
      <ActivityIndicator size={size} color={AppColors.ORANGE_F8951D} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
});
