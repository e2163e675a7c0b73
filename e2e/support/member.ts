import type { Page } from "playwright-core";
import { PASSWORD } from "../../dev-backend/world/members";

export const tabs = (page: Page) => page.getByRole("tablist");

/** Goes through what only the very first start shows. */
export async function passFirstStart(page: Page) {
  await page.getByText("Salir", { exact: true }).click();
  await page.getByText("Continuar", { exact: true }).click();
  await tabs(page).waitFor();
}

/** Where the member types document and password: the app's own form, or the identity provider's page inside the app. */
export const loginForm = (page: Page, onNewService: boolean) => (onNewService ? page.frameLocator("iframe") : page);

type Credentials = { document?: string; password?: string; onNewService: boolean };

export const openProfile = (page: Page) => page.getByRole("tab", { name: "Perfil" }).click();

export async function openLogin(page: Page) {
  await openProfile(page);
  await page.getByRole("button", { name: "Iniciar sesión" }).click();
}

/** Fills the login form that is open and sends it. */
export async function sendLogin(
  page: Page,
  { document = "12345678Z", password = PASSWORD, onNewService }: Credentials,
) {
  const form = loginForm(page, onNewService);
  await form.getByLabel("DNI o Nº Socio").fill(document);
  await form.getByLabel(/^Contraseña/).fill(password);
  await form.getByRole("button", { name: "Acceder" }).click();
}

/** From the home tabs to the profile of the member who has just logged in. */
export async function logIn(page: Page, credentials: Credentials) {
  await openLogin(page);
  await sendLogin(page, credentials);
  await seeProfile(page);
}

export async function seeProfile(page: Page, name = /./) {
  await tabs(page).waitFor();
  await openProfile(page);
  await page.getByRole("heading", { name }).waitFor();
}

/** Opens a screen by the name of its route, where no other screen leads to it. */
export async function openRoute(page: Page, name: string) {
  await page.evaluate((route) => {
    type Fiber = { child?: Fiber; sibling?: Fiber; memoizedProps?: { navigation?: { navigate(name: string): void } } };
    const root = document.getElementById("root") as unknown as Record<string, Fiber>;
    const open: (Fiber | undefined)[] = [
      root[Object.keys(root).find((key) => key.startsWith("__reactContainer")) ?? ""],
    ];
    while (open.length) {
      const fiber = open.pop();
      if (fiber?.memoizedProps?.navigation) return fiber.memoizedProps.navigation.navigate(route);
      if (fiber) open.push(fiber.sibling, fiber.child);
    }
  }, name);
}
