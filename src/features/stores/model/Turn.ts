/** A counter of a store, as the queue service tells it. */
export interface TurnCategory {
  /** "CAR", "CHA", "PES" or another code. */
  CategoryID: string;
  TicketCount: number;
  CategoryTitle: string;
}

/** A turn that a device holds. */
export interface TurnTicket {
  BranchId: string;
  CategoryId: string;
  /** Empty, "-" or missing when there is none. */
  YourTicket?: string;
  LastTicketCall?: string;
  /** The id of this device under which the turn was taken. */
  device: string;
}

/** What a push notification says about a counter. */
export interface TurnEvent {
  shopId: string;
  sectionId: string;
  lastTicketCall: string;
  lastTicketServed?: string;
  lastTicketNoshowed?: string;
}

/** A counter on the screen, with this device's turn there. */
export interface Section {
  id: string;
  name: string;
  icon: number;
  color: string;
  branchId: string;
  ticketCount: number;
  myTicket?: string;
  lastTicket?: string;
  /** The id that the turn is held under. */
  device?: string;
}

/** Numbers go up to 99 and begin again: a turn this far below the called number is still to come. */
const AHEAD = 50;

const numberOf = (ticket = "") => Number.parseInt(ticket.replace(/\D/g, ""), 10);

const isPast = (own: number, called: number) => called > 0 && own <= called && called - own < AHEAD;

/** Updates the tickets by a push: those served or missed are over, the others show the number now called. */
export const followTurn = (tickets: TurnTicket[], event: TurnEvent) =>
  tickets.map((ticket) => {
    if (ticket.BranchId !== event.shopId || ticket.CategoryId !== event.sectionId) return ticket;
    const own = numberOf(ticket.YourTicket);
    const isOver = [event.lastTicketServed, event.lastTicketNoshowed].some((called) => isPast(own, numberOf(called)));
    return isOver
      ? { ...ticket, YourTicket: "", LastTicketCall: "" }
      : { ...ticket, LastTicketCall: event.lastTicketCall };
  });
