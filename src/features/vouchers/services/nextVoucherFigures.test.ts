/*
 * Checks the sums behind the next voucher: what has been earned so far, and which discount comes
 * next. The cases centre on rounding and on missing or zero figures.
 */
import { earnedParts, nextLevel } from "./nextVoucherFigures";

// For 148.48 at 1.25% the discount is 185.6 cents: shown rounded as 1.86, but cut to 1.85 before
// it is taken from 2, which leaves 0.15.
it.each([
  ["whole cents", { SALES_TOT_VAL: 1000, APPLIED_PERCENTAGE: 1.5, CR_TOT_VAL: 20 }, 15, 5],
  ["a part of a cent", { SALES_TOT_VAL: 148.48, APPLIED_PERCENTAGE: 1.25, CR_TOT_VAL: 2 }, 1.86, 0.15],
  ["cents that binary fractions miss", { SALES_TOT_VAL: 1.15, APPLIED_PERCENTAGE: 100, CR_TOT_VAL: 2 }, 1.15, 0.85],
  ["a total below the discount", { SALES_TOT_VAL: 1000, APPLIED_PERCENTAGE: 1.5, CR_TOT_VAL: 9 }, 15, 0],
  ["no purchases yet", {}, 0, 0],
])("the next voucher's parts: %s", (_, figures, monthlyDiscount, growthPart) => {
  const parts = earnedParts(figures);
  expect(parts.monthlyDiscount).toBe(monthlyDiscount);
  // The subtraction can leave a tiny binary error, so this part is compared approximately.
  expect(parts.growthPart).toBeCloseTo(growthPart, 10);
});

// The three figures are the amounts still missing for the minimum, the 0.75% and the 1.25% level.
// Zero means reached, while an unknown minimum counts as not reached.
it.each([
  ["below the minimum", [0.8, 53.85, 403.85], { isBelowMinimum: true, nextPercentValue: 53.85, nextPercent: 0.75 }],
  ["with an unknown minimum", [undefined, 0, 0], { isBelowMinimum: true, nextPercentValue: 0, nextPercent: 1.25 }],
  ["before the first level", [0, 25, 375], { isBelowMinimum: false, nextPercentValue: 25, nextPercent: 0.75 }],
  ["before the second level", [0, 0, 40], { isBelowMinimum: false, nextPercentValue: 40, nextPercent: 1.25 }],
  ["above all levels", [0, 0, 0], undefined],
])("the discount within reach %s", (_, [minimum, first, second], expected) => {
  const figures = { TO_REACH_CR_TOT_VAL: minimum, TO_REACH_075_TOT_VAL: first, TO_REACH_125_TOT_VAL: second };
  expect(nextLevel(figures)).toEqual(expected);
});
