import { shopStores } from "../dev-backend/world/shopData";
import { eventually } from "./support/eventually";
import { closeDialog, follow, openLogin, passFirstStart, press, seeProfile, sendLogin } from "./support/member";
import { useApp } from "./support/openApp";

const TICKETS = "GET /TicketInfo/{device}";

describe("in and around the stores", () => {
  const app = useApp();

  async function enter() {
    const page = await app.open();
    await page.context().grantPermissions(["geolocation"]);
    await page.context().setGeolocation({ latitude: 39.47, longitude: -0.37 });
    await passFirstStart(page);
    return page;
  }

  it("finds a store on the map, by a town's name and by keyboard, and shows its details", async () => {
    const page = await enter();
    await openLogin(page);
    await sendLogin(page, { onNewService: false });
    await seeProfile(page);
    // Safari before version 26 says so even when it gives the position.
    await page.evaluate(() => {
      navigator.permissions.query = async () => ({ state: "prompt" }) as PermissionStatus;
    });
    await follow(page, "Localizador de tiendas");
    await page.getByRole("button", { name: "Mi posición" }).waitFor();
    await press(page, "Buscar");
    await page.getByPlaceholder("Localidad").fill("Xàtiva");
    await page.keyboard.press("Enter");
    const { address } = shopStores.find(({ town }) => town === "Xàtiva") ?? { address: "" };
    await page.getByText("Genovés").waitFor();
    const pin = page.getByRole("button", { name: new RegExp(`, ${address}$`) });
    await pin.press("Enter");
    await page.getByText(/^Lunes a /).waitFor();
    // The focus moves into the panel, and from there back to the pin.
    const focus = page.locator(":focus");
    const panel = page.getByRole("group");
    await panel.and(focus).waitFor();
    // Once the panel has opened, a mouse draws it further up by its title.
    const top = async () => (await panel.boundingBox())?.y;
    await eventually(async () => expect(await top()).toBe(844 - 260));
    await page.mouse.move(120, 626);
    await page.mouse.down();
    await page.mouse.move(120, 400, { steps: 20 });
    await page.mouse.up();
    await eventually(async () => expect(await top()).toBeLessThan(400));
    await page.getByRole("button", { name: "Cómo llegar" }).press("Escape");
    await pin.and(focus).waitFor();
    await press(page, "Volver");
    await page.getByRole("heading", { name: "Localizador de tiendas" }).waitFor();

    await page.getByPlaceholder("Localidad").waitFor({ state: "detached" });
    // The map is closed in the middle of a zoom.
    await page.mouse.move(195, 400);
    await page.mouse.wheel(0, -300);
    await page.goBack();
    await follow(page, "Localizador de tiendas");
    await press(page, "Buscar");
    await page.getByPlaceholder("Localidad").fill("Zzzz");
    await page.keyboard.press("Enter");
    await page.getByText("No se ha obtenido ningún resultado").waitFor();
  });

  it("takes a turn, shows it again after a restart, and gives it back", async () => {
    const page = await enter();
    app.backend.failNext(TICKETS, { status: 500 });
    await follow(page, "Pide turno");
    await page.getByText("ha ocurrido un problema al intentar cargar tus tickets").waitFor();
    await closeDialog(page, "Aceptar");
    // If the app asked again at once, the same message would return endlessly.
    expect(app.backend.callsTo(TICKETS)).toHaveLength(1);
    await press(page, "Pedir turno, Pescadería");
    app.backend.failNext("GET /IssueTicket/{fields}", { status: 500 });
    await press(page, "Aceptar");
    // The question stays open beneath the message about the failure.
    const failure = page.getByRole("dialog").filter({ hasText: /algo inesperado ocurrió/ });
    await closeDialog(failure, "Aceptar");
    await page.getByText("¿Deseas pedir turno en la sección Pescadería?").waitFor();
    await press(page, "Aceptar");
    await page.getByText(/personas? en la cola/).waitFor();

    const later = await app.open();
    await follow(later, "Pide turno");
    await press(later, "Cancelar turno, Pescadería");
    await press(later, "Aceptar");
    await later.getByRole("button", { name: "Pedir turno, Pescadería" }).waitFor();
  });

  it.each([
    [
      "outside any store",
      "GET /V1_Shops/getShopByIp",
      { status: 200, body: { success: true, data: { tienda: [] } } },
      "Para pedir turno debes conectarte",
    ],
    [
      "where the store has no turns",
      "GET /GetCategoriesByBranch/{fields}",
      { status: 200, body: { resp_status: 0 } },
      "En esta tienda, no se puede pedir turno",
    ],
    [
      "while the queue service fails",
      "GET /GetCategoriesByBranch/{fields}",
      { status: 500 },
      "Estamos teniendo problemas para cargar las secciones",
    ],
  ])("leads back home %s", async (_, call, failure, text) => {
    const page = await enter();
    app.backend.failNext(call, failure);
    await follow(page, "Pide turno");
    await page.getByText(text).waitFor();
  });
});
