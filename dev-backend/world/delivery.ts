import dayjs, { type Dayjs } from "dayjs";
import { dayFromToday } from "./days.ts";
import type { Member } from "./members.ts";
import { placesOf, SPAIN, streetTypes } from "./places.ts";
import { steadyShare } from "./shop.ts";
import { shopCatalogue } from "./shopData.ts";

export type Zone = {
  id: number;
  /** The number of the same zone in schedules, settings and coupons. */
  shippingZoneId: number;
  name: string;
  takesPromotionalCodes: boolean;
  takesBookings: boolean;
};

const ZONES: Zone[] = shopCatalogue.zones.map(({ id, name }) => ({
  id,
  shippingZoneId: id + 1000,
  name,
  takesPromotionalCodes: id !== 341,
  takesBookings: id !== 356,
}));

export const zoneById = (id: number) => ZONES.find((zone) => zone.id === id);
export const zoneByShippingId = (id: number) => ZONES.find((zone) => zone.shippingZoneId === id);

/** The delivery zone, province and towns of a postal code, if there are deliveries. */
export function placeOf(zipCode: string) {
  const area = shopCatalogue.zones.find(({ postalCodes }) => postalCodes.some((begin) => zipCode.startsWith(begin)));
  const towns = placesOf(zipCode);
  const zone = area && zoneById(area.id);
  return zone && towns.length ? { zone, province: zone.name, towns: towns.map(({ town }) => town) } : undefined;
}

export type DeliveryAddress = {
  id: number;
  streetType: string;
  street: string;
  streetAnnex: string;
  number: string;
  stair: string;
  floor: string;
  letter: string;
  zipCode: string;
  city: string;
  region: string;
  countryCode: number;
};

export type Booking = { slotId: string; endsAt: number; renewals: number };

export type Delivery = {
  /** By member. The first address with deliveries is the selected one. */
  addresses: Record<number, DeliveryAddress[]>;
  nextAddressId: number;
  bookings: Record<number, Booking | undefined>;
  /** How many orders were placed into a slot since the start. */
  ordersInSlot: Record<string, number>;
  /** The telephone number for the delivery, if it is not the member's own. */
  contactPhones: Record<number, string>;
};

const homeOf = ({ id, address }: Member): DeliveryAddress => ({
  id: id * 10 + 1,
  streetType: streetTypes.find(({ code }) => code === address.streetType)?.name ?? address.streetType,
  street: address.street,
  streetAnnex: address.annex,
  number: address.number,
  stair: address.stair,
  floor: address.floor,
  letter: address.door,
  zipCode: address.postalCode,
  city: address.town,
  region: address.province,
  countryCode: Number(address.countryCode),
});

export function createDelivery([empar, joan, , vicent, nuria]: Member[]): Delivery {
  const seaside: DeliveryAddress = {
    id: empar.id * 10 + 2,
    streetType: "Avenida",
    street: "del Mar Tranquil",
    streetAnnex: "Urbanització Les Pinedes",
    number: "18",
    stair: "",
    floor: "2",
    letter: "B",
    zipCode: "03730",
    city: "Xàbia",
    region: "Alacant",
    countryCode: Number(SPAIN),
  };
  return {
    addresses: {
      [empar.id]: [homeOf(empar), seaside],
      ...Object.fromEntries([joan, vicent, nuria].map((member) => [member.id, [homeOf(member)]])),
    },
    nextAddressId: 900001,
    bookings: {},
    ordersInSlot: {},
    contactPhones: {},
  };
}

const HOURS = [9, 11, 13, 16, 18, 20];
const SLOT_HOURS = 2;
/** A slot can be ordered until this many hours before it begins. */
const HOURS_AHEAD = 3;
const FURTHEST_DAY = 30;
const HOLIDAYS = ["01-01", "01-06", "12-25"];

export type Slot = { id: string; day: string; startHour: string; endHour: string; startsAt: Dayjs };

const hourText = (hour: number) => `${String(hour).padStart(2, "0")}:00`;

/** Id of the slot in which an order is delivered. */
export const slotIdAt = ({ zone, deliveryAt }: { zone: Zone; deliveryAt: string }) =>
  `${zone.id}-${dayjs(deliveryAt).format("YYYYMMDD-H")}`;

const slotAt = (zone: Zone, day: Dayjs, hour: number): Slot => ({
  id: slotIdAt({ zone, deliveryAt: day.hour(hour).toISOString() }),
  day: day.format("YYYY-MM-DD"),
  startHour: hourText(hour),
  endHour: hourText(hour + SLOT_HOURS),
  startsAt: day.hour(hour),
});

/** The slots of a day: none after 15:00 on Saturdays, and none at all on Sundays and holidays. */
const slotsOfDay = (zone: Zone, day: Dayjs) =>
  day.day() === 0 || HOLIDAYS.includes(day.format("MM-DD"))
    ? []
    : HOURS.filter((hour) => day.day() !== 6 || hour < 15).map((hour) => slotAt(zone, day, hour));

export function slotsBetween(zone: Zone, from: Date, to: Date) {
  const days = Array.from({ length: FURTHEST_DAY + 1 }, (_, day) => slotsOfDay(zone, dayFromToday(day)));
  return days
    .map((slots) => slots.filter(({ startsAt }) => !startsAt.isBefore(from) && !startsAt.isAfter(to)))
    .filter((slots) => slots.length > 0);
}

export function slotById(id: string): Slot | undefined {
  const [zoneId, day] = id.split("-");
  const zone = zoneById(Number(zoneId));
  return zone && slotsOfDay(zone, dayjs(day)).find((slot) => slot.id === id);
}

export const bookingOf = (delivery: Delivery, memberId: number) => {
  const booking = delivery.bookings[memberId];
  return booking && booking.endsAt > Date.now() ? booking : undefined;
};

/** Some slots are full from the start, and some have room for one more order. */
const placesAtStart = (slotId: string) => {
  const share = steadyShare(slotId);
  if (share < 0.2) return 0;
  return share < 0.3 ? 1 : 25;
};

/** Whether the member can still have the slot. A place that they have booked themselves stays open to them. */
export function slotState(delivery: Delivery, slot: Slot, memberId?: number): "free" | "full" | "closed" {
  if (slot.startsAt.diff(dayjs(), "hour", true) < HOURS_AHEAD) return "closed";
  const members = Object.keys(delivery.bookings).map(Number);
  const booked = members.filter((id) => id !== memberId && bookingOf(delivery, id)?.slotId === slot.id).length;
  return placesAtStart(slot.id) > (delivery.ordersInSlot[slot.id] ?? 0) + booked ? "free" : "full";
}
