import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { NotificationsUtils } from "#/features/notifications/services/NotificationsUtils";
import { getUniqueId } from "#/platform/device";
import { getItem, removeItem, setItem } from "#/platform/plainStore";
import { TaskCancelTicket, TaskGetTicketsInfo, TaskIssueTicket } from "../api/turnCalls";
import type { Section, TurnTicket } from "../model/Turn";

const { TURNO } = AnalyticsEvents;

/** Under which id the last turn was taken. It belongs to the device and outlives every member. */
const TURN_DEVICE = "turnDevice";

/** The id by which the queue service can also reach this device; known to the push service seconds after the start. */
const currentDevice = async () => NotificationsUtils.getPlayerId() ?? (await getUniqueId());

/**
 * The turns that this device holds, also those taken under an earlier id; nothing when the service does not tell.
 * Fails when it cannot be asked.
 */
export async function loadTickets(): Promise<TurnTicket[] | undefined> {
  const device = await currentDevice();
  const earlier = await getItem(TURN_DEVICE).catch(() => null);
  const ids = earlier && earlier !== device ? [device, earlier] : [device];
  const answers = await Promise.all(ids.map((id) => new TaskGetTicketsInfo(id).executeAsPromise()));
  if (answers.some(({ resp_status }) => resp_status !== 1)) return undefined;
  const [, ofEarlier] = answers;
  if (ofEarlier && !ofEarlier.ticket_info?.length) removeItem(TURN_DEVICE).catch(() => {});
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
  await setItem(TURN_DEVICE, device).catch(() => {});
  return Number(ticket_info.ticket_in_wait);
}

/** Gives the turn at a counter back. */
export async function cancelTurn({ device = "", myTicket = "" }: Section) {
  const answer = new TaskCancelTicket({ device, ticket: myTicket }).executeAsPromise();
  TURNO.TURNO_CANCELAR_TURNO.eventTrack();
  if ((await answer).resp_status !== "1") throw undefined;
}
