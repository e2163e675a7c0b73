// Measures the built app's product grid: node --import tsx bench/catalogue.ts <folder of the build>
import { type BrowserContext, chromium, type Page } from "playwright-core";
import { createBackend } from "../dev-backend/createBackend";
import { listen } from "../dev-backend/listen";
import { enterAsMember } from "../e2e/support/member";
import { serveApp } from "../e2e/support/serveApp.mjs";

/** A middling phone beside the processor here. */
const SLOWER = 4;
const SCROLL_MS = 8000;
const TRIES = 7;
const CATEGORY = "?link=https://tienda.ruvizi.example/es/c/fruta/1110/";

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

async function openCategory(device: BrowserContext, address: string, isWholeStore = false) {
  for (const last of device.pages()) await last.close();
  const page = await device.newPage();
  if (isWholeStore) {
    // One page with the whole store stands for a hundred that were scrolled through before.
    await page.route(/catalog\/product\?offset=0/, (route) =>
      route.continue({ url: route.request().url().replace("categories=1110&", "").replace("limit=20", "limit=2000") }),
    );
  }
  const devtools = await device.newCDPSession(page);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
  await page.goto(address + CATEGORY);
  await page.getByRole("heading", { name: "Fruta" }).waitFor();
  return { page, devtools };
}

/** Waits for the first card, and gives the time since the answer with the products came. */
const timeFirstProducts = (page: Page) =>
  page.evaluate(() => {
    const answer = performance
      .getEntriesByType("resource")
      .findLast(({ name }) => name.includes("catalog/product?")) as PerformanceResourceTiming;
    return (window as unknown as { firstCard: number }).firstCard - answer.responseEnd;
  });

/** Notes the frame that shows the first card of the list in front. */
function noteFirstCard() {
  const look = () => {
    const heading = [...document.querySelectorAll("[role=heading]")].find((text) => text.textContent === "Fruta");
    if (heading) requestAnimationFrame(() => Object.assign(window, { firstCard: performance.now() }));
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

/** Frames a second while the grid moves by so many points a second, and how many of them showed a gap. */
const scroll = (page: Page, speed: number, looksForGaps = false) =>
  page.evaluate(
    async ([pointsPerSecond, duration, looks]) => {
      const list = [...document.querySelectorAll("div")].find(
        (box) => box.scrollHeight > box.clientHeight + 5000 && getComputedStyle(box).overflowY !== "visible",
      );
      if (!list) throw new Error("There is no long list");
      list.scrollTop = 0;
      const { bottom } = list.getBoundingClientRect();
      const start = performance.now();
      let frames = 0;
      let gaps = 0;
      for (let now = start; now < start + Number(duration); frames++) {
        list.scrollTop = ((now - start) * Number(pointsPerSecond)) / 1000;
        now = await new Promise(requestAnimationFrame);
        // Between two cards lie 15 points.
        if (
          looks &&
          [20, 60].every((above) => document.elementFromPoint(100, bottom - above)?.closest("[role=link]") === null)
        )
          gaps++;
      }
      return { fps: (frames * 1000) / Number(duration), gaps };
    },
    [speed, SCROLL_MS, looksForGaps] as const,
  );

/** From the press on "+" to the frame that shows the new quantity. */
const timeTap = (page: Page) =>
  page.evaluate(async () => {
    const plus = [...document.querySelectorAll<HTMLElement>("[aria-label='Más cantidad']")].at(-1);
    const figure = plus?.previousElementSibling;
    if (!plus || !figure) throw new Error("No product is in the cart");
    const before = figure.textContent;
    await new Promise(requestAnimationFrame);
    const start = performance.now();
    plus.click();
    let frames = 0;
    while (figure.textContent === before) {
      await new Promise(requestAnimationFrame);
      frames++;
    }
    await new Promise(requestAnimationFrame);
    return { ms: performance.now() - start, frames };
  });

async function heapOf({ devtools }: Awaited<ReturnType<typeof openCategory>>) {
  await devtools.send("HeapProfiler.collectGarbage");
  const { usedSize } = await devtools.send("Runtime.getHeapUsage");
  return usedSize / 1_000_000;
}

async function measure() {
  const app = await serveApp(process.argv[2] ?? "dist");
  const services = await listen(createBackend());
  const browser = await chromium.launch({
    executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium",
    args: [`--host-resolver-rules=MAP localhost:8090 127.0.0.1:${services.port}`, "--disable-gpu", "--disable-quic"],
  });
  try {
    const device = await browser.newContext({
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      isMobile: true,
      locale: "es-ES",
    });
    const address = `http://localhost:${app.port}/`;
    const first = await device.newPage();
    await first.addLocatorHandler(first.getByText("Elige hasta 9 productos favoritos"), () =>
      first.keyboard.press("Escape"),
    );
    await first.goto(address);
    await enterAsMember(first, { onNewService: false });

    await device.addInitScript(noteFirstCard);
    const firstProducts: number[] = [];
    const taps: number[] = [];
    for (let turn = 0; turn < TRIES; turn++) {
      const { page } = await openCategory(device, address);
      firstProducts.push(await timeFirstProducts(page));
      if (!turn) await page.getByRole("button", { name: "Añadir", exact: true }).first().click();
      await page.getByRole("button", { name: "Más cantidad" }).waitFor();
      await page.waitForTimeout(1500);
      taps.push((await timeTap(page)).ms);
    }

    const grid = await openCategory(device, address, true);
    const heapBefore = await heapOf(grid);
    const slow = await scroll(grid.page, 1500);
    const fast = await scroll(grid.page, 5000);
    const { gaps } = await scroll(grid.page, 5000, true);
    const heapAfter = await heapOf(grid);

    const row = (name: string, value: number, unit: string) =>
      console.log(`${name.padEnd(58)}${value.toFixed(1).padStart(9)} ${unit}`);
    row(`Grid of 2,000 products, ${SLOWER} × slower, 1,500 points/s`, slow.fps, "fps");
    row(`Grid of 2,000 products, ${SLOWER} × slower, 5,000 points/s`, fast.fps, "fps");
    row("Frames with a white gap at 5,000 points/s", gaps, "");
    row("Memory that scrolling adds", heapAfter - heapBefore, "MB");
    row(`Tap on "+" to the new quantity, ${SLOWER} × slower`, median(taps), "ms");
    row(`First products after their answer, ${SLOWER} × slower`, median(firstProducts), "ms");
  } finally {
    await browser.close();
    app.close();
    services.close();
  }
}

measure();
