import { post } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import type { NmtTicket, TicketsFilter } from "../model/Ticket";

const PAGE_SIZE = 50;

type Search = {
  /** The member's pass. */
  Password: string;
  filter?: TicketsFilter;
};

/** Finds the member's receipts: only the first page, in the service's order. */
export const TaskGetTickets = memberCall(
  ({ Password, filter = {} }: Search) =>
    post<{ Tickets: NmtTicket[] }>(ApiUrls.URL_GET_TICKETS, {
      Password,
      Page: 0,
      Elements: PAGE_SIZE,
      Criteria: filter.criteria,
      PriceMin: filter.priceMin,
      PriceMax: filter.priceMax,
      DateMin: filter.dateMin?.toISOString(),
      DateMax: filter.dateMax?.toISOString(),
      Payment: filter.payment,
    }),
  { token: false },
);
