import { StyleSheet } from "react-native";

/** What both homes share. Rows of cards go from edge to edge. */
export const homeStyles = StyleSheet.create({
  // The rest of the space below the header scrolls, with room for the shadow of the first card.
  header: { paddingHorizontal: 15, paddingBottom: 10 },
  // Browsers with a wide window and tablets show the rows over the whole width, as phones do.
  page: { gap: 25, maxWidth: "100%", paddingHorizontal: 0, paddingTop: 5, paddingBottom: 20 },
  sides: { marginHorizontal: 15 },
  cards: { gap: 15 },
  // As high as a product's card, also before the first ones have come.
  products: { minHeight: 293 },
});
