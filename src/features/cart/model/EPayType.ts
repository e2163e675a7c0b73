/** When the chain's own card is charged. */
export enum EPayType {
  IMMEDIATE_PAYMENT = "0099",
  NEXT_MONTH = "0001",
  SPECIAL_CARD_RUVIZI = "0000",
}
