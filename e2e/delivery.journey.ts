import type { Page } from "playwright-core";
import { shopProducts } from "../dev-backend/world/shopData";
import { eventually } from "./support/eventually";
import {
  closeDialog,
  enterAsMember,
  follow,
  openLogin,
  passFirstStart,
  press,
  seeProfile,
  sendLogin,
  tabs,
} from "./support/member";
import { useApp } from "./support/openApp";
import { pickAvenue, SLOT } from "./support/store";

const SELECT = "POST /V1.0/user/{id}/deliveryaddress/{id}/select";
const ADDRESSES = "GET /V1.0/user/{id}/deliveryaddress";
const SCHEDULE = "GET /V1.0/shipping/area/{zone}/timezone";
const BOOKING = "PUT /V1.0/user/{id}/booking";

async function fillAddress(page: Page, postalCode: string) {
  await pickAvenue(page);
  await page.getByLabel("Dirección*").fill("del Port");
  await page.getByLabel("Número*").fill("22");
  await page.getByLabel("Código postal*").fill(postalCode);
}

describe("delivery", () => {
  const app = useApp();

  async function openBooking() {
    const page = await app.open({ query: "?link=devivoz://reservar" });
    await page.getByRole("heading", { name: /^Elige la hora/ }).waitFor();
    return page;
  }

  it("takes a new member from the first address to a booked slot, which is renewed once and then runs out", async () => {
    const start = await app.open();
    await passFirstStart(start);
    await openLogin(start);
    await sendLogin(start, { document: "34567890V", onNewService: false });
    await seeProfile(start, "Lucía Ortega Baños");
    await follow(start, "Mis direcciones de entrega");
    await start.getByText("¡Ups! Parece que no has añadido").waitFor();
    await press(start, "+ Añadir nueva dirección");
    await fillAddress(start, "46001");
    // The button is pressed before the town has been looked up.
    await press(start, "Añadir nueva dirección");
    await start.getByRole("radio", { name: /^Avenida del Port, 22/, checked: true }).waitFor();

    const page = await openBooking();
    await page.clock.install();
    await page.getByRole("button", { name: SLOT }).first().click();
    await page.getByText("Se ha reservado la franja de entrega del:").waitFor();
    await closeDialog(page, "Aceptar");
    await tabs(page)
      .getByRole("tab", { name: /^Tienda/ })
      .click();
    await page.clock.fastForward("46:00");
    await page.getByText("Tiempo de reserva agotándose").waitFor();
    await press(page, "Aceptar");
    await page.getByText("Tiempo de reserva agotándose").waitFor({ state: "detached" });
    await eventually(() => expect(app.backend.callsTo(BOOKING)).toHaveLength(2));

    await tabs(page).getByRole("tab", { name: "Perfil" }).click();
    await follow(page, "Mis direcciones de entrega");
    await page.getByText("Tu franja de entrega se cancelará").waitFor();
    await page.clock.fastForward("15:00");
    await page.getByText("Tu franja de entrega se cancelará").waitFor({ state: "detached" });
  });

  it("says when somebody else has taken the slot, and when the schedule cannot be loaded", async () => {
    await enterAsMember(await app.open(), { onNewService: false });
    const page = await openBooking();
    app.backend.failNext(BOOKING, { status: 409, errorType: "TIME_SLOT_69" });
    await page.getByRole("button", { name: SLOT }).first().click();
    await closeDialog(page, "OK");
    await page.getByRole("button", { name: SLOT }).first().waitFor();

    app.backend.failNext(SCHEDULE, { status: 500 });
    const later = await app.open({ query: "?link=devivoz://reservar" });
    await later.getByText("Ups, estamos teniendo dificultades para cargar los horarios").waitFor();
  });

  it("keeps what was typed and chosen while the store refuses or fails", async () => {
    const page = await app.open();
    await enterAsMember(page, { onNewService: false });
    await follow(page, "Mis direcciones de entrega");
    const home = page.getByRole("radio", { name: /^Calle Mestre Olmedilla/, checked: true });
    await home.waitFor();

    app.backend.failNext(SELECT, { status: 500 });
    await page.getByRole("radio", { checked: false }).click();
    await closeDialog(page, "OK");
    await home.waitFor();

    await press(page, "+ Añadir nueva dirección");
    await fillAddress(page, "28013");
    await press(page, "Añadir nueva dirección");
    await page.getByText("De momento no llevamos la compra a este código postal.").waitFor();
    await closeDialog(page, "Aceptar");
    // The button still has the focus, although it was busy.
    const add = page.getByRole("button", { name: "Añadir nueva dirección", exact: true });
    await add.and(page.locator(":focus")).waitFor();
    await page.getByText("Aún no ofrecemos servicio de entrega para este código postal").waitFor();
    await page.getByLabel("Código postal*").fill("03730");
    app.backend.failNext("POST /V1.0/user/{id}/deliveryaddress", { status: 500 });
    await press(page, "Añadir nueva dirección");
    await closeDialog(page, "OK");
    // One product of the cart is not delivered to the other address.
    const { world } = app.backend;
    const notThere = shopProducts.find(({ notDeliveredTo }) => notDeliveredTo?.includes(356))?.id ?? 0;
    world.carts[world.members[0].id].lines.push({ productId: notThere, quantity: 1, remarks: "" });
    await press(page, "Añadir nueva dirección");
    await page.getByText("Los siguientes productos no se han podido añadir").waitFor();
    await closeDialog(page, "Aceptar");
    await page.getByRole("radio", { name: /^Avenida del Port, 22, 03730 Xàbia/, checked: true }).waitFor();

    await press(page, "Eliminar, Avenida del Port, 22");
    await press(page, "Aceptar");
    await home.waitFor();
    // Two quick key presses select the address once, and the focus stays on it while it moves up.
    await page.getByRole("progressbar").waitFor({ state: "detached" });
    const chosen = app.backend.callsTo(SELECT).length;
    const { letGo } = app.backend.holdNext(SELECT);
    await page.getByRole("radio", { checked: false }).press("Space");
    await page.keyboard.press("Space");
    letGo();
    await page.getByRole("radio", { checked: true }).and(page.locator(":focus")).waitFor();
    expect(await home.count()).toBe(0);
    expect(app.backend.callsTo(SELECT)).toHaveLength(chosen + 1);

    await page.goBack();
    app.backend.failNext(ADDRESSES, { status: 500, times: 2 });
    await follow(page, "Mis direcciones de entrega");
    await closeDialog(page, "OK");
    await seeProfile(page);
  });
});
