import type { Page } from "playwright-core";
import { press } from "./member";
import { TR } from "./texts";

/** How the buttons of delivery slots are called. */
export const SLOT = /^\d\d:\d\d - \d\d:\d\d$/;

/** From the home tabs. */
export async function openCart(page: Page) {
  await page.getByRole("tab", { name: /^Tienda/ }).click();
  await press(page, /^Carrito/);
}

/** In the form for a new delivery address, where taps on this field do nothing until its choices are loaded. */
export async function pickAvenue(page: Page) {
  const field = page.getByRole("button", { name: `${TR("TR_TIPO_DE_VIA")}*`, exact: true });
  await field.waitFor();
  await field.getByRole("progressbar").waitFor({ state: "detached" });
  await field.click();
  await page.getByText("Avenida", { exact: true }).click();
}
