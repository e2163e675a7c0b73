import { useEffect, useState } from "react";
import { Animated, Easing, Image, type ImageSourcePropType, Platform, StyleSheet, View } from "react-native";
import { useReducedMotion } from "#/ui/layout/reducedMotion";
import { AppColors } from "#/ui/theme/AppColors";

type Props = {
  avatar: ImageSourcePropType;
  size?: number;
  /** How wide a ring grows before it has faded. */
  pulseMaxSize?: number;
  /** Milliseconds from one ring to the next. */
  interval?: number;
  borderColor?: string;
  backgroundColor?: string;
};

/** The room between the picture and the edge of its disc. */
const MARGIN = 30;

/** A picture on a disc, from which one ring after the other grows. */
export function LocationPulseLoader({
  avatar,
  size = 100,
  pulseMaxSize = 250,
  interval = 2000,
  borderColor = AppColors.WHITE_FFF,
  backgroundColor = AppColors.WHITE_FFF,
}: Props) {
  const disc = size + 2 * MARGIN;
  return (
    <View style={[styles.place, { width: disc, height: disc }]}>
      <Pulse {...{ size, pulseMaxSize, interval, borderColor, backgroundColor }} />
      <View style={[styles.disc, { width: disc, height: disc, borderRadius: disc / 2 }]}>
        <Image source={avatar} style={{ width: size, height: size, resizeMode: "contain" }} />
      </View>
    </View>
  );
}

type PulseProps = Required<Omit<Props, "avatar">>;

function Pulse({ size, pulseMaxSize, interval, borderColor, backgroundColor }: PulseProps) {
  const [growth] = useState(() => new Animated.Value(0));
  const isMotionReduced = useReducedMotion();
  useEffect(() => {
    if (isMotionReduced) return;
    const { linear } = Easing;
    const grow = { toValue: 1, duration: interval, easing: linear, useNativeDriver: Platform.OS !== "web" };
    const rings = Animated.loop(Animated.timing(growth, grow));
    rings.start();
    return () => rings.stop();
  }, [growth, interval, isMotionReduced]);
  const scale = growth.interpolate({ inputRange: [0, 1], outputRange: [size / pulseMaxSize, 1] });
  const opacity = growth.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  const ring = { width: pulseMaxSize, height: pulseMaxSize, borderRadius: pulseMaxSize / 2 };
  return (
    <Animated.View style={[styles.ring, ring, { borderColor, backgroundColor, opacity, transform: [{ scale }] }]} />
  );
}

const styles = StyleSheet.create({
  place: { alignItems: "center", justifyContent: "center" },
  disc: { alignItems: "center", justifyContent: "center", backgroundColor: AppColors.WHITE_FFF },
  ring: { position: "absolute", borderWidth: 4 * StyleSheet.hairlineWidth },
});
