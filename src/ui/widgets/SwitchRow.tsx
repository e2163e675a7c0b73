import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { textStyles } from "../theme/textStyles";
import { OBSwitch } from "./OBSwitch";

type Props = {
  title?: string;
  description?: string;
  /** Stands in place of a title where a switch says a whole sentence. */
  body?: string;
  value: boolean;
  onChangeValue: (value: boolean) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * A setting: what it is, and the switch at the right, by whose name screen readers tell it. A `SeparatorLine` follows it
 * where more come.
 */
export function SwitchRow({ title, description, body, value, onChangeValue, disabled, style }: Props) {
  return (
    <View style={[styles.row, style]}>
      <View style={styles.texts}>
        {!!title && (
          <Text aria-hidden style={textStyles.rowLabel}>
            {title}
          </Text>
        )}
        {!!description && <Text style={textStyles.small}>{description}</Text>}
        {!!body && (
          <Text aria-hidden={!title} style={textStyles.small}>
            {body}
          </Text>
        )}
      </View>
      <OBSwitch value={value} onValueChange={onChangeValue} disabled={disabled} accessibilityLabel={title || body} />
    </View>
  );
}

/** Its name on the settings' screen. */
export const TextWithSwitch = SwitchRow;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start", gap: 20, paddingVertical: 15 },
  texts: { flex: 1, gap: 3 },
});
