import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { type BrowserContext, chromium, type Page } from "playwright-core";
import { type Backend, createBackend } from "../../dev-backend/createBackend";
import { listen } from "../../dev-backend/listen";
import { PASSWORD } from "../../dev-backend/world/members";
import { writeRecord } from "./deviceRecords";
import { serveApp } from "./serveApp.mjs";

type Options = {
  /** The device's language. */
  language?: "es" | "ca";
  /** Behind the address, such as "?link=devivoz://cheques". */
  query?: string;
  /** Speaks with the new member service, from now on. */
  onNewService?: boolean;
  /** How many days have passed on the device. */
  daysLater?: number;
};

/**
 * A phone-sized browser with the built app and services of its own, for all journeys of the file or `describe` around
 * it. Each journey begins on a new device and with the world at its start.
 */
export function useApp() {
  const backend = createBackend();
  const errors: string[] = [];
  let context: BrowserContext | undefined;
  let profile: string;
  let app: Awaited<ReturnType<typeof serveApp>>;
  let services: Awaited<ReturnType<typeof listen>>;

  beforeAll(async () => {
    app = await serveApp(process.env.APP_BUILD ?? "dist");
    services = await listen(backend);
  });

  beforeEach(() => {
    backend.reset();
    errors.length = 0;
    profile = mkdtempSync(join(tmpdir(), "journey-"));
  });

  afterEach(async () => {
    const { currentTestName = "" } = expect.getState();
    const last = context?.pages()[0];
    await last?.screenshot({ path: `/tmp/shots/${currentTestName.replaceAll(" ", "-")}.png` }).catch(() => {});
    await context?.close();
    context = undefined;
    rmSync(profile, { recursive: true, force: true });
    expect(errors).toEqual([]);
  });

  afterAll(() => {
    app.close();
    services.close();
  });

  return {
    backend: backend as Backend,

    /** Opens the app; a second time in one journey it is the same device, started again. */
    async open({ language = "es", query = "", onNewService, daysLater }: Options = {}): Promise<Page> {
      await context?.close();
      context = await chromium.launchPersistentContext(profile, {
        executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium",
        viewport: { width: 390, height: 844 },
        hasTouch: true,
        isMobile: true,
        locale: language === "ca" ? "ca-ES" : "es-ES",
        args: [
          // The build knows the services under their usual address; each journey has its own.
          `--host-resolver-rules=MAP localhost:8090 127.0.0.1:${services.port}`,
          "--disable-gpu",
          "--disable-quic",
          "--no-first-run",
          "--disable-background-networking",
          "--disable-component-update",
          "--disable-sync",
        ],
      });
      const page = context.pages()[0] ?? (await context.newPage());
      page.setDefaultTimeout(Number(process.env.T ?? 15_000));
      page.on("pageerror", (error) => errors.push(error.stack ?? error.message));
      // Members are invited at any time; who wants to see the invitation looks for it before anything else.
      await page.addLocatorHandler(page.getByText("Elige hasta 9 productos favoritos"), () =>
        page.keyboard.press("Escape"),
      );
      const address = `http://localhost:${app.port}/`;
      if (onNewService) {
        // A page of the app's site that does not start the app.
        await page.goto(`${address}metadata.json`);
        await writeRecord(page, "EnvText", { useV2: true });
      }
      if (daysLater) await context.clock.install({ time: Date.now() + daysLater * 24 * 3600 * 1000 });
      await page.goto(address + query);
      return page;
    },
  };
}

export { PASSWORD };
