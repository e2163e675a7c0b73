import { StyleSheet } from "react-native";

/** How fields stand in a form of the member's data. */
export const formStyles = StyleSheet.create({
  fields: { gap: 25 },
  row: { flexDirection: "row", gap: 15 },
  narrow: { flex: 1 },
  wide: { flex: 2 },
});
