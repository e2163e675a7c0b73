/** What the member is told of an order that has been placed. */
export interface BuyData {
  /** The order's number. */
  id: string;
  email: string;
  /** "DD/MM/YYYY" */
  date: string;
  /** The first and the last hour of the delivery. */
  iHour: string;
  eHour: string;
  address: string;
}
