import { type Browser, type BrowserContext, chromium, type Locator, type Page } from "playwright-core";
import { type Backend, createBackend } from "../../dev-backend/createBackend";
import { listen } from "../../dev-backend/listen";
import { writeRecord } from "./deviceRecords";
import { LIMIT_MS } from "./eventually";
import { findLeaks } from "./findLeaks";
import { serveApp } from "./serveApp.mjs";
import { readIn } from "./texts";

const SOON = { timeout: 500 };
/**
 * How long the app gets to store the last change before it is closed: some twenty times what it needs, as the machine
 * may be busy.
 */
const STORING_MS = 300;
const ignore = () => {};

/** Closes a dialog that may be opening or closing at this moment. If another one lies above, it stays. */
async function decline(dialog: Locator) {
  for (let tries = 0; tries < 3 && (await dialog.isVisible()); tries++) {
    await dialog.dispatchEvent("keydown", { key: "Escape" }, SOON).catch(ignore);
    await dialog.waitFor({ state: "detached", ...SOON }).catch(ignore);
  }
}

type Options = {
  /** Behind the address, such as "?link=devivoz://cheques". */
  query?: string;
  /** Uses the new member service, from this start on. */
  onNewService?: boolean;
  /** How many days have passed on the device. */
  daysLater?: number;
  /** The screen's width; 390 when not said. */
  width?: number;
};

/**
 * A phone-sized browser with the built app, and services of its own, for all journeys of the file or `describe` around
 * it. Each journey begins on a new device with fresh data, and fails when the app throws an error or sends a secret to
 * somebody who must not get it.
 */
export function useApp(build = process.env.APP_BUILD ?? "dist", browserArguments: string[] = []) {
  const backend = createBackend();
  const errors: string[] = [];
  // While you write a journey: APP_URL=http://localhost:8081 walks through the app as `npm start` serves it.
  const running = process.env.APP_URL;
  let app: { port: number; close: () => void };
  let services: Awaited<ReturnType<typeof listen>>;
  let browser: Browser;
  let device: BrowserContext | undefined;

  beforeAll(async () => {
    app = running ? { port: Number(new URL(running).port), close() {} } : await serveApp(build);
    services = await listen(backend);
    browser = await chromium.launch({
      executablePath: process.env.CHROMIUM,
      args: [
        // The build expects the services at their usual address. Here each file of journeys has its own.
        `--host-resolver-rules=MAP localhost:8090 127.0.0.1:${services.port}`,
        "--disable-gpu",
        "--disable-quic",
        "--disable-background-networking",
        "--disable-component-update",
        "--disable-sync",
        ...browserArguments,
      ],
    });
  });

  beforeEach(() => {
    backend.reset();
    readIn("es");
    errors.length = 0;
  });

  afterEach(async () => {
    await device?.close();
    device = undefined;
    // When this call is answered, the services have also received what the device sent last. It must not arrive in the
    // next journey.
    await fetch(`http://127.0.0.1:${services.port}/dev/calls`);
    expect(errors).toEqual([]);
    expect(findLeaks(backend)).toEqual([]);
  });

  afterAll(async () => {
    await browser.close();
    app.close();
    services.close();
  });

  return {
    backend: backend as Backend,

    /** Opens the app; a second time in one journey it is the same device, started again. */
    async open({ query = "", onNewService, daysLater, width = 390 }: Options = {}): Promise<Page> {
      if (!device) {
        device = await browser.newContext({
          viewport: { width, height: 844 },
          hasTouch: true,
          isMobile: true,
          locale: "es-ES",
          // On Windows the browser would not go by the variable TZ, as the services here do.
          timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone,
        });
        device.setDefaultTimeout(LIMIT_MS);
        // On a machine without a network Chromium tells the app that it is offline, though the services run right here.
        await device.addInitScript(() => {
          if (!navigator.onLine) Object.defineProperty(navigator, "onLine", { value: true });
        });
      }
      for (const last of device.pages()) {
        // As with people, some time passes between the last tap and closing the app: enough to store what the tap did.
        await last.waitForTimeout(STORING_MS);
        await last.close();
      }
      const page = await device.newPage();
      // The development server would send each edit of a file to the page: a journey ends with the app it began with.
      if (running) await page.routeWebSocket(/./, () => {});
      page.on("pageerror", (error) => errors.push(error.stack ?? error.message));
      // The invitation to choose favourites may open at any time, and is closed wherever it gets in the way. A journey
      // about it has to look for it before anything else.
      const invitation = page.locator("[role=dialog]", { hasText: /Elige hasta 9|Tria fins a 9/ });
      await page.addLocatorHandler(invitation, () => decline(invitation), { noWaitAfter: true });
      const address = `http://localhost:${app.port}/`;
      if (onNewService) {
        // A page of the app's site that does not start the app.
        await page.goto(`${address}metadata.json`);
        await writeRecord(page, "EnvText", { useV2: true });
      }
      if (daysLater) await device.clock.install({ time: Date.now() + daysLater * 24 * 3600 * 1000 });
      await page.goto(address + query);
      return page;
    },
  };
}
