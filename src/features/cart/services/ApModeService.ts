import { activateApMode, desactivateApMode } from "./storedCart";

const service = { activateApMode, desactivateApMode };

/** Has the cart take products for an order that is already placed. */
export const ApModeService = { getInstance: () => service };
