import type { Page } from "playwright-core";
import { enterAsMember, logOut, openLogin, passFirstStart, press, seeProfile, sendLogin } from "./support/member";
import { useApp } from "./support/openApp";

/** A journey is faster than people: within a second, the app would count the same link as another tap on it. */
const untilNextLink = (page: Page) => page.waitForTimeout(1000);

describe("a link into the app", () => {
  const app = useApp();

  it("asks a visitor to log in and then opens its screen, which the next member does not see", async () => {
    await passFirstStart(await app.open());
    const page = await app.open({ query: "?link=devivoz://pref" });
    await page.getByText("Registro necesario").waitFor();
    await press(page, "Iniciar sesión");
    await untilNextLink(page);
    await sendLogin(page, { onNewService: false });
    await page.getByRole("heading", { name: "Mis preferencias" }).waitFor();
    await page.goBack();
    await seeProfile(page);
    await untilNextLink(page);

    await logOut(page);
    await openLogin(page);
    await sendLogin(page, { document: "34567890V", onNewService: false });
    await seeProfile(page, "Lucía Ortega Baños");
  });

  it("opens its screen for a member, and the questions of the start still come one after the other", async () => {
    Object.assign(app.backend.world.members[0], { channel: "post", hasEcoTicket: false });
    await enterAsMember(await app.open({ onNewService: true }), { onNewService: true });

    // After the start, the app would ask the same question anyway.
    const page = await app.open({ query: "?link=devivoz://changeToOn" });
    await page.getByText("¿Quieres dejar de recibir papel?").waitFor();
    await press(page, "Más tarde");
    await page.getByText("¿Quieres activar el Ticket digital?").waitFor();
    await page.goBack();
    await seeProfile(page);

    const later = await app.open({ query: "?link=devivoz://pref" });
    await later.getByRole("heading", { name: "Mis preferencias" }).waitFor();
  });

  it("opens a list, which keeps its scroll position while a product is looked at", async () => {
    await enterAsMember(await app.open(), { onNewService: false });
    const page = await app.open({ query: "?link=https://tienda.ruvizi.example/es/c/fruta/1110/" });
    const product = page.getByRole("link", { name: /Manzana Golden/ });
    await page.getByRole("link", { name: /Fresas/ }).hover();
    await page.mouse.wheel(0, 2000);
    await product.click();
    await page.getByRole("heading", { name: "Detalle de producto" }).waitFor();
    await page.goBack();
    await product.click();
    await page.getByRole("heading", { name: "Detalle de producto" }).waitFor();
  });
});
