/** A discount's line on a card of the cart or of an order. */
export interface CardDiscountField {
  value: string;
  text?: string;
  image?: string;
  onPress?: () => void;
}
