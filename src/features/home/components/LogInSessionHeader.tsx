/*
 * Builds the visitor's greeting as a LogoHeader whose title is a row with the greeting and a login
 * link. When generationMark returns a text, that text joins the row and the whole header becomes
 * pressable to switch the generation; with an empty mark the header is returned unwrapped.
 */
import { useState } from "react";
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import { generationMark, switchGeneration } from "../services/memberGeneration";
import { LogoHeader } from "./LogoHeader";

type Props = { onPressLogIn: () => void; style?: StyleProp<ViewStyle> };

/** Greets a visitor, with the way to the login. */
export function LogInSessionHeader({ onPressLogIn, style }: Props) {
  // Passed as an initialiser, so the mark is read once per mount and stays the same over later
  // renders.
  const [mark] = useState(generationMark);
  // The link is a Touchable inside what may be another Touchable. React Native gives a press to
  // the innermost one, so pressing the link does not also switch the generation. The mark is
  // trimmed because the row's columnGap already sets the distance.
  const header = (
    <LogoHeader
      leftIcon={AppImages.IC_RUVIZI_LOGO_CIRCLE_FILL}
      title={
        <View style={styles.title}>
          <Text style={textStyles.pageHeading} selectable={false} accessibilityRole="header">
            {TR(I18nConstants.TR_HOLA)}
          </Text>
          <Touchable onPress={onPressLogIn} activeOpacity={1} hitSlop={10} accessibilityRole="link">
            <Text style={[textStyles.pageHeading, styles.link]}>{TR(I18nConstants.TR_INICIA_SESION)}</Text>
          </Touchable>
          {!!mark && <Text style={textStyles.pageHeading}>{mark.trim()}</Text>}
        </View>
      }
      style={style}
    />
  );
  // Test builds show which member service they use, and switch it when the greeting is pressed.
  return mark ? (
    <Touchable onPress={switchGeneration} accessibilityRole="none">
      {header}
    </Touchable>
  ) : (
    header
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: "row", flexWrap: "wrap", columnGap: 7 },
  link: { color: AppColors.TEXT_F8951D, textDecorationLine: "underline" },
});
