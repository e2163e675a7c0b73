// Measures the built app in Chromium beside an empty page of the same toolkit, both in this run. Nothing fails on a time.
import { spawn } from "node:child_process";
import { cpSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium } from "playwright-core";
import { serveApp } from "../e2e/support/serveApp.mjs";
import { ensureChromium, ensurePackages, expoEnvironment, isPortFree, root, stop } from "./setup.mjs";

const STARTS = 7;
const SERVICES_PORT = 8090;
/** A middling phone beside the processor here. */
const SLOWER = 4;

ensurePackages();
const executablePath = ensureChromium();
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

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Notes when something that can be used first stands on the page. */
function noteFirstUse() {
  const look = () => {
    if (document.querySelector("[role=tablist]")) window.firstUse = performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

const openBrowser = () =>
  chromium.launchPersistentContext(mkdtempSync(join(scratch, "profile-")), {
    executablePath,
    viewport: { width: 390, height: 844 },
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
    await page.addInitScript(noteFirstUse);
    const devtools = await browser.newCDPSession(page);
    await devtools.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
    await devtools.send("Performance.enable");
    await page.goto(address);
    times.push(await (await page.waitForFunction(() => window.firstUse)).jsonValue());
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

/** Frames a second while the page's list, if it has one, moves by 5,000 points a second. */
async function measureScrolling(folder) {
  const { port, close } = await serveApp(folder);
  const browser = await openBrowser();
  const [page] = browser.pages();
  await page.goto(`http://localhost:${port}`);
  await page.waitForSelector("[role=tablist], [role=button]");
  const devtools = await browser.newCDPSession(page);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
  const frames = await page.evaluate(async () => {
    const list = [...document.querySelectorAll("div")].find(
      (box) => box.scrollHeight > box.clientHeight + 5000 && getComputedStyle(box).overflowY !== "visible",
    );
    const start = performance.now();
    let count = 0;
    for (let now = start; now < start + 8000; count++) {
      if (list) list.scrollTop = (now - start) * 5;
      now = await new Promise(requestAnimationFrame);
    }
    return count / 8;
  });
  await browser.close();
  close();
  return frames;
}

/** Leaves behind what only the very first start shows. */
async function passFirstStart(page) {
  await page.getByText("Salir", { exact: true }).click();
}

console.log("Building the app, the empty page and a long list …");
await build(root, join(scratch, "app"));
await build(join(root, "bench/empty"), join(scratch, "empty"));
await build(join(root, "bench/list"), join(scratch, "list"));
// The app's fonts lie beside its scripts.
cpSync(join(root, "public"), join(scratch, "list"), { recursive: true });

const empty = await measure(join(scratch, "empty"));
const app = await measure(join(scratch, "app"), passFirstStart);
const scrolling = await measureScrolling(join(scratch, "list"));
const standing = await measureScrolling(join(scratch, "empty"));

const row = (name, unit, ours, theirs, scale) =>
  console.log(
    `${name.padEnd(46)}${(ours / scale).toFixed(1).padStart(9)}${(theirs / scale).toFixed(1).padStart(12)} ${unit.padEnd(4)}${(ours / theirs).toFixed(1).padStart(6)} ×`,
  );
console.log(`\n${"".padEnd(46)}${"app".padStart(9)}${"empty page".padStart(12)}`);
row(`A visitor's start to the home tabs, ${SLOWER} × slower`, "ms", app.time, empty.time, 1);
row("Scripts", "kB", app.scripts, empty.scripts, 1000);
row("Memory", "MB", app.memory, empty.memory, 1_000_000);
row(`Scrolling 2,000 cards, ${SLOWER} × slower`, "fps", scrolling, standing, 1);
process.exit();
