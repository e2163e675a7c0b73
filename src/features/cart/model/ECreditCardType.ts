/** The brands of cards that have a picture of their own. */
export enum ECreditCardType {
  RUVIZI = "RUVIZI",
  MASTER_CARD = "MC",
  VISA = "VISA",
}
