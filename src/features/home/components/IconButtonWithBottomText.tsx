/*
 * Draws a pressable column with a raised icon tile and a centred caption. The caption's width
 * grows along with the system's font scale up to a shared limit, so that letters and column keep
 * their proportion. Callers can restyle the column, the tile, the icon and the caption separately,
 * and their styles win because they come last.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { shadows } from "#/ui/theme/shadows";
import { Touchable } from "#/ui/widgets/Touchable";

export type TileProps = {
  style?: StyleProp<ViewStyle>;
  /** The style of the raised tile around the icon. */
  imageContainerStyle?: StyleProp<ViewStyle>;
};

type Props = TileProps & {
  onPress: () => void;
  source: ImageSourcePropType;
  text: string;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Larger letters would break the words of three columns. */
const LARGEST_TEXT = 1.4;

/** A shortcut: an icon on a tile, and what it opens below. */
export function IconButtonWithBottomText(props: Props) {
  const { onPress, source, text, style, imageContainerStyle, imageStyle, textStyle } = props;
  // The same limit caps the width here and the letters through maxFontSizeMultiplier, so the two
  // must stay equal. A font scale of 1.2 gives a maximum width of 90 * 1.2 = 108; a scale of 2 is
  // cut to 1.4 and gives 126.
  const textScale = Math.min(useWindowDimensions().fontScale, LARGEST_TEXT);
  return (
    <Touchable onPress={onPress} activeOpacity={0.6} style={[styles.column, style]}>
      <View style={[styles.tile, imageContainerStyle]}>
        <Image source={source} style={[styles.icon, imageStyle]} />
      </View>
      <Text style={[styles.caption, { maxWidth: 90 * textScale }, textStyle]} maxFontSizeMultiplier={LARGEST_TEXT}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: "center", gap: 8 },
  tile: {
    width: 64,
    height: 64,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 22,
    backgroundColor: AppColors.WHITE_FFF,
    ...shadows.card,
  },
  icon: { width: 40, height: 40, resizeMode: "contain" },
  caption: {
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: 13,
    lineHeight: 17,
    color: AppColors.TEXT_565466,
    includeFontPadding: false,
  },
});
