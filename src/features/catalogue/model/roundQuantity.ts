/** Rounds to hundredths, the smallest step that is sold: sums of decimals would drift. */
export const roundQuantity = (quantity: number) => Math.round(quantity * 100) / 100;
