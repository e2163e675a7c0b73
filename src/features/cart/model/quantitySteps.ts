/** Adds two quantities in hundredths, the finest that is sold: decimals as they are would drift. */
export const addQuantities = (quantity: number, change: number) => Math.round(quantity * 100 + change * 100) / 100;

/** How many steps make up a quantity. */
export const countSteps = (quantity: number, step: number) => Math.round(quantity * 100) / Math.round(step * 100);
