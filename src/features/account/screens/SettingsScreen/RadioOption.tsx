import { StyleSheet, Text } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { OBRadioButton } from "#/ui/widgets/OBRadioButton";

type Props = { label: string; selected: boolean; disabled?: boolean; onPress: () => void };

export const RadioOption = ({ label, ...button }: Props) => (
  <OBRadioButton {...button} containerStyle={styles.row}>
    <Text style={styles.label}>{label}</Text>
  </OBRadioButton>
);

const styles = StyleSheet.create({
  row: { gap: 12 },
  label: { ...textStyles.body, flex: 1, color: AppColors.TEXT_565466 },
});
