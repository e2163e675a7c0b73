import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { type Edge, SafeAreaView } from "react-native-safe-area-context";
import { AppColors } from "../theme/AppColors";

type Props = {
  /** The edges of the screen to keep clear of. */
  edges?: Edge[];
  headerSection: ReactNode;
  children: ReactNode;
};

/** A screen whose list begins under a head of its own. */
export function SimpleListHeaderTemplate({ edges = ["bottom", "left", "right"], headerSection, children }: Props) {
  return (
    <SafeAreaView edges={edges} style={styles.screen}>
      {headerSection}
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.WHITE_FAFAFA } });
