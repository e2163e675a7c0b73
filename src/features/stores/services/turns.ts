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

/** The id by which the queue service can also reach this device; known to the push service seconds after the start. */
const currentDevice = async () => NotificationsUtils.getPlayerId() ?? (await getUniqueId());

/**
 * The turns that this device holds, also those taken under an earlier id; nothing when the service does not tell.
 * Fails when it cannot be asked.
 */
export async function loadTickets(): Promise<TurnTicket[] | undefined> {
  const ids = [...new Set([await currentDevice(), ...(await idsWithTurns())])];
  const answers = await Promise.all(ids.map((id) => new TaskGetTicketsInfo(id).executeAsPromise()));
  if (answers.some(({ resp_status }) => resp_status !== 1)) return undefined;
  await keepIds(ids.filter((_, index) => answers[index].ticket_info?.length));
  return answers.flatMap(({ ticket_info = [] }, index) =>
    ticket_info.map((ticket) => ({ ...ticket, device: ids[index] })),
  );
}

const REQUEST_EVENTS: Record<string, "CAR" | "CHA" | "PES"> = { CAR: "CAR", CHA: "CHA", PES: "PES" };

/** Takes a turn at a counter and tells how many wait there. */
export async function takeTurn({ id, branchId }: Section): Promise<number> {
  const device = await currentDevice();
  const answer = new TaskIssueTicket({ device, shop: branchId, sectionId: id }).executeAsPromise();
  const code = REQUEST_EVENTS[id];
  if (code) {
    TURNO[`TURNO_SOLICITAR_${code}`].eventTrack({ label: `${branchId}_${id}` });
    TargetOneManthan.postEvent(`TURNO_SOLICITAR_${code}`, { rpCode: code });
  }
  const { ticket_info } = await answer;
  if (!ticket_info) throw undefined;
  await keepIds([...(await idsWithTurns()), device]);
  return Number(ticket_info.ticket_in_wait);
}

/** Gives the turn at a counter back. */
export async function cancelTurn({ id, branchId, device = "", myTicket = "" }: Section) {
  const answer = new TaskCancelTicket({ device, ticket: myTicket }).executeAsPromise();
  TURNO.TURNO_CANCELAR_TURNO.eventTrack();
  if ((await answer).resp_status !== "1") throw undefined;
  // For the counters on the screen, as if it had been served.
  const event: TurnEvent = { shopId: branchId, sectionId: id, lastTicketCall: "", lastTicketServed: myTicket };
  emit("TicketNotification", event);
}
