import type { Page } from "playwright-core";
import { digestOf } from "../dev-backend/world/members";
import { readRecords } from "./support/deviceRecords";
import {
  logIn,
  loginForm,
  openLogin,
  passFirstStart,
  seeProfile,
  sendLogin,
  tabs,
} from "./support/member";
import { PASSWORD, useApp } from "./support/openApp";

const press = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true }).click();

/** The app takes a burst of taps for one. A journey is faster than people, and taps again where they would not need to. */
async function closeDialog(page: Page, name: string) {
  const button = page.getByRole("button", { name, exact: true });
  await button.click();
  await button.waitFor({ state: "detached", timeout: 1000 }).catch(() => closeDialog(page, name));
}

const follow = (page: Page, name: string) => page.getByRole("link", { name }).click();

async function logOut(page: Page) {
  await press(page, "Más opciones");
  await page.getByText("Cerrar sesión", { exact: true }).click();
  await press(page, "Cerrar sesión");
  await tabs(page).waitFor();
}

describe.each([
  {
    service: "old",
    onNewService: false,
    refused: "tu dispositivo está bloqueado",
    failed: "No ha sido posible iniciar sesión",
    renewal: "POST /V1_auth/login_v2",
    update: "PUT /V1_Account/updateUser",
  },
  {
    service: "new",
    onNewService: true,
    refused: "Algo no fue como esperábamos",
    failed: "Algo no fue como esperábamos",
    renewal: "POST /oauth2/token",
    update: "PATCH /rest/app/socio",
  },
])("a member of the $service service", ({ onNewService, refused, failed, renewal, update }) => {
  const app = useApp();
  afterEach(async () => { require("fs").writeFileSync(`/tmp/shots/out-${onNewService}-${Date.now()}.json`, JSON.stringify(app.backend.calls.filter((c) => c.service === "outside").map((c) => [c.method, c.path, String(c.query), c.body]), null, 1)); });

  async function openFirst() {
    const page = await app.open({ onNewService });
    await passFirstStart(page);
    return page;
  }

  /** Closes what tells of a failure, and opens the login again where it has closed. */
  async function tryAgain(page: Page) {
    await closeDialog(page, "Aceptar");
    if (onNewService) await openLogin(page);
  }

  it("is let in with the right password only", async () => {
    const page = await openFirst();
    await openLogin(page);
    await sendLogin(page, { password: "Compra2026!", onNewService });
    await loginForm(page, onNewService)
      .getByText(/contraseña.*incorrecta|contraseña no son correctos/i)
      .first()
      .waitFor();
    await sendLogin(page, { onNewService });
    await seeProfile(page, /Empar Ferrandis/);
  });

  it("types the code from the e-mail", async () => {
    const page = await openFirst();
    await openLogin(page);
    await sendLogin(page, { document: "23456789D", onNewService });
    if (onNewService) {
      await loginForm(page, true).getByLabel("Código de verificación").fill("123456");
      await loginForm(page, true).getByRole("button", { name: "Acceder" }).click();
    } else {
      await page.getByText("joan.climent@example.com").waitFor();
      await page.keyboard.type("123456");
      await press(page, "Aceptar");
      await press(page, "Más tarde");
      await page.getByText("¿Quieres activar el Ticket digital?").waitFor();
      await page.keyboard.press("Escape");
    }
    await seeProfile(page, /Joan Climent/);
  });

  it("is refused with a blocked device, and the next one is let in", async () => {
    const page = await openFirst();
    await openLogin(page);
    await sendLogin(page, { document: "45678901G", onNewService });
    await page.getByText(refused).waitFor();
    await tryAgain(page);
    await sendLogin(page, { document: "34567890V", onNewService });
    await seeProfile(page, /Lucía Ortega/);
  });

  it("is not half logged in when a service fails, and gets in at the second try", async () => {
    const page = await openFirst();
    await openLogin(page);
    app.backend.failNext("POST /api/customers/{code}/new_customer", { status: 500 });
    await sendLogin(page, { onNewService });
    await page.getByText(failed).waitFor();
    expect(JSON.stringify(await readRecords(page))).not.toMatch(/token":"[^"]|Ferrandis/);
    await tryAgain(page);
    await sendLogin(page, { onNewService });
    await seeProfile(page, /Empar Ferrandis/);
  });

  it("stays logged in over a restart and a new day, with the avatar chosen", async () => {
    const page = await openFirst();
    await logIn(page, { onNewService });
    await press(page, "Selecciona un avatar");
    await page.getByRole("radio", { name: "Selecciona un avatar, 12" }).click();
    await press(page, "Aceptar");
    const avatar = (at: Page) => at.getByRole("button", { name: "Selecciona un avatar" }).locator("img").first();
    const chosen = await avatar(page).getAttribute("src");

    const later = await app.open();
    await seeProfile(later, /Empar Ferrandis/);
    expect(await avatar(later).getAttribute("src")).toBe(chosen);

    app.backend.calls.length = 0;
    await seeProfile(await app.open({ daysLater: 1 }), /Empar Ferrandis/);
    expect(app.backend.callsTo(renewal)).toHaveLength(1);
  });

  it("leaves nothing for the next one", async () => {
    const page = await openFirst();
    await logIn(page, { onNewService });
    await logOut(page);
    const left = await readRecords(page);
    expect(left).toMatchObject({ USER_CARD_ID_DATA_KEY: "", ChequesGuardados: "" });
    expect(JSON.parse(left.UserLogin)).toMatchObject({ token: "", password: "", userLogged: false });

    await logIn(page, { document: "34567890V", onNewService });
    await page.getByRole("heading", { name: /Lucía Ortega/ }).waitFor();
    expect(JSON.stringify(await readRecords(page))).not.toMatch(/Ferrandis|12345678Z|600123456/);
  });

  it("changes the settings", async () => {
    const page = await openFirst();
    const [member] = app.backend.world.members;
    await logIn(page, { onNewService });
    await follow(page, "Mis preferencias");
    const isOn = (name: string | RegExp) => page.getByRole("switch", { name, checked: true });
    const isOff = (name: string | RegExp) => page.getByRole("switch", { name, checked: false });

    await isOn("Ticket digital").click();
    await press(page, "Desactivar");
    await isOff("Ticket digital").waitFor();
    await page.getByRole("radio", { name: "Correo ordinario" }).click();
    await page.getByRole("radio", { name: "Correo ordinario", checked: true }).waitFor();
    await isOff(/^NO QUIERO que analicen/).click();
    await page.getByRole("radio", { name: "Valencià" }).click();
    await page.getByRole("heading", { name: "Les meues preferències" }).waitFor();
    expect(member).toMatchObject({ hasEcoTicket: false, channel: "post", refusesSegmentation: true });
    await page.getByRole("radio", { name: "Castellà" }).click();
    await page.getByRole("heading", { name: "Mis preferencias" }).waitFor();
  });

  it("changes the password", async () => {
    const page = await openFirst();
    await logIn(page, { onNewService });
    await follow(page, "Mis preferencias");
    await press(page, "Cambiar la contraseña actual");
    if (!onNewService) await page.getByLabel("Contraseña actual", { exact: true }).fill(PASSWORD);
    await page.getByLabel("Nueva contraseña", { exact: true }).fill("Mercat2028!x");
    await page.getByLabel("Confirmar nueva contraseña", { exact: true }).fill("Mercat2028!x");
    await press(page, "Cambiar");
    await page.getByText("¡Contraseña actualizada correctamente!").waitFor();
    expect(app.backend.world.members[0].passwordDigest).toBe(digestOf("Mercat2028!x"));
    await seeProfile(await app.open({ daysLater: 1 }));
  });

  it("edits phone and address, and loses nothing when the service fails", async () => {
    const page = await openFirst();
    const [member] = app.backend.world.members;
    await logIn(page, { onNewService });
    await follow(page, "Mis datos personales");
    await press(page, "Editar");
    await page.getByLabel("Móvil", { exact: true }).fill("611222333");
    await page.getByLabel("Código postal", { exact: true }).fill("46711");
    await press(page, /^Población/);
    await page.getByText("Guardamar de la Safor").click();
    if (onNewService) {
      await press(page, /^Nombre de la vía/);
      await page.getByPlaceholder("Buscar dirección").fill("albereda");
      await page.getByText(/Albereda/).click();
    } else await page.getByLabel("Nombre de la vía", { exact: true }).fill("de l’Albereda");

    app.backend.failNext(update, { status: 500 });
    await press(page, "Guardar");
    await closeDialog(page, "OK");
    expect(member.mobile).toBe("600123456");
    await press(page, "Guardar");
    await page.getByText("¡Actualizado correctamente!").waitFor();
    expect(member).toMatchObject({
      mobile: "611222333",
      address: { postalCode: "46711", town: "Guardamar de la Safor", street: expect.stringContaining("Albereda") },
    });
  });
});
