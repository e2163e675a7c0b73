import { get } from "#/core/requests/call";
import { memberCall } from "#/core/requests/memberCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { isValenciano } from "#/i18n/locale";
import type { TurnCategory, TurnTicket } from "../model/Turn";

/** No answer is cached: queues change all the time, and some GET calls take a turn or give it back. */
const rules = { token: false, kept: "never" } as const;

/** The queue service takes its arguments in one piece of the path. */
const join = (...fields: string[]) => fields.map(encodeURIComponent).join("|");

export const TaskGetSectionsByShop = memberCall(
  (shop: string) =>
    get<{ resp_status: unknown; Category?: TurnCategory[] }>(
      ApiUrls.URL_TURN_GET_CATEGORIES + join(shop, isValenciano() ? "ca_ES" : "es_ES"),
    ),
  rules,
);

export const TaskGetTicketsInfo = memberCall(
  (device: string) =>
    get<{ resp_status: unknown; ticket_info?: Omit<TurnTicket, "device">[] }>(
      ApiUrls.URL_TURN_TICKET_INFO + join(device),
    ),
  rules,
);

/** Takes a turn. Without `ticket_info` in the answer there is none. */
export const TaskIssueTicket = memberCall(
  ({ device, shop, sectionId }: { device: string; shop: string; sectionId: string }) =>
    get<{ ticket_info?: { ticket_in_wait: number | string } }>(
      ApiUrls.URL_TURN_ISSUE_TICKET + join(shop, sectionId, "0", device, "3", "-", "-", "-"),
    ),
  rules,
);

/** Gives a turn back. Success is the text "1". */
export const TaskCancelTicket = memberCall(
  ({ device, ticket }: { device: string; ticket: string }) =>
    get<{ resp_status: unknown }>(ApiUrls.URL_TURN_CANCEL_TICKET + join(device, ticket)),
  rules,
);
