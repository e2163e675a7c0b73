import { Image, StyleSheet } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";

/** At the end of a row or a field that leads on. */
export const Chevron = ({ color = AppColors.GREY_8E8E9A }: { color?: string }) => (
  <Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.image} tintColor={color} />
);

const styles = StyleSheet.create({ image: { width: 18, height: 18, resizeMode: "contain" } });
