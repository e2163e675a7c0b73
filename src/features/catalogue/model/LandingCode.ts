/** A page of the online store that its editors fill. */
export interface Landing {
  code?: string;
  name?: string;
  attributes: { key: string; value: string }[];
}

/** Chooses a landing's products. */
export interface LandingCode {
  landingCode: {
    key: string;
    /** The landing's filters, as the product query sends them. */
    value?: string;
    name: string;
    /** The catalogue group shown while no other is chosen. */
    groupValue?: string;
  };
}

/** Nothing for a landing that chooses no products. */
export function getFilterCodeByLandingFilter(landing?: Landing): LandingCode | undefined {
  const attribute = (key: string) => landing?.attributes.find((held) => held.key === key)?.value;
  const value = attribute("landing.grid.filters.search");
  const groupValue = attribute("landing.grid.group.default");
  if (!landing?.code || !(value || groupValue)) return undefined;
  return { landingCode: { key: landing.code, value, name: landing.name ?? "", groupValue } };
}
