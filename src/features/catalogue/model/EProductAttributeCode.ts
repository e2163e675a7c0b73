/** The attributes of a product that the app knows, by the online store's codes. */
export enum EProductAttributeCode {
  TYPE = "wine-type.text",
  TASTE = "wine-taste.text",
  SMELL = "wine-smell.text",
  BREEDING = "wine-breeding.text",
  REGION = "filter.text.wine-region",
  PAIRING = "wine-pairing.text",
  FORMAT = "wine-format.text",
  WINE_GRAPE = "filter.text.wine-grape",
  WINE_VISUAL = "wine-visual.text",
  /** "1" marks an organic product. */
  ECO_FILTER = "filter.id.eco",
  ALLERGENS = "food.allergen.information.html",
}
