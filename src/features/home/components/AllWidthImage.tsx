import { Image, type ImageSourcePropType, StyleSheet, View } from "react-native";
import { Touchable } from "#/ui/widgets/Touchable";

type Props = {
  source: ImageSourcePropType;
  /** Width divided by height. */
  aspectRatio: number;
  onPress?: () => void;
  accessibilityLabel?: string;
};

/** Takes its height from its width. Margins belong to a view around it: Safari would count them to the width. */
export function AllWidthImage({ source, aspectRatio, onPress, accessibilityLabel }: Props) {
  const picture = <Image source={source} style={styles.picture} accessibilityLabel={accessibilityLabel} />;
  const frame = { aspectRatio };
  if (!onPress) return <View style={frame}>{picture}</View>;
  return (
    <Touchable
      onPress={onPress}
      activeOpacity={0.7}
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      style={frame}
    >
      {picture}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  picture: { width: "100%", height: "100%", borderRadius: 15, resizeMode: "cover" },
});
