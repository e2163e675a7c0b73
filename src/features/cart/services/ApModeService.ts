import { activateApMode, desactivateApMode } from "./storedCart";

const service = { activateApMode, desactivateApMode };

/** Switches the cart between new orders and adding products to an order that is already placed. */
export const ApModeService = { getInstance: () => service };
