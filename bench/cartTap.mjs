import { readFileSync } from "node:fs";
import { logIn, refuseInvitation, slowDown } from "./page.mjs";
import { tapMore } from "./tapMore.mjs";

const LINES = 100;
const TAPS = 15;

/** Goes from the first start of the app to the store's tab. */
async function enterStore(page) {
  await refuseInvitation(page);
  const [request] = await Promise.all([page.waitForRequest(/shopping\/cart\?/), logIn(page)]);
  await page.getByRole("tab", { name: "Tienda" }).click();
  return request;
}

/** Adds many products to the cart with the same call as the app. */
async function fillCart(request, servicesPort) {
  const url = new URL("../dev-backend/data/products.json", import.meta.url);
  const products = JSON.parse(readFileSync(url, "utf8")).filter(({ notDeliveredTo }) => !notDeliveredTo);
  const lines = products.slice(0, LINES).map(({ id, min }) => ({ id, quantity: min, remarks: "" }));
  const address = new URL(request.url());
  address.port = servicesPort;
  address.pathname += "/products";
  const { "content-length": _, host: __, ...headers } = await request.allHeaders();
  const answer = await fetch(address, { method: "POST", headers, body: JSON.stringify(lines) });
  if (!answer.ok) throw new Error(`The cart was not filled: ${await answer.text()}`);
}

/**
 * The longest time for which the page is blocked, which is when the store's answer arrives. Browsers report only blocks
 * of 50 ms and more.
 */
const longestTask = () =>
  new Promise((resolve) => {
    let longest = 0;
    new PerformanceObserver((tasks) => {
      longest = Math.max(longest, ...tasks.getEntries().map(({ duration }) => duration));
    }).observe({ type: "longtask" });
    setTimeout(() => resolve(longest), 2000);
  });

/** Times taps on "+" in a cart of 100 lines, on a page that has just opened the app for the first time. */
export async function measureCartTap(page, { slower, servicesPort }) {
  await fillCart(await enterStore(page), servicesPort);
  await page.getByRole("button", { name: /^Carrito/ }).click();
  await page.getByRole("button", { name: "Más cantidad" }).nth(3).waitFor();
  await page.waitForTimeout(2000);
  await slowDown(page, slower);
  const taps = await tapMore(page, TAPS);
  return { ...taps, busy: await page.evaluate(longestTask) };
}
