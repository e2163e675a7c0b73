import { useRoute } from "@react-navigation/native";
import { StyleSheet, Text, View } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { OBToolbar } from "#/ui/widgets/OBToolbar";

/** Stands in for every screen that is still to be built and shows its route name. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  return (
    <View style={styles.screen}>
      <OBToolbar title={name} />
      <Text style={styles.name}>{name}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  name: { margin: 15, fontFamily: AppFonts.Nunito_Regular, fontSize: 16, lineHeight: 22, color: AppColors.TEXT_565466 },
});
