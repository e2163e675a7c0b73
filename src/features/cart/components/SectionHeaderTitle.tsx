/*
 * Draws the two kinds of title band in the cart list: one with the name of a category, and a fixed
 * one with an explanation for unavailable products. Both share the band style and mark their title
 * as a header, so that screen readers can announce it as a heading.
 */
import { StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";

/** The band above the products of a category. */
export function SectionHeaderTitle({ title }: { title: string }) {
  return (
    <View style={styles.band}>
      <Text accessibilityRole="header" style={textStyles.categoryBand}>
        {title}
      </Text>
    </View>
  );
}

/** The band above what can no longer be bought. */
export function NotPurchasableSectionHeaderTitle() {
  return (
    <View style={[styles.band, styles.apart]}>
      <Text accessibilityRole="header" style={textStyles.categoryBand}>
        {TR(I18nConstants.TR_PRODUCTOS_NO_DISPONIBLES)}
      </Text>
      <Text style={styles.explanation}>
        {TR(I18nConstants.TR_LOS_SIGUIENTES_PRODUCTOS_NO_ESTAN_DISPONIBLES_EN_ESTE_MOMENTO)}
      </Text>
    </View>
  );
}

/**
 * The extra margin sets the unavailable products apart from the last category above them.
 */
const styles = StyleSheet.create({
  band: { paddingVertical: 8, paddingHorizontal: 15, backgroundColor: AppColors.WHITE_F4F4F4 },
  apart: { marginTop: 25 },
  explanation: { ...textStyles.small, marginTop: 2 },
});
