import type { Dayjs } from "#/core/model/dayjs";
import type { Id } from "#/core/model/Id";

export enum ETicketPayment {
  NONE = 0,
  CASH = 1,
  CARD = 4,
}

/** Which receipts to show. */
export interface TicketsFilter {
  criteria?: string;
  /** As typed. */
  priceMin?: string;
  priceMax?: string;
  dateMin?: Dayjs;
  dateMax?: Dayjs;
  payment?: ETicketPayment;
}

/** The receipt of a purchase in a shop. */
export interface NmtTicket {
  Id: Id;
  /** ISO 8601, or milliseconds since 1970. */
  SaleTimestamp: string | number;
  StoreFormat: string;
  TotalPrice: number;
  Currency: string;
}
