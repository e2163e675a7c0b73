import type { TolDeliveryAddress } from "./TolDeliveryAddress";

/** Whether the online store delivers to the address now. */
export const checkAddress = ({ shippingAreas }: TolDeliveryAddress) => shippingAreas?.[0]?.enabled === true;

/** Whether the address lies in a delivery zone; one without a number of its own counts too. */
export const hasZone = ({ shippingAreas }: TolDeliveryAddress) => (shippingAreas?.[0]?.zone?.id ?? null) !== null;
