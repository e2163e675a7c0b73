import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { CheckboxButton } from "#/ui/widgets/CheckboxButton";

type Props = {
  title: string;
  subtitle: string;
  isActive: boolean;
  onPress: () => void;
  /** Puts the box after the texts. */
  inverted?: boolean;
  /** A radio button in place of a checkbox. */
  isRadio?: boolean;
  style?: StyleProp<ViewStyle>;
};

const RADIO = { activeCheck: AppImages.IC_RADIO_ON, inactiveCheck: AppImages.IC_RADIO_OFF } as const;

/** A checkbox or radio button with a title and an explanation. */
export function SelectPayCardSubsection({ title, subtitle, isActive, onPress, inverted, isRadio, style }: Props) {
  return (
    <View style={[styles.row, inverted && styles.inverted, style]}>
      <CheckboxButton
        isActive={isActive}
        onPress={onPress}
        accessibilityLabel={`${title}. ${subtitle}`}
        accessibilityRole={isRadio ? "radio" : "checkbox"}
        style={isRadio ? styles.radio : styles.box}
        {...(isRadio && RADIO)}
      />
      <View style={styles.texts}>
        <Text style={isRadio ? textStyles.rowLabel : styles.title}>{title}</Text>
        <Text style={textStyles.small}>{subtitle}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: 12 },
  inverted: { flexDirection: "row-reverse", gap: 20 },
  radio: { width: 22, height: 22, marginRight: 0 },
  box: { marginRight: 0 },
  texts: { flex: 1, gap: 2 },
  title: { ...textStyles.rowLabel, fontSize: 14, lineHeight: 19 },
});
