import { StyleSheet } from "react-native";
import { CardFrame, CardLoadingView, type CardProps, OBCardStyles, sidesOf } from "./OBCard";

/** The raised white card in one layer, with even padding. */
export function BaseCard({ loading, style, children, ...frame }: CardProps) {
  return (
    <CardFrame {...frame} style={[OBCardStyles.OBCardStyle, styles.evenPadding, sidesOf(style), style]}>
      {children}
      {loading && <CardLoadingView />}
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  evenPadding: { paddingTop: 15, paddingBottom: 15, paddingLeft: 15, paddingRight: 15 },
});
