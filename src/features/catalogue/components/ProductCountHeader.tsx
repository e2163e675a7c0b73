import { StyleSheet } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { TitleSubtitleWithButton } from "#/ui/widgets/TitleSubtitleWithButton";

/** How many products a list has, above the first of them. */
export const ProductCountHeader = ({ count }: { count: number }) => (
  <TitleSubtitleWithButton hideButton subTitle={TR(I18nConstants.TR_X_PRODUCTOS, count)} style={styles.header} />
);

const styles = StyleSheet.create({ header: { paddingHorizontal: 5, paddingBottom: 15 } });
