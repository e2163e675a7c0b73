/** Where a postal code lies. */
export interface PostalCodeLocation {
  cities: { name: string }[];
  region: { name: string };
  /** As the online store writes it. */
  zipCode: string;
}
