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
