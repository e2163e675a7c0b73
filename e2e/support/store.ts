import type { Page } from "playwright-core";
import { press } from "./member";

/** How the buttons of delivery slots are called. */
export const SLOT = /^\d\d:\d\d - \d\d:\d\d$/;

/** From the home tabs. */
export async function openCart(page: Page) {
  await page.getByRole("tab", { name: /^Tienda/ }).click();
  await press(page, /^Carrito/);
}
