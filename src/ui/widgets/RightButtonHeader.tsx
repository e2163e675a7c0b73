import { type GestureResponderEvent, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "./TextButton";

type Props = {
  title?: string;
  subTitle?: string;
  onPress?: (event: GestureResponderEvent) => void;
  /** "See more" unless given. */
  buttonText?: string;
  style?: StyleProp<ViewStyle>;
};

/** The head of a section, with a link to all of it. */
export function RightButtonHeader({ title, subTitle, onPress, buttonText, style }: Props) {
  const linkText = buttonText || TR(I18nConstants.TR_VER_MAS);
  return (
    <View style={[styles.row, style]}>
      <View style={styles.texts}>
        <Text style={textStyles.sectionTitle} accessibilityRole="header">
          {title}
        </Text>
        {!!subTitle && <Text style={styles.subTitle}>{subTitle}</Text>}
      </View>
      {onPress && (
        <TextButton
          onPress={onPress}
          accessibilityLabel={[linkText, title].filter(Boolean).join(", ")}
          textStyle={styles.link}
        >
          {linkText}
        </TextButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  texts: { flex: 1, marginRight: 10 },
  subTitle: { ...textStyles.count, marginTop: 5 },
  link: { marginTop: 5, fontFamily: AppFonts.Nunito_Extra_Bold, fontSize: AppFontSizes.SIZE_16, lineHeight: 21 },
});
