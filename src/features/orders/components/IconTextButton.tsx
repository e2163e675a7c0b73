import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "#/ui/widgets/TextButton";
import { Touchable } from "#/ui/widgets/Touchable";

type Props = { icon: ImageSourcePropType; text: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** A text button with a picture, pressed as one. */
export const IconTextButton = ({ icon, text, onPress, style }: Props) => (
  <Touchable onPress={onPress} accessibilityLabel={text} hitSlop={10} style={[styles.row, style]}>
    <Image source={icon} style={styles.icon} />
    <TextButton textStyle={textStyles.smallTextButton}>{text}</TextButton>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  icon: { width: 20, height: 20, resizeMode: "contain" },
});
