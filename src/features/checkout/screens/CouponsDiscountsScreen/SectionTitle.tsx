/*
 * Draws a section's picture and title in a row, with the title marked as a header for screen
 * readers and able to shrink, so that a long one wraps beside the picture.
 */
import { Image, StyleSheet, Text, View } from "react-native";
import { textStyles } from "#/ui/theme/textStyles";

export const SectionTitle = ({ image, title }: { image: number; title: string }) => (
  <View style={styles.title}>
    <Image source={image} style={styles.icon} />
    <Text accessibilityRole="header" style={styles.text}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  title: { flexDirection: "row", alignItems: "center", gap: 12, marginBottom: 15 },
  icon: { width: 38, height: 28, resizeMode: "contain" },
  text: { ...textStyles.sectionTitle, flexShrink: 1 },
});
