/*
 * Draws the closing row of a card: a text that takes the free width, and an icon in a tinted box
 * at its end. The row handles no taps itself; a caller that needs them, such as the notes line of
 * a cart product, wraps it in a touchable. textStyle and iconStyle are placed after the row's own
 * styles, so they win wherever both set the same property.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from "react-native";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";

type Props = {
  text?: string;
  icon: ImageSourcePropType;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
};

/** The last line of a card: a short text and what kind of text it is. */
export function CardLineIndicatorsFooter({ text, icon, textStyle, iconStyle }: Props) {
  return (
    <View style={styles.row}>
      <Text style={[styles.text, textStyle]} numberOfLines={useLines(1)}>
        {text}
      </Text>
      <View style={styles.iconBox}>
        <Image source={icon} style={[styles.icon, iconStyle]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingVertical: 9,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderTopColor: AppColors.GREY_EFEFEF,
  },
  text: { ...textStyles.small, flex: 1, color: AppColors.TEXT_3A3A41 },
  iconBox: { padding: 4, borderRadius: 8, backgroundColor: AppColors.ORANGE_FFF7EB },
  icon: { width: 20, height: 20, resizeMode: "contain" },
});
