/** What a delivery zone can allow. */
export enum EPromotionalCodeId {
  PROMOTIONAL_CODE_ENABLED = "promotionalCodeEnabled",
  /** Delivery slots can be booked ahead. */
  BOOKING_ENABLED = "bookingEnabled",
}
