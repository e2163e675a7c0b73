/** Font families. The weight is part of the family: styles never set `fontWeight`. */
export const AppFonts = {
  Helvetica_Regular: "Helvetica-Regular",
  Nunito_Extra_Bold: "NunitoSans-ExtraBold",
  Nunito_Regular: "NunitoSans-Regular",
  Nunito_Bold: "NunitoSans-Bold",
  Nunito_Light: "NunitoSans-Light",
} as const;
