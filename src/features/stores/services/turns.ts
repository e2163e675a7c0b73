import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { emit } from "#/core/navigation/eventBus";
import { PlainItems } from "#/core/records/PlainItems";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";
import { getUniqueId } from "#/platform/device";
import { getItem, setItem } from "#/platform/plainStore";
import { TaskCancelTicket, TaskGetTicketsInfo, TaskIssueTicket } from "../api/turnCalls";
import type { Section, TurnEvent, TurnTicket } from "../model/Turn";

const { TURNO } = AnalyticsEvents;

const idsWithTurns = async () =>
  (await getItem(PlainItems.TURN_DEVICES).catch(() => null))?.split(" ").filter(Boolean) ?? [];

const keepIds = (ids: string[]) => setItem(PlainItems.TURN_DEVICES, [...new Set(ids)].join(" ")).catch(() => {});
const keepId = async (id: string) => keepIds([...(await idsWithTurns()), id]);

/**
 * The id for taking turns. The push service's is best, as the queue service can call the customer by it, but it is only
 * known seconds after the start.
 */
export const currentDevice = async () => NotificationsUtils.getPlayerId() ?? (await getUniqueId());

/**
 * The turns of this device, by the ids that took them, earlier ids too. An id for which the service gives no proper
 * answer is missing. Rejects if the call for the present id fails.
 */
export async function loadTickets(): Promise<Map<string, TurnTicket[]>> {
  const kept = await idsWithTurns();
  const ids = [...new Set([await currentDevice(), ...kept])];
  const answers = await Promise.all(
    ids.map((id) => {
      const answer = new TaskGetTicketsInfo(id).executeAsPromise();
      // For an earlier id a failure is fine: the service may have forgotten it.
      return id === ids[0] ? answer : answer.catch(() => ({ resp_status: 0, ticket_info: [] }));
    }),
  );
  const held = new Map<string, TurnTicket[]>();
  for (const [index, { resp_status, ticket_info }] of answers.entries()) {
    const device = ids[index];
    const tickets = (ticket_info ?? []).map((ticket) => ({ ...ticket, device }));
    if (resp_status === 1) held.set(device, tickets);
  }
  await keepIds(ids.filter((id) => held.get(id)?.length ?? kept.includes(id)));
  return held;
}

const REQUEST_EVENTS: Record<string, "CAR" | "CHA" | "PES"> = { CAR: "CAR", CHA: "CHA", PES: "PES" };

/** Takes a turn at a counter and tells how many wait there. */
export async function takeTurn(device: string, shop: string, { id, branchId }: Section): Promise<number> {
  // Stored first, as the turn exists even if its answer gets lost, or the app ends before it comes.
  await keepId(device);
  const answer = new TaskIssueTicket({ device, shop, sectionId: id }).executeAsPromise();
  const code = REQUEST_EVENTS[id];
  if (code) {
    TURNO[`TURNO_SOLICITAR_${code}`].eventTrack({ label: `${branchId}_${id}` });
    TargetOneManthan.postEvent(`TURNO_SOLICITAR_${code}`, { rpCode: code });
  }
  const { ticket_info } = await answer;
  if (!ticket_info) throw undefined;
  // Stored again: a load of the turns meanwhile may have found none for this id, and dropped it.
  await keepId(device);
  emit("TurnTaken");
  return Number(ticket_info.ticket_in_wait);
}

/** Gives the turn at a counter back. */
export async function cancelTurn(device: string, { id, branchId, myTicket = "" }: Section) {
  const answer = new TaskCancelTicket({ device, ticket: myTicket }).executeAsPromise();
  TURNO.TURNO_CANCELAR_TURNO.eventTrack();
  if ((await answer).resp_status !== "1") throw undefined;
  // Tells the counters on the screen that the turn is over, as if it had been served.
  const event: TurnEvent = { shopId: branchId, sectionId: id, lastTicketCall: "", lastTicketServed: myTicket };
  emit("TicketNotification", event);
}
