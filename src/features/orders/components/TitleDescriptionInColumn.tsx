import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";

type Props = {
  title: string;
  description?: string;
  style?: StyleProp<ViewStyle>;
  /** The room between the two, in points. */
  separationSize?: number;
};

/** A caption over what it names. */
export const TitleDescriptionInColumn = ({ title, description, style, separationSize = 5 }: Props) => (
  <View style={[{ gap: separationSize }, style]}>
    <Text style={styles.title}>{title}</Text>
    <Text style={textStyles.body}>{description}</Text>
  </View>
);

const styles = StyleSheet.create({
  title: { ...textStyles.small, fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_565466 },
});
