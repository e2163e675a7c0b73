import { formatUserIdentification } from "#/core/state/formatUserIdentification";
import { BuildConfig } from "#/platform/buildConfig";
import { getServicePass } from "#/platform/receiptPass";
import { TaskGetTickets } from "../api/TaskGetTickets";
import type { TicketsFilter } from "../model/Ticket";

const service = {
  /** Makes the pass for the receipts' service. Whoever has it can read the member's receipts: store it nowhere. */
  getPass: () => getServicePass({ apiKey: BuildConfig.NOMASTICKETS_API_KEY, dni: formatUserIdentification() }),

  getTickets: (pass: string, filter?: TicketsFilter) =>
    new TaskGetTickets({ Password: pass, filter }).executeAsPromise(),
};

/** The receipts of the member's purchases in shops. */
export const TicketsService = { getInstance: () => service };
