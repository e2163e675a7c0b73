import { logIn, median, slowDown } from "./page.mjs";

const STARTS = 7;

/** Goes from the first start of the app to a member's home. */
async function enterAsMember(page) {
  await logIn(page);
  await page.getByText("¡Hola, Empar!").waitFor();
  // Time to store what the next starts will show at once.
  await page.waitForTimeout(2000);
}

/** Notes when the greeting appears, and when every section has its content. */
function noteHome() {
  // Texts from inside the sections, as their titles appear earlier.
  const sections = [/Sabor a/, /Leche semidesnatada/, /Pan de molde blanco/, /\d productos/];
  const look = () => {
    const home = document.body?.textContent ?? "";
    const labels = () => [...document.querySelectorAll("[aria-label]")].map((it) => it.getAttribute("aria-label"));
    if (!window.greeting && home.includes("¡Hola, Empar!")) window.greeting = performance.now();
    const isFull = window.greeting && sections.every((text) => text.test(`${home} ${labels()}`));
    if (isFull) window.fullHome = performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

/**
 * Measures how long a member's starts take, until the greeting appears with what is stored on the device, and until all
 * sections have their content. Begins on a page that has just opened the app for the first time.
 */
export async function measureMemberHome(page, { slower }) {
  await enterAsMember(page);
  const device = page.context();
  const address = page.url();
  const times = { greeting: [], full: [] };
  for (let start = 0; start < STARTS; start++) {
    const next = await device.newPage();
    await next.addInitScript(noteHome);
    await slowDown(next, slower);
    await next.goto(address);
    times.full.push(await (await next.waitForFunction(() => window.fullHome)).jsonValue());
    times.greeting.push(await next.evaluate(() => window.greeting));
    await next.close();
  }
  return { greeting: median(times.greeting), full: median(times.full) };
}
