import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";

/** Frames one of several choices. The chosen one has a thicker border and less padding, so that nothing moves. */
export const ChoiceCard = ({ isActive, children }: { isActive: boolean; children: ReactNode }) => (
  <View style={[styles.card, isActive && styles.active]}>{children}</View>
);

export const RadioImage = ({ isActive }: { isActive: boolean }) => (
  <Image source={isActive ? AppImages.IC_RADIO_ON : AppImages.IC_RADIO_OFF} style={styles.radio} />
);

const styles = StyleSheet.create({
  card: { gap: 15, padding: 15, borderWidth: 1, borderColor: AppColors.GREY_E3E3E3, borderRadius: 12 },
  active: {
    padding: 14,
    borderWidth: 2,
    borderColor: AppColors.ORANGE_F8951D,
    backgroundColor: AppColors.ORANGE_FFF7EB,
  },
  radio: { width: 22, height: 22, marginRight: 12 },
});
