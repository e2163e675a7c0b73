import { invitation, logIn, median, refuseInvitation, slowDown } from "./page.mjs";
import { tapMore } from "./tapMore.mjs";

const CATEGORY = "?link=https://tienda.ruvizi.example/es/c/fruta/1110/";
const TRIES = 7;
const TAPS = 5;
const SCROLL_MS = 8000;

/** Goes from the first start of the app to a member's profile. */
async function enterAsMember(page) {
  await refuseInvitation(page);
  await logIn(page);
  await page.getByRole("heading", { name: "Empar Ferrandis Lloret" }).or(page.getByText("¡Hola, Empar!")).waitFor();
}

/** Notes the time of the frame that shows a category's first products. */
function noteFirstProducts() {
  new MutationObserver((_, observer) => {
    if (![...document.querySelectorAll("[role=heading]")].some((text) => text.textContent === "Fruta")) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      window.firstProducts = performance.now();
    });
  }).observe(document, { childList: true, subtree: true });
}

const sinceAnswer = () => {
  const answer = performance.getEntriesByType("resource").findLast(({ name }) => name.includes("catalog/product?"));
  return window.firstProducts - answer.responseEnd;
};

/**
 * Opens a category through a link. With `isWholeStore`, all products of the store arrive at once, in place of a hundred
 * pages loaded by scrolling.
 */
async function openCategory(device, address, slower, isWholeStore) {
  const page = await device.newPage();
  await page.addInitScript(noteFirstProducts);
  if (isWholeStore)
    await page.route(/catalog\/product\?offset=0/, (route) =>
      route.continue({ url: route.request().url().replace("categories=1110&", "").replace("limit=20", "limit=2000") }),
    );
  const devtools = await slowDown(page, slower);
  await page.goto(address + CATEGORY);
  await page.waitForFunction(() => window.firstProducts);
  // Let the pictures come from the browser's cache again.
  await page.unrouteAll();
  const isInvited = await invitation(page)
    .waitFor({ timeout: 4000 })
    .then(
      () => true,
      () => false,
    );
  if (isInvited) await page.keyboard.press("Escape");
  return { page, devtools };
}

/**
 * Scrolls the grid at this speed, in points per second. Returns the frames per second, and in how many of the frames
 * looked at there was a gap without cards.
 */
async function scroll([pointsPerSecond, duration]) {
  const list = [...document.querySelectorAll("div")].find(
    (box) => box.scrollHeight > box.clientHeight + 100_000 && getComputedStyle(box).overflowY !== "visible",
  );
  const { bottom } = list.getBoundingClientRect();
  const start = performance.now();
  let frames = 0;
  let gaps = 0;
  for (let now = start; now < start + duration; frames++) {
    list.scrollTop = ((now - start) * pointsPerSecond) / 1000;
    now = await new Promise(requestAnimationFrame);
    // Look at every tenth frame only, as looking takes time itself. Cards are 15 points apart, and a banner is a
    // button.
    const isEmpty = (above) => !document.elementFromPoint(100, bottom - above)?.closest("[role=link], [role=button]");
    if (frames % 10 === 0 && [20, 60].every(isEmpty)) gaps++;
  }
  return { fps: (frames * 1000) / duration, gaps };
}

/**
 * Measures the product grid: how soon a category's first products appear after their answer, taps on "+", and scrolling
 * through 2,000 products. Begins on a page that has just opened the app for the first time.
 */
export async function measureProductGrid(page, { slower }) {
  await enterAsMember(page);
  const device = page.context();
  const address = page.url();
  await page.close();

  const first = [];
  const taps = [];
  for (let turn = 0; turn < TRIES; turn++) {
    const { page: category } = await openCategory(device, address, slower);
    first.push(await category.evaluate(sinceAnswer));
    if (!turn) await category.getByRole("button", { name: "Añadir", exact: true }).first().click();
    await category.getByRole("button", { name: "Más cantidad" }).first().waitFor();
    await category.waitForTimeout(1000);
    taps.push(await tapMore(category, TAPS));
    await category.close();
  }

  const { page: store, devtools } = await openCategory(device, address, slower, true);
  const memory = async () => {
    await devtools.send("HeapProfiler.collectGarbage");
    return (await devtools.send("Runtime.getHeapUsage")).usedSize;
  };
  const before = await memory();
  const slow = await store.evaluate(scroll, [1500, SCROLL_MS]);
  const fast = await store.evaluate(scroll, [5000, SCROLL_MS]);
  return {
    first: median(first),
    firstTap: median(taps.map((turn) => turn.first)),
    tap: median(taps.map((turn) => turn.tap)),
    nothing: median(taps.map((turn) => turn.nothing)),
    frames: Math.max(...taps.map((turn) => turn.frames)),
    slowFps: slow.fps,
    fastFps: fast.fps,
    gaps: slow.gaps + fast.gaps,
    memoryGrowth: (await memory()) - before,
  };
}
