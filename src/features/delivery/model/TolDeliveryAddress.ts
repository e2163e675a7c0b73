import type { Id } from "#/core/model/Id";

/** A delivery address of the online store. */
export interface TolDeliveryAddress {
  id: Id;
  alias?: string;
  streetType: string;
  street: string;
  streetAnnex?: string;
  number?: string;
  stair?: string;
  floor?: string;
  letter?: string;
  zipCode: string;
  city: string;
  region: string;
  countryCode?: number;
  operationalPoint?: string | null;
  /** Only the first one counts. */
  shippingAreas?: ShippingArea[];
}

/** The delivery area of an address. */
export interface ShippingArea {
  /** The area delivers now. */
  enabled: boolean;
  shippingZoneId?: Id;
  deliveryTypeId?: string;
  zone?: { id?: Id; storeCode?: Id };
}

/** The id that means "no delivery zone". */
export const DEFAULT_ZONE = "0";

/** What a delivery zone can allow. */
export enum EPromotionalCodeId {
  PROMOTIONAL_CODE_ENABLED = "promotionalCodeEnabled",
  /** Delivery slots can be booked ahead. */
  BOOKING_ENABLED = "bookingEnabled",
}

/** Whether the online store delivers to the address now. */
export const checkAddress = ({ shippingAreas }: TolDeliveryAddress) => shippingAreas?.[0]?.enabled === true;

/** Whether the address lies in a delivery zone. A zone with the id 0 counts too. */
export const hasZone = ({ shippingAreas }: TolDeliveryAddress) => (shippingAreas?.[0]?.zone?.id ?? null) !== null;

/** An address as the online store takes it in. */
export interface NewDeliveryAddress {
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
  operationalPoint: string;
}

/** Why an address cannot be added. */
export enum TolAddressErrors {
  /** The online store does not deliver to its postal code. */
  NO_VALID_ADDRESS = 0,
}

/** Where a postal code lies. */
export interface PostalCodeLocation {
  cities: { name: string }[];
  region: { name: string };
  /** As the online store writes it. */
  zipCode: string;
}
