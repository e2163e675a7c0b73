import type { Member } from "../world/members.ts";
import { type Place, placesOf } from "../world/places.ts";

export const yesNo = (value: boolean) => (value ? "SI" : "NO");

const CONTACT = { email: "email", movil: "mobile", telefono: "phone" } as const;
const ADDRESS = {
  tipo_via: "streetType",
  domicilio: "street",
  anexo_domicilio: "annex",
  patio: "number",
  escalera: "stair",
  piso: "floor",
  puerta: "door",
} as const;

/** The address, which both generations of the member service write in the same way. */
export const addressRecord = ({ address }: Member) =>
  Object.fromEntries(Object.entries(ADDRESS).map(([field, name]) => [field, address[name]]));

/** Applies the changes that both generations write in the same way. */
export function changeContactAndAddress(member: Member, changes: Record<string, unknown>) {
  for (const [field, name] of Object.entries(CONTACT))
    if (typeof changes[field] === "string") member[name] = changes[field];
  for (const [field, name] of Object.entries(ADDRESS))
    if (typeof changes[field] === "string") member.address[name] = changes[field];
}

/** Moves the member to a town of a postal code: the one for which `isMeant` holds, or else the first one. */
export function moveTo(member: Member, postalCode: string, isMeant: (place: Place) => boolean) {
  const places = placesOf(postalCode);
  const place = places.find(isMeant) ?? places[0];
  if (place) Object.assign(member.address, place);
}
