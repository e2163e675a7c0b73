import LottieView, { type AnimationObject } from "lottie-react-native";
import type { StyleProp, ViewStyle } from "react-native";

export type AnimationPlayerProps = {
  source: object;
  /** Starts over at the end; plays once without it. */
  loop?: boolean;
  onFinish?: () => void;
  style?: StyleProp<ViewStyle>;
};

export const AnimationPlayer = ({ source, loop = false, onFinish, style }: AnimationPlayerProps) => (
  <LottieView source={source as AnimationObject} autoPlay loop={loop} onAnimationFinish={onFinish} style={style} />
);
