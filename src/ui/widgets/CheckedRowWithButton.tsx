import {
  type GestureResponderEvent,
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { TextButton } from "./TextButton";

type Props = {
  isAdded?: boolean;
  text?: string;
  onPress?: (event: GestureResponderEvent) => void;
  textButton?: string;
  style?: StyleProp<ViewStyle>;
};

/** Says that something is done already, with a link beside it. */
export function CheckedRowWithButton({ isAdded, text, onPress, textButton, style }: Props) {
  return (
    <View style={[styles.row, style]}>
      <View style={styles.left}>
        {isAdded && (
          <>
            <Image source={AppImages.IC_CHECKED} style={styles.check} />
            <Text style={styles.text}>{text}</Text>
          </>
        )}
      </View>
      {onPress && (
        <TextButton onPress={onPress} underline textStyle={styles.link}>
          {textButton}
        </TextButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  left: { flex: 1, flexDirection: "row", alignItems: "center" },
  check: { width: 16, height: 16, marginRight: 15, resizeMode: "contain", tintColor: AppColors.GREEN_3DC02F },
  text: {
    flex: 1,
    marginRight: 10,
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_12,
    lineHeight: 16,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
  },
  link: { fontSize: AppFontSizes.SIZE_13, lineHeight: 18 },
});
