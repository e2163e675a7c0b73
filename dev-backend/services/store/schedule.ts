import dayjs from "dayjs";
import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import {
  type Booking,
  bookingOf,
  type Slot,
  slotById,
  slotState,
  slotsBetween,
  zoneById,
  zoneByShippingId,
} from "../../world/delivery.ts";
import { readBody } from "../readBody.ts";
import { need, notFound, ownerOf, queryOf, type StoreEnv, StoreRefusal } from "./protocol.ts";

const BOOKING_MINUTES = 60;

/** Days are sent as midnight in UTC, which is the same date in UTC and in the shops' time zone. */
const dayAnswer = (day: string) => `${day}T00:00:00.000Z`;

const bookingAnswer = ({ endsAt, renewals }: Booking, { id, day, startHour, endHour }: Slot) => ({
  idSlot: id,
  // The shops' local time, written as if it were UTC. The app compares it with the phone's local time.
  bookingDate: dayjs(endsAt).format("YYYY-MM-DDTHH:mm:ss.SSS[Z]"),
  bookingTimes: renewals,
  slot: { day: dayAnswer(day), startHour, endHour },
});

export const slotIsFull = () => new StoreRefusal(409, "The slot is full", "TIME_SLOT_69");

export function scheduleRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  app.get("/V1.0/shipping/area/:zone/timezone", (c) => {
    const { member, zoneId } = c.get("caller");
    const asked = c.req.param("zone");
    const zone = asked === "D" ? zoneById(zoneId || 323) : zoneByShippingId(Number(asked));
    if (!zone) throw notFound("shipping zone of that id");
    const [from, to] = ["dateFrom", "dateTo"].map((name) => {
      const date = new Date(queryOf(c, name) ?? "");
      need(!Number.isNaN(date.getTime()), `${name} must be an ISO date`);
      return date;
    });
    const free = queryOf(c, "bookingEnabled") === "true" ? "BOOKING" : "AVAILABLE";
    const status = { free, full: "FULL", closed: "CLOSED" };
    const days = slotsBetween(zone, from, to).map((slots) => ({
      day: dayAnswer(slots[0].day),
      slots: slots.map((slot) => ({
        id: slot.id,
        hour: `${slot.startHour} - ${slot.endHour}`,
        status: status[slotState(ctx.world.delivery, slot, member?.id)],
      })),
    }));
    // The app opens the schedule on its first day, which must have a free slot. In the evening, today has none.
    return c.json(days.filter(({ slots }) => slots.some((slot) => slot.status === free)));
  });

  const path = "/V1.0/user/:userId/booking";

  app.get(path, (c) => {
    const booking = bookingOf(ctx.world.delivery, ownerOf(c).id);
    const slot = booking && slotById(booking.slotId);
    return c.json(booking && slot ? bookingAnswer(booking, slot) : null);
  });

  app.put(path, async (c) => {
    const member = ownerOf(c);
    const { delivery } = ctx.world;
    const { slotId } = await readBody<{ slotId: unknown }>(c);
    const slot = typeof slotId === "string" && slotById(slotId);
    if (!slot) throw notFound("slot of that id");
    if (slotState(delivery, slot, member.id) !== "free") throw slotIsFull();
    const held = bookingOf(delivery, member.id);
    const isRenewal = held?.slotId === slot.id;
    if (isRenewal && held.renewals > 0) throw new StoreRefusal(409, "A booking can be renewed once", "BOOKING_RENEWED");
    const booking = {
      slotId: slot.id,
      endsAt: Date.now() + BOOKING_MINUTES * 60_000,
      renewals: isRenewal ? 1 : 0,
    };
    delivery.bookings[member.id] = booking;
    return c.json(bookingAnswer(booking, slot));
  });

  app.delete(`${path}/:slotId`, (c) => {
    const { bookings } = ctx.world.delivery;
    const { id } = ownerOf(c);
    if (bookings[id]?.slotId === c.req.param("slotId")) delete bookings[id];
    return c.json({});
  });
}
