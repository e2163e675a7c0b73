import type { Page } from "playwright-core";
import { readRecords } from "./support/deviceRecords";
import { eventually } from "./support/eventually";
import {
  closeDialog,
  enterAsMember,
  loginForm,
  logOut,
  openLogin,
  openNotifications,
  passFirstStart,
  press,
  seeProfile,
  sendLogin,
} from "./support/member";
import { useApp } from "./support/openApp";

const UNEXPECTED = "Algo no fue como esperábamos";

describe.each([
  {
    service: "old",
    onNewService: false,
    wrong: "Contraseña incorrecta",
    blocked: "tu dispositivo está bloqueado",
    failed: "No ha sido posible iniciar sesión",
    renewal: "POST /V1_auth/login_v2",
  },
  {
    service: "new",
    onNewService: true,
    wrong: "El usuario o la contraseña no son correctos.",
    blocked: UNEXPECTED,
    failed: UNEXPECTED,
    renewal: "POST /oauth2/token",
  },
])("a member of the $service service", ({ onNewService, wrong, blocked, failed, renewal }) => {
  const app = useApp();

  async function openFirst() {
    const page = await app.open({ onNewService });
    await passFirstStart(page);
    await openLogin(page);
    return page;
  }

  /** Closes the message about a failure. A failed login also closes the identity provider's page. */
  async function tryAgain(page: Page) {
    await closeDialog(page, "Aceptar");
    if (onNewService) await openLogin(page);
  }

  it("is logged in only with the right password", async () => {
    const page = await openFirst();
    await sendLogin(page, { password: "Compra2026!", onNewService });
    await loginForm(page, onNewService).getByText(wrong).waitFor();
    const report = page.waitForRequest((sent) => !!sent.postData()?.includes("LOGIN_OK"));
    await sendLogin(page, { onNewService });
    await seeProfile(page);
    expect((await report).url()).toContain("/outside/analytics");
    await page.goBack();
    await page.getByRole("tab", { name: "Inicio", selected: true }).waitFor();
    // The login's pages have left nothing in the browser's history: going back once is enough.
    await openNotifications(page);
    await page.goBack();
    await page.getByRole("heading", { name: "Notificaciones" }).waitFor({ state: "detached" });
  });

  it("types the code from the e-mail, and answers one question after the other", async () => {
    const page = await openFirst();
    await sendLogin(page, { document: "23456789D", onNewService });
    if (onNewService) {
      await loginForm(page, true).getByLabel("Código de verificación").fill("123456");
      await loginForm(page, true).getByRole("button", { name: "Acceder" }).click();
    } else {
      await page.getByText("joan.climent@example.com").waitFor();
      await page.keyboard.type("123456");
      await press(page, "Aceptar");
    }
    if (!onNewService) {
      await press(page, "Más tarde");
      // This one comes after the invitation to choose favourites.
      await page.getByText("¿Quieres activar el Ticket digital?").click();
      await page.goBack();
    }
    // The birthday greeting comes after all of them.
    await page.getByText("¡Feliz cumpleaños!").waitFor();
    await closeDialog(page, "Más tarde");
    await seeProfile(page, "Joan Climent Sanxis");
  });

  it("is refused on a blocked device, where the next member can log in", async () => {
    const page = await openFirst();
    await sendLogin(page, { document: "45678901G", onNewService });
    await page.getByText(blocked).waitFor();
    await tryAgain(page);
    await sendLogin(page, { document: "34567890V", onNewService });
    await seeProfile(page, "Lucía Ortega Baños");
  });

  it("is not left half logged in when a service fails, and succeeds at the second try", async () => {
    const page = await openFirst();
    app.backend.failNext("POST /api/customers/{code}/new_customer", { status: 500 });
    await sendLogin(page, { onNewService });
    await page.getByText(failed).waitFor();
    expect(JSON.stringify(Object.values(await readRecords(page)))).not.toMatch(/accessX|refreshX|dailyX|Ferrandis/);
    await tryAgain(page);
    await sendLogin(page, { onNewService });
    await seeProfile(page);
  });

  it("stays logged in over a restart and a new day", async () => {
    await enterAsMember(await app.open({ onNewService }), { onNewService });
    await seeProfile(await app.open());
    app.backend.calls.length = 0;
    await seeProfile(await app.open({ daysLater: 1 }));
    expect(app.backend.callsTo(renewal)).toHaveLength(1);
  });

  it("stays logged in when two tabs renew the login at the same moment", async () => {
    await enterAsMember(await app.open({ onNewService }), { onNewService });
    app.backend.failNext(renewal, { delayMs: 2000 });
    const page = await app.open({ daysLater: 1 });
    const other = await page.context().newPage();
    await other.goto(page.url());
    await other.getByText("¡Hola, Empar!").waitFor();
    await seeProfile(page);
  });

  it("stays logged in even if another tab was put to sleep while it renewed the login", async () => {
    await enterAsMember(await app.open({ onNewService }), { onNewService });
    const page = await app.open();
    const asleep = await page.context().newPage();
    await asleep.goto(`${page.url()}metadata.json`);
    await asleep.evaluate(() => void navigator.locks.request("refresh-token", () => new Promise(() => {})));
    await page.clock.install({ time: Date.now() + 24 * 3600 * 1000 });
    app.backend.calls.length = 0;
    await page.reload();
    await page.getByText("¡Hola, Empar!").waitFor();
    await eventually(async () => {
      await page.clock.fastForward(60_000);
      expect(app.backend.callsTo(renewal)).not.toEqual([]);
    });
  });

  it("is logged out when the next start finds the device blocked", async () => {
    await enterAsMember(await app.open({ onNewService }), { onNewService });
    app.backend.failNext("POST /api/customers/{code}/new_customer", { status: 403 });
    const page = await app.open();
    await page.getByText("tu dispositivo está bloqueado").waitFor();
    expect(await page.getByText("¡Hola, Empar!").count()).toBe(0);
    expect(JSON.stringify(Object.values(await readRecords(page)))).not.toMatch(/Ferrandis/);
  });

  it("is logged out in the browser's other tabs too", async () => {
    const page = await app.open({ onNewService });
    await enterAsMember(page, { onNewService });
    const other = await page.context().newPage();
    await other.goto(page.url());
    await other.getByText("¡Hola, Empar!").waitFor();
    await logOut(page);
    await other.getByText("Inicia sesión").waitFor();
    await openLogin(page);
    await sendLogin(page, { document: "34567890V", onNewService });
    await other.getByText("¡Hola, Lucía!").waitFor();
  });

  it("leaves only the login name behind, and nothing once the next one has logged in", async () => {
    const page = await app.open({ onNewService });
    await enterAsMember(page, { onNewService });
    await logOut(page);
    await eventually(async () => {
      const left = await readRecords(page);
      expect(left).toMatchObject({ USER_CARD_ID_DATA_KEY: "", ChequesGuardados: "" });
      expect(JSON.parse(left.UserLogin)).toMatchObject({ token: "", password: "", userLogged: false });
      expect(JSON.stringify(left)).not.toMatch(/Ferrandis|600123456/);
    });

    await openLogin(page);
    await sendLogin(page, { document: "34567890V", onNewService });
    await seeProfile(page, "Lucía Ortega Baños");
    expect(JSON.stringify(await readRecords(page))).not.toMatch(/Ferrandis|12345678Z|600123456/);
  });
});
