// Measures the built app in Chromium, beside an empty page built with the same tools. No time counts as a failure.
import { spawn } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium } from "playwright-core";
import { measureCartTap } from "../bench/cartTap.mjs";
import { measureMemberHome } from "../bench/memberHome.mjs";
import { median, slowDown } from "../bench/page.mjs";
import { measureProductGrid } from "../bench/productGrid.mjs";
import { serveApp } from "../e2e/support/serveApp.mjs";
import {
  CHROMIUM_MISSING,
  ensurePackages,
  expoEnvironment,
  findOrInstallChromium,
  isPortFree,
  root,
  stop,
} from "./setup.mjs";

const STARTS = 7;
const SERVICES_PORT = 8090;
/** About how much slower an average phone is than this processor. */
const SLOWER = 4;

ensurePackages();
const executablePath = findOrInstallChromium();
if (!executablePath) stop(CHROMIUM_MISSING);
if (!(await isPortFree(SERVICES_PORT))) stop(`Port ${SERVICES_PORT} is taken. End \`npm start\` while measuring.`);

const scratch = mkdtempSync(join(tmpdir(), "bench-"));
const services = spawn(process.execPath, ["--import", "tsx", "dev-backend/server.ts"], { cwd: root, stdio: "ignore" });
process.once("exit", () => {
  services.kill();
  rmSync(scratch, { recursive: true, force: true });
});

function build(folder, output) {
  const cli = join(root, "node_modules/expo/bin/cli");
  const child = spawn(process.execPath, [cli, "export", "-p", "web", "--output-dir", output], {
    cwd: folder,
    env: { ...process.env, ...expoEnvironment },
    stdio: ["ignore", "ignore", "inherit"],
  });
  return new Promise((resolve) => {
    child.once("exit", (code) => (code === 0 ? resolve() : stop("The build failed; see above.")));
  });
}

/**
 * Logs the time at which the first usable part of the app has been drawn. Checking every frame would slow the page
 * down.
 */
function tellFirstUse() {
  const look = (_, observer) => {
    if (!document.querySelector("[role=tablist]")) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      // The message arrives once the frame has been drawn.
      port1.onmessage = () => console.log(`first use ${performance.now()}`);
      port2.postMessage("");
    });
  };
  new MutationObserver(look).observe(document, { childList: true, subtree: true });
}

const openBrowser = () =>
  chromium.launchPersistentContext(mkdtempSync(join(scratch, "profile-")), {
    executablePath,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: "es-ES",
    args: ["--disable-gpu", "--disable-quic", "--no-first-run", "--disable-background-networking", "--disable-sync"],
  });

async function measure(folder, prepare) {
  const { port, close } = await serveApp(folder);
  const browser = await openBrowser();
  const address = `http://localhost:${port}`;
  let page = browser.pages()[0];
  await page.goto(address);
  await prepare?.(page);
  await page.waitForSelector("[role=tablist]");

  const times = [];
  let scripts = 0;
  let memory = 0;
  for (let start = 0; start < STARTS; start++) {
    await page.close();
    page = await browser.newPage();
    await page.addInitScript(tellFirstUse);
    const devtools = await slowDown(page, SLOWER);
    await devtools.send("Performance.enable");
    const told = page.waitForEvent("console", (message) => message.text().startsWith("first use"));
    await page.goto(address, { waitUntil: "commit" });
    times.push(Number((await told).text().split(" ").at(-1)));
    scripts = await page.evaluate(() =>
      performance
        .getEntriesByType("resource")
        .filter(({ initiatorType }) => initiatorType === "script")
        .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
    );
    await page.waitForTimeout(1000);
    await devtools.send("HeapProfiler.collectGarbage");
    const { metrics } = await devtools.send("Performance.getMetrics");
    memory = metrics.find(({ name }) => name === "JSHeapUsedSize").value;
  }
  await browser.close();
  close();
  return { time: median(times), scripts, memory };
}

/** Runs a measurement on a page that has just opened the app for the first time. */
async function inApp(measureThere) {
  const { port, close } = await serveApp(join(scratch, "app"));
  const browser = await openBrowser();
  const [page] = browser.pages();
  await page.goto(`http://localhost:${port}/`);
  const result = await measureThere(page, { slower: SLOWER, servicesPort: SERVICES_PORT });
  await browser.close();
  close();
  return result;
}

/** Closes the screen that only the first start shows. */
async function passFirstStart(page) {
  await page.getByText("Salir", { exact: true }).click();
}

console.log("Building the app and the empty page …");
await build(root, join(scratch, "app"));
await build(join(root, "bench/empty"), join(scratch, "empty"));

const empty = await measure(join(scratch, "empty"));
const app = await measure(join(scratch, "app"), passFirstStart);

const compare = (name, unit, ours, theirs, scale = 1) =>
  console.log(
    `${name.padEnd(46)}${(ours / scale).toFixed(1).padStart(9)}${(theirs / scale).toFixed(1).padStart(12)} ${unit.padEnd(4)}${(ours / theirs).toFixed(1).padStart(6)} ×`,
  );
console.log(`\nAll times with the processor ${SLOWER} times slower.\n`);
console.log(`${"".padEnd(46)}${"app".padStart(9)}${"empty page".padStart(12)}`);
compare("A visitor's start to the home tabs", "ms", app.time, empty.time);
compare("Scripts", "kB", app.scripts, empty.scripts, 1000);
compare("Memory", "MB", app.memory, empty.memory, 1_000_000);

const home = await inApp(measureMemberHome);
compare("A member's start to the greeting", "ms", home.greeting, empty.time);
compare("A member's start to the full home", "ms", home.full, empty.time);

const tell = (name, unit, value) =>
  console.log(`${name.padEnd(46)}${value.toFixed(1).padStart(9)}${unit.padStart(15)}`);
function tellTaps(place, first, { tap, nothing, frames }) {
  tell(`The first tap on "+" ${place}`, "ms", first);
  tell("Each later one", "ms", tap);
  tell("A tap on nothing there", "ms", nothing);
  tell("Frames until the new number stands, at most", "", frames);
}
console.log();
const grid = await inApp(measureProductGrid);
tell("A category's first products after their answer", "ms", grid.first);
tellTaps("in the grid", grid.firstTap, grid);
tell("2,000 products, 1,500 points a second", "fps", grid.slowFps);
tell("2,000 products, 5,000 points a second", "fps", grid.fastFps);
tell("Looks at them that found a gap", "", grid.gaps);
tell("Memory that scrolling adds", "MB", grid.memoryGrowth / 1_000_000);

const cart = await inApp(measureCartTap);
tellTaps("in a cart of 100 lines", cart.first, cart);
tell("The page is busy with the store's answer", "ms", cart.busy);
process.exit();
