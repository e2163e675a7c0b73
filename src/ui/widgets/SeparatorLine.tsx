import { StyleSheet, View } from "react-native";
import { AppColors } from "../theme/AppColors";

export const SeparatorLine = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: { width: "100%", height: 1, backgroundColor: AppColors.GREY_E3E3E3 },
});
