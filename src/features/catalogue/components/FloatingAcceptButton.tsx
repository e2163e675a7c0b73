import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { shadows } from "#/ui/theme/shadows";
import { OBButton } from "#/ui/widgets/OBButton";

/** What a list leaves free under the button, above the inset. */
export const LIST_END = 85;

type Props = {
  onPress: () => void;
  /** What stays free at the left and right. */
  sides?: number;
};

/** Ends a choice; it floats over the list. */
export const FloatingAcceptButton = ({ onPress, sides = 15 }: Props) => (
  <View style={[styles.place, { left: sides, right: sides, bottom: useSafeAreaInsets().bottom + 15 }]}>
    <OBButton text={TR(I18nConstants.TR_ACEPTAR)} onPress={onPress} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  place: { position: "absolute" },
  button: shadows.floatButton,
});
