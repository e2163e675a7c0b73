import { useRoute } from "@react-navigation/native";
import { StyleSheet, Text } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";

/** Stands in for every screen that is still to be built and shows its route name. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  return (
    <OBSafeAreaView style={styles.screen}>
      <OBToolbar title={name} />
      <Text style={styles.name}>{name}</Text>
    </OBSafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  name: { margin: 15, fontFamily: AppFonts.Nunito_Regular, fontSize: 16, lineHeight: 22, color: AppColors.TEXT_565466 },
});
