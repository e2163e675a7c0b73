import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";

type Props = {
  text: string;
  /** Where it begins, as a share of the screen's height. */
  top?: number;
  style?: StyleProp<ViewStyle>;
};

/** Stands in place of offers where there are none. */
export function OffersEmptyView({ text, top = 0.1, style }: Props) {
  const { height } = useAppSize();
  return (
    <View style={[styles.view, { marginTop: top * height }, style]}>
      <Image source={AppImages.IMG_CHEQUES_EMPTY} style={styles.picture} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: "center", gap: 20, paddingHorizontal: 15 },
  picture: { width: 140, height: 140, resizeMode: "contain" },
  text: { ...textStyles.rowLabel, textAlign: "center" },
});
