/** Hundredths are the finest that is sold: decimals as they are would drift. */
export const roundQuantity = (quantity: number) => Math.round(quantity * 100) / 100;
