import { Animated, Platform } from "react-native";

// In a file of their own, so that the animation library loads with the first message and not with the start.

export type Opacity = Animated.Value;

export const createOpacity = (value: number): Opacity => new Animated.Value(value);

export const fade = (opacity: Opacity, toValue: number, duration: number, onEnd: () => void) =>
  Animated.timing(opacity, { toValue, duration, useNativeDriver: Platform.OS !== "web" }).start(
    ({ finished }) => finished && onEnd(),
  );

export const FadingView = Animated.View;
