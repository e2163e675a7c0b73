import type { ReactNode } from "react";
import { StyleSheet, Text, View } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";

/** A group of samples under a name. */
export function Section({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" style={styles.name}>
        {name}
      </Text>
      {children}
    </View>
  );
}

/** One state of an element and, below it, what the state is. */
export function Sample({ state, children }: { state: string; children: ReactNode }) {
  return (
    <View>
      {children}
      <Text style={styles.state}>{state}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 15 },
  name: { ...textStyles.toolbarTitle, color: AppColors.ORANGE_E03B1C, marginTop: 25 },
  state: { ...textStyles.caption, marginTop: 5 },
});
