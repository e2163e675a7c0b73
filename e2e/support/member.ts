import type { Locator, Page } from "playwright-core";
import { PASSWORD } from "../../dev-backend/world/members";
import { eventually } from "./eventually";
import { spoken, TR } from "./texts";

/** Taps that follow each other faster than this may count as one. */
const BURST_MS = 600;

export const tabs = (page: Page) => page.getByRole("tablist");
export const press = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true }).click();
export const follow = (page: Page, name: string) => page.getByRole("link", { name }).click();

/**
 * Presses a button that closes a dialog, again if need be: the app counts quick taps as one, and a journey is faster
 * than people. It presses the same element each time, as the next dialog may have a button of the same name.
 */
export async function closeDialog(page: Page | Locator, name: string) {
  const button = page.getByRole("button", { name, exact: true });
  const element = await button.elementHandle();
  const isOpen = async () => (await button.count()) > 0 && element?.evaluate(({ isConnected }) => isConnected);
  do {
    await element?.click().catch(async (failure) => {
      if (await isOpen()) throw failure;
    });
    await button.waitFor({ state: "detached", timeout: BURST_MS }).catch(() => {});
  } while (await isOpen());
}

/** Goes through what only the very first start shows. */
export async function passFirstStart(page: Page) {
  await page.getByText(TR("TR_SALIR"), { exact: true }).click();
  await tabs(page).waitFor();
}

type Credentials = { document?: string; password?: string; onNewService: boolean };

/** Where the member types document and password: the app's own form, or the identity provider's page inside the app. */
export const loginForm = (page: Page, onNewService: boolean) => (onNewService ? page.frameLocator("iframe") : page);

/** From the home tabs. */
export async function openNotifications(page: Page) {
  await page.getByRole("tab", { name: TR("TR_INICIO") }).click();
  await press(page, new RegExp(`^${TR("TR_NOTIFICACIONES")}`));
}

/** From the home tabs. */
export async function openLogin(page: Page) {
  await page.getByRole("tab", { name: TR("TR_PERFIL") }).click();
  await press(page, TR("TR_INICIAR_SESION"));
}

export async function sendLogin(
  page: Page,
  { document = "12345678Z", password = PASSWORD, onNewService }: Credentials,
) {
  const form = loginForm(page, onNewService);
  const name = form.getByLabel(TR("TR_DNI_O_NO_SOCIO"));
  await eventually(async () => {
    // Checked and repeated, as the form may fill in the last member's name at the same moment.
    await name.fill(document);
    expect(await name.inputValue()).toBe(document);
  });
  await form.getByLabel(new RegExp(`^${TR("TR_CONTRASENYA")}`)).fill(password);
  await form.getByRole("button", { name: TR("TR_ACCEDER") }).click();
}

/** Opens the profile from the home tabs, and waits until it shows the member. */
export async function seeProfile(page: Page, name = "Empar Ferrandis Lloret") {
  await eventually(async () => {
    // Repeated, as the tap gets lost if the home tabs open again, or a question of the start appears, at that moment.
    await page.getByRole("tab", { name: TR("TR_PERFIL") }).click();
    await page.getByRole("heading", { name }).waitFor({ timeout: 5000 });
  });
}

/** From the first start to the member's profile. */
export async function enterAsMember(page: Page, credentials: Credentials) {
  await passFirstStart(page);
  await openLogin(page);
  await sendLogin(page, credentials);
  await seeProfile(page);
}

/** From the profile to the home tabs of a visitor. */
export async function logOut(page: Page) {
  await press(page, spoken("MORE_OPTIONS"));
  await page.getByText(TR("TR_CERRAR_SESION"), { exact: true }).click();
  await press(page, TR("TR_CERRAR_SESION"));
  // Waits for the home: until the app has restarted, the tabs of the profile are still there.
  await page.getByRole("tab", { name: TR("TR_INICIO"), selected: true }).waitFor();
}
