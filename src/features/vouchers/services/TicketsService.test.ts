/*
 * Runs the receipts' search against the development backend with several filters. Each case pairs
 * a filter with a predicate that states the same condition on the backend's own receipts, and the
 * two selections must match.
 */
import { dayjs } from "#/core/model/dayjs";
import { startSession } from "#/core/requests/testing/startSession";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { ETicketPayment, type TicketsFilter } from "../model/Ticket";
import { TicketsService } from "./TicketsService";

const service = TicketsService.getInstance();

describe("the receipts", () => {
  const backend = useDevBackend();

  // Prices are passed as text, and the lower limit is inclusive: a receipt of exactly 30 counts.
  // NONE sets no condition on the payment, so that predicate looks at the total alone.
  it.each<
    [string, TicketsFilter | undefined, (receipt: { soldAt: string; isPaidByCard: boolean; total: number }) => boolean]
  >([
    ["all", undefined, () => true],
    [
      "of some days",
      { dateMin: dayjs().subtract(30, "day"), dateMax: dayjs() },
      ({ soldAt }) => dayjs().diff(soldAt, "day") < 30,
    ],
    ["paid in cash", { criteria: "", payment: ETicketPayment.CASH }, ({ isPaidByCard }) => !isPaidByCard],
    ["above a price", { priceMin: "30", payment: ETicketPayment.NONE }, ({ total }) => total >= 30],
  ])("are found: %s", async (_, filter, isMeant) => {
    await startSession(backend);
    const { Tickets } = await service.getTickets(await service.getPass(), filter);
    const own = backend.world.receipts[backend.world.members[0].id].filter(isMeant);
    // Guards against a case that passes only because both lists are empty.
    expect(own.length).toBeGreaterThan(0);
    // Compares the order as well as the ids.
    expect(Tickets.map(({ Id }) => Id)).toEqual(own.map(({ id }) => id));
  });
});
