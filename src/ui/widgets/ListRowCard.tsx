import { type GestureResponderEvent, Image, type ImageSourcePropType, StyleSheet, Text } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "./BaseCard";
import { Chevron } from "./Chevron";

type Props = {
  icon?: ImageSourcePropType;
  label: string;
  onPress: (event: GestureResponderEvent) => void;
};

/** A card that leads to another screen. */
export function ListRowCard({ icon, label, onPress }: Props) {
  return (
    <BaseCard onPress={onPress} style={styles.card}>
      {icon && <Image source={icon} style={styles.icon} />}
      <Text style={styles.label}>{label}</Text>
      <Chevron />
    </BaseCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 15, minHeight: 56 },
  icon: { width: 25, height: 25, resizeMode: "contain", tintColor: AppColors.TEXT_3A3A41 },
  label: { ...textStyles.rowLabel, flex: 1 },
});
