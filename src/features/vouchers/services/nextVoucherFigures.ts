import type { ChequeDiario } from "#/features/account/model/UserEntity";

/**
 * What the month's purchases have earned, in euros. The growth part is the total less the monthly discount without its
 * part of a cent; the discount itself is shown rounded.
 */
export function earnedParts({ SALES_TOT_VAL = 0, APPLIED_PERCENTAGE = 0, CR_TOT_VAL = 0 }: ChequeDiario) {
  // As binary fractions 57 cents become 56.99…, so round first: two numbers with two decimals make at most four.
  const cents = Number((SALES_TOT_VAL * APPLIED_PERCENTAGE).toFixed(4));
  return {
    monthlyDiscount: Math.round(cents) / 100,
    growthPart: Math.max(0, CR_TOT_VAL - Math.floor(cents) / 100),
  };
}

/** The next discount, in percent, and the purchases still needed for it; undefined once the highest is reached. */
export function nextLevel({ TO_REACH_CR_TOT_VAL, TO_REACH_075_TOT_VAL, TO_REACH_125_TOT_VAL }: ChequeDiario) {
  const isBelowMinimum = TO_REACH_CR_TOT_VAL !== 0;
  if (TO_REACH_075_TOT_VAL) return { isBelowMinimum, nextPercentValue: TO_REACH_075_TOT_VAL, nextPercent: 0.75 };
  if (TO_REACH_125_TOT_VAL || isBelowMinimum) {
    return { isBelowMinimum, nextPercentValue: TO_REACH_125_TOT_VAL ?? 0, nextPercent: 1.25 };
  }
  return undefined;
}
