import type { Id } from "#/core/model/Id";

/** Where the online store delivers an address. */
export interface ShippingArea {
  /** The area delivers now. */
  enabled: boolean;
  shippingZoneId?: Id;
  deliveryTypeId?: string;
  zone?: { id?: Id; storeCode?: Id };
}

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
