/** How the payment of an order stands. */
export enum EPaymentStatus {
  /** The bank's page is still to be answered. */
  PENDING = "PENDING",
  ACCEPTED = "ACCEPTED",
  DENIED = "DENIED",
}
