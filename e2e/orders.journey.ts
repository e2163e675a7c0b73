import type { Page } from "playwright-core";
import { eventually } from "./support/eventually";
import { closeDialog, enterAsMember, follow, press, sendLogin } from "./support/member";
import { useApp } from "./support/openApp";
import { SLOT } from "./support/store";

const COFFEE = 70745;

const say = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();
const card = (page: Page, id: number) => page.getByRole("link", { name: `Pedido ${id}` });
const openMenu = (page: Page, id: number) => card(page, id).getByRole("button", { name: "Más opciones" }).click();

const openMonth = (page: Page) => page.getByRole("button", { name: /€$/, expanded: false }).first().click();

/** Goes from the profile to the newest orders. */
async function openOrders(page: Page) {
  await follow(page, "Mis compras online");
  await openMonth(page);
}

describe("placed orders", () => {
  const app = useApp();
  const orders = () => app.backend.world.orders.list;
  const cart = () => app.backend.world.carts[app.backend.world.members[0].id];

  async function enter() {
    const page = await app.open();
    await enterAsMember(page, { onNewService: false });
    await openOrders(page);
    // The tour is shown only once.
    await say(page, /^Desde aquí podrás retrasar/);
    await press(page, "Finalizar");
    return page;
  }

  it("can be moved to a later slot, put into the calendar and cancelled", async () => {
    const page = await enter();
    const [order] = orders();
    const earlier = order.deliveryAt;
    await openMenu(page, order.id);
    await press(page, "Retrasar entrega");
    await press(page, "Aceptar");
    await page.getByRole("button", { name: SLOT }).last().click();
    await say(page, "Modificación realizada con éxito");
    expect(order.deliveryAt > earlier).toBe(true);
    await closeDialog(page, "Aceptar");

    await card(page, order.id).click();
    // Behind the hyphen an invisible sign keeps the hours on one line.
    await say(page, `${order.startHour} -\u2060 ${order.endHour}`);
    const event = page.waitForEvent("download");
    await press(page, "Añadir a agenda");
    await event;

    await press(page, "Más opciones");
    await press(page, "Cancelar pedido");
    await press(page, "Continuar");
    await say(page, "Pedido cancelado correctamente");
    await closeDialog(page, "Aceptar");
    await page.getByRole("heading", { name: "Mis compras online" }).waitFor();
    await card(page, order.id).waitFor({ state: "detached" });
    expect(order.state).toBe("CANCELED");
  });

  it("tell why they cannot be changed", async () => {
    const page = await enter();
    const [{ id }] = orders();
    for (const [entry, call, errorType, reason] of [
      ["Retrasar entrega", "timeslot/modify", "64", "ya se ha realizado un cambio sobre tu pedido"],
      ["Añadir productos", "add", "65", "Tu pedido ya está siendo preparado"],
      ["Cancelar pedido", "cancel", "66", "Puede ponerse en contacto con soporte"],
    ]) {
      app.backend.failNext(`GET /V1.0/user/orders/{id}/${call}`, { status: 409, errorType });
      await openMenu(page, id);
      await press(page, entry);
      await say(page, reason);
      await closeDialog(page, "Ok");
    }
    app.backend.failNext("DELETE /V1.0/user/orders/{id}", { status: 409, errorType: "65" });
    await openMenu(page, id);
    await press(page, "Cancelar pedido");
    await press(page, "Continuar");
    await say(page, "¡Ups! Algo no fue como esperábamos.");
    await closeDialog(page, "OK");
    await press(page, "Continuar");
    await say(page, "Pedido cancelado correctamente");
  });

  it("come page by page", async () => {
    const [first] = orders();
    const day = 24 * 3600 * 1000;
    orders().push(
      ...Array.from({ length: 50 }, (_, index) => ({
        ...first,
        id: index + 1,
        placedAt: new Date(Date.parse(first.placedAt) - (400 + 20 * index) * day).toISOString(),
      })),
    );
    const page = await app.open();
    await enterAsMember(page, { onNewService: false });
    await follow(page, "Mis compras online");
    const offsets = () =>
      app.backend
        .callsTo("GET /V1.0/user/orders")
        .filter(({ query }) => !query.has("limit"))
        .map(({ query }) => query.get("offset"));
    // While the months are closed, more than one page fits on the screen.
    await eventually(() => expect(offsets()).toContain("10"));
    await page.mouse.move(200, 400);
    while (offsets().at(-1) !== "60") await page.mouse.wheel(0, 2000);
    await page.getByRole("heading", { name: String(new Date(orders()[63].placedAt).getFullYear()) }).waitFor();
    expect(offsets()).toEqual([null, "10", "20", "30", "40", "50", "60"]);
  });

  it("can be bought again, as far as the store still has their products", async () => {
    const page = await enter();
    const { id, purchase } = orders()[5];
    await openMonth(page);
    await card(page, id).click();
    await press(page, "Volver a comprar");
    await say(page, "¿Quieres añadir al carrito los productos de la compra anterior?");
    await press(page, "Añadir al carrito");
    await say(page, "Productos añadidos al carrito");
    const { lines, gone } = cart();
    expect([lines.length + gone.length, gone.length]).toEqual([purchase.lines.length, 1]);
  });

  describe("that take more products", () => {
    /** Goes from the open menu of an order to the store, and adds a product to that order's cart. */
    async function gather(page: Page) {
      await press(page, "Añadir productos");
      await press(page, "Continuar");
      await say(page, /^Añadir productos a tu pedido/);
      expect(cart().lines).toEqual([]);
      await add(page);
    }

    async function add(page: Page) {
      const added = page.waitForResponse(/cart\?/);
      await page.getByRole("button", { name: "Añadir", exact: true }).first().click();
      await added;
    }

    async function openSummary(page: Page) {
      await press(page, "Finalizar");
      await press(page, "Añadir al pedido");
      await press(page, "Validar carrito");
      await page.getByRole("checkbox", { name: /^He leído/ }).click();
      await page.getByRole("link", { name: "Método de pago" }).click({ position: { x: 60, y: 60 } });
      await page.getByRole("radio", { name: /4172$/ }).click();
      await closeDialog(page, "Aceptar");
    }

    /** Checks that the member's own cart is back, and empty. */
    async function seeOwnCart(page: Page) {
      await page.getByRole("tab", { name: /^Tienda/ }).click();
      await press(page, /^Carrito/);
      await say(page, /^Carrito vacío/);
      await eventually(() => {
        const lastCall = app.backend.callsTo("GET /V2.0/shopping/cart").at(-1);
        expect([cart().lines, lastCall?.query.get("modeAp")]).toEqual([[], "false"]);
      });
    }

    it("charge only for what is added, and nothing of the earlier cart", async () => {
      const page = await enter();
      cart().lines.push({ productId: COFFEE, quantity: 2, remarks: "" });
      await card(page, orders()[0].id).click();
      await say(page, "Total compra");
      await press(page, "Más opciones");
      await gather(page);
      await openSummary(page);
      await press(page, "Autorizar pago");
      await say(page, "Este pedido es una ampliación del pedido");
      const [added, extended] = orders();
      expect([added.parentId, added.state, added.purchase.lines.length]).toEqual([extended.id, "ACCEPTED", 1]);
      await press(page, "Ir a Mis compras");
      await openMonth(page);
      await card(page, added.id).waitFor();
      await page.goBack();
      await seeOwnCart(page);
    });

    it("ask before the member leaves, and then drop the collected products", async () => {
      const page = await enter();
      const [{ id }] = orders();
      // A banner among the store's products that leads to another tab.
      const banner = {
        type: "page",
        title: { text: "Tu compra, en casa" },
        image: { src: "data:," },
        action: { link: { type: "page", value: "coupons" } },
      };
      app.backend.failNext("GET /site/api/V1.0/cms/static-content/list/ProductSubstitutionAppGrid", {
        status: 200,
        body: [
          {
            code: "ProductSubstitutionAppGrid",
            redirects: {},
            shopProducts: [],
            startPosition: 2,
            components: [{ type: "slider", components: [banner] }],
          },
        ],
        times: 9,
      });
      for (const leave of [() => press(page, "Cerrar"), () => page.goBack(), () => press(page, "Tu compra, en casa")]) {
        await openMenu(page, id);
        await gather(page);
        await leave();
        await closeDialog(page, "Continuar");
        // A tap is sent half a second later.
        await eventually(() => expect(cart().lines).toHaveLength(1));
        await leave();
        await say(page, /^¿Deseas salir/);
        await press(page, "Salir");
        await page.getByRole("tab", { name: "Perfil" }).click();
        await eventually(() => expect(cart().lines).toEqual([]));
        await openOrders(page);
      }
      await page.goBack();
      await seeOwnCart(page);
    });

    it("leave nothing behind when the app is closed or the login ends", async () => {
      const page = await enter();
      await openMenu(page, orders()[0].id);
      await gather(page);
      const next = await app.open();
      await seeOwnCart(next);

      await next.getByRole("tab", { name: "Perfil" }).click();
      await openOrders(next);
      await openMenu(next, orders()[0].id);
      await gather(next);
      app.backend.failNext("GET /V1.0/user/cards", { status: 403, errorType: "TOKEN", times: 9 });
      await press(next, "Finalizar");
      await press(next, "Añadir al pedido");
      await press(next, "Validar carrito");
      await next.getByLabel("DNI o Nº Socio").waitFor();
      expect(cart().lines).toHaveLength(1);
      await sendLogin(next, { onNewService: false });
      await seeOwnCart(next);
    });

    it("say so when the store has closed them meanwhile", async () => {
      const page = await enter();
      const [order] = orders();
      await openMenu(page, order.id);
      await gather(page);
      await openSummary(page);
      order.deliveryAt = new Date(Date.now() + 3600 * 1000).toISOString();
      await press(page, "Autorizar pago");
      await say(page, "Tu pedido ya está siendo preparado");
      await closeDialog(page, "Ok");
    });
  });
});
