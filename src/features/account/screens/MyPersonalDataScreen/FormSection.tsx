import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { textStyles } from "#/ui/theme/textStyles";
import { formStyles } from "../../components/MyPersonalDataTextInput";

/** A group of fields under their title. */
export function FormSection({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text style={textStyles.toolbarTitle} accessibilityRole="header">
        {title}
      </Text>
      <View style={formStyles.fields}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 15 } });
