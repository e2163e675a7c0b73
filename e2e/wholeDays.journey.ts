import type { Locator, Page } from "playwright-core";
import { ownProduct, shopStores } from "../dev-backend/world/shopData";
import { writeRecord } from "./support/deviceRecords";
import { eventually } from "./support/eventually";
import {
  closeDialog,
  enterAsMember,
  loginForm,
  logOut,
  openLogin,
  passFirstStart,
  seeProfile,
  sendLogin,
} from "./support/member";
import { useApp } from "./support/openApp";
import { pickAvenue, SLOT } from "./support/store";
import { type AppLanguage, readIn, spoken, TR } from "./support/texts";

type Text = Parameters<typeof TR>[0];
type Way = { language: AppLanguage; onNewService: boolean };

const SERVICES = "http://localhost:8090/**";
const DAYS_AWAY = 7;
const NEWCOMER = { document: "34567890V", name: "Lucía Ortega Baños" };
const COFFEE = ownProduct("Café molido natural");

const WAYS: Way[] = [
  { language: "es", onNewService: false },
  { language: "ca", onNewService: true },
];

describe("a day", () => {
  const app = useApp();
  let page: Page;
  let { language, onNewService } = WAYS[0];

  let turn = 0;
  /** Each day is walked in one of the two ways, in turn; with WAYS=all, in both. */
  function day(name: string, walk: () => Promise<void>) {
    turn += 1;
    const ways = process.env.WAYS === "all" ? WAYS : [WAYS[turn % 2]];
    it.each(ways)(`${name} ($language, new member service: $onNewService)`, async (way) => {
      ({ language, onNewService } = way);
      await walk();
    });
  }

  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });
  const link = (name: string | RegExp) => page.getByRole("link", { name });
  const tab = (name: string | RegExp) => page.getByRole("tab", { name });
  const see = (text: string) => page.getByText(text).filter({ visible: true }).last().waitFor();
  const inEuros = (amount: number) => `${amount.toFixed(2).replace(".", ",")} €`;

  /** The name of the store's tab also holds the number of products in the cart. */
  const openTab = (name: Text) => tab(new RegExp(`^${TR(name)}(,|$)`)).tap();
  const openOffers = () => openTab(language === "ca" ? "TR_OFERTAS" : "TR_MIS_OFERTAS");
  async function openCoupons() {
    await openOffers();
    await tab(TR("TR_MIS_CUPONES_AHORRO")).tap();
    // The online store sends the names of its own coupons only in the language in use.
    await see({ es: "compra online de", ca: "en línia de" }[language]);
  }
  const onCoffeeCoupon = (name: string) => link(COFFEE[language]).last().getByRole("button", { name, exact: true });
  const openCart = () => button(new RegExp(`^${TR("TR_CARRITO")}`)).tap();

  /** Changes the language, beginning at the profile. The app starts in Spanish. */
  async function chooseLanguage() {
    if (language === "es") return;
    await link(TR("TR_MIS_PREFERENCIAS")).tap();
    await page.getByRole("radio", { name: TR("TR_VALENCIA") }).tap();
    readIn(language);
    await page.getByRole("heading", { name: TR("TR_MIS_PREFERENCIAS") }).waitFor();
    await closeDialog(page, spoken("BACK"));
  }

  async function enter() {
    page = await app.open({ onNewService });
    await enterAsMember(page, { onNewService });
    await chooseLanguage();
  }

  async function changeMember(credentials: { document?: string; name?: string } = {}) {
    await openTab("TR_PERFIL");
    await logOut(page);
    await openLogin(page);
    await sendLogin(page, { ...credentials, onNewService });
    await seeProfile(page, credentials.name);
  }

  /** Members without an address are asked for a postal code before their first product. */
  async function givePostalCode() {
    await page.getByRole("textbox", { name: TR("TR_CODIGO") }).fill("46001");
    await button(TR("TR_ACEPTAR")).tap();
  }

  /** Presses all of these buttons that are there at this moment, if any. */
  const pressAll = (buttons: Locator) =>
    buttons.evaluateAll((elements: HTMLElement[]) => {
      for (const element of elements) element.click();
    });

  /** Loads the store again if that has failed, unless an attempt that was still running succeeds meanwhile. */
  async function reloadStore() {
    const again = button(TR("TR_REINTENTAR"));
    await again
      .or(button(TR("TR_ANYADIR")))
      .first()
      .waitFor();
    await pressAll(again);
  }

  /**
   * Presses the main button after a pause: on screens that follow each other it is in the same place, where two quick
   * taps count as one.
   */
  async function tapNext(text: Text) {
    const next = button(TR(text)).last();
    await next.waitFor();
    await page.waitForTimeout(300);
    await next.tap();
  }

  /** Goes from the cart to the summary, past the discounts. `choose` selects some of them. */
  async function openSummary(choose = async () => {}) {
    await button(TR("TR_VALIDAR_CARRITO")).tap();
    const heading = page.getByRole("heading", { name: TR("TR_CUPONES_Y_DESCUENTOS") });
    const offered = page.getByText(TR("TR_TE_PUEDE_INTERESAR_PUNTOS"));
    await heading.or(offered).waitFor();
    if (await offered.isVisible()) await tapNext("TR_CONTINUAR_PEDIDO");
    await heading.waitFor();
    await choose();
    await tapNext("TR_CONTINUAR_PEDIDO");
    // The second day, as it may be too late to change an order for the first one.
    await page.getByRole("radio").nth(1).tap();
    await button(SLOT).first().tap();
  }

  async function choosePayment(card: string | RegExp) {
    await page.getByRole("checkbox", { name: TR("TR_HE_LEIDO_Y_ACEPTO_LAS") }).tap();
    // Not in the middle, where the information about bank authorisations may be.
    await link(TR("TR_METODO_DE_PAGO")).tap({ position: { x: 60, y: 60 } });
    await page.getByRole("radio", { name: card }).tap();
    await closeDialog(page, TR("TR_ACEPTAR"));
    await page.getByRole("heading", { name: TR("TR_RESUMEN") }).waitFor();
  }

  const openMonth = () => page.getByRole("button", { name: /€$/, expanded: false }).first().tap();
  const openOrderMenu = (id: number) =>
    link(String(id))
      .getByRole("button", { name: spoken("MORE_OPTIONS") })
      .tap();

  /** Goes from the open menu of a placed order to the summary of what is added to it. */
  async function addProducts({ startHour, endHour }: { startHour: string; endHour: string }) {
    await button(TR("TR_ANYADIR_PRODUCTOS")).tap();
    // Behind the hyphen an invisible sign keeps the hours on one line.
    await see(`${startHour} -\u2060 ${endHour}`);
    await button(TR("TR_CONTINUAR")).tap();
    await see(TR("TR_ANYADIR_PRODUCTO_A_PEDIDO"));
    await button(TR("TR_ANYADIR")).first().tap();
    await button(TR("TR_FINALIZAR")).tap();
    await button(TR("TR_ANYADIR_AL_PEDIDO")).tap();
    await button(TR("TR_VALIDAR_CARRITO")).tap();
    await see(`, ${startHour}`);
  }

  day("takes a newcomer from the first start to the first order and its receipt", async () => {
    page = await app.open({ onNewService });
    await passFirstStart(page);
    await button(TR("TR_ANYADIR")).first().tap();
    await button(TR("TR_INICIAR_SESION")).tap();
    await sendLogin(page, { document: NEWCOMER.document, onNewService });
    await seeProfile(page, NEWCOMER.name);
    await chooseLanguage();

    await openTab("TR_TIENDA");
    await button(TR("TR_TUS_MAS_COMPRADOS")).tap();
    await see(TR("TR_AUN_NO_HAS_HECHO_NINGUNA_COMPRA"));
    await closeDialog(page, spoken("BACK"));
    await button(TR("TR_BUSCAR_PRODUCTOS")).tap();
    await page.getByRole("textbox", { name: TR("TR_BUSCAR_PRODUCTOS") }).fill(COFFEE[language]);
    const coffee = link(new RegExp(`^Ruvizi, ${COFFEE[language]}, \\w+ 250`));
    const add = coffee.getByRole("button", { name: TR("TR_ANYADIR"), exact: true });
    await add.tap();
    await givePostalCode();
    await add.tap();
    await coffee.getByRole("button", { name: spoken("MORE_OF_IT") }).tap();
    await closeDialog(page, spoken("BACK"));
    await button(`${TR("TR_CARRITO")}, ${inEuros(2 * COFFEE.price)}`).tap();

    await button(TR("TR_VALIDAR_CARRITO")).tap();
    await see(TR("TR_ERROR_NO_HAY_NINGUNA_DIRECCION"));
    await button(TR("TR_ACEPTAR")).tap();
    await pickAvenue(page);
    await page.getByLabel(`${TR("TR_DIRECCION")}*`).fill("del Port");
    await page.getByLabel(`${TR("TR_NUMERO")}*`).fill("22");
    await page.getByLabel(`${TR("TR_CODIGO_POSTAL")}*`).fill("46001");
    await button(TR("TR_ANYADIR_NUEVA_DIRECCION")).tap();
    await openSummary();
    await choosePayment(TR("TR_TARJETA_BANCARIA"));
    await tapNext("TR_AUTORIZAR_PAGO");
    await page.frameLocator("iframe").getByRole("button", { name: "Pagar" }).tap();
    const [{ id, memberId, purchase }] = app.backend.world.orders.list;
    await see(String(id));

    await button(TR("TR_IR_A_MIS_COMPRAS")).tap();
    await button(new RegExp(inEuros(purchase.toPay))).tap();
    await closeDialog(page, TR("TR_FINALIZAR"));
    await link(String(id)).tap();
    await see("Avenida del Port, 22");
    // Back to the list of orders, and then to the home.
    await closeDialog(page, spoken("BACK"));
    await closeDialog(page, spoken("BACK"));

    // The products are delivered, and the receipt arrives.
    app.backend.world.receipts[memberId].push({
      id,
      store: shopStores.find(({ brand }) => brand === "1") ?? shopStores[0],
      soldAt: new Date().toISOString(),
      lines: purchase.lines.map(({ product, quantity, finalPrice }) => ({ product, quantity, price: finalPrice })),
      total: purchase.toPay,
      isPaidByCard: true,
    });
    await openTab("TR_PERFIL");
    await link(TR("TR_MIS_TICKETS")).tap();
    await page.getByRole("button", { name: / 20\d\d$/, disabled: false }).tap();
    await link(inEuros(purchase.toPay)).tap();
    await page.frameLocator("iframe").getByText(COFFEE[language]).waitFor();
  });

  day("lets a member of long standing use what they have, and change their mind", async () => {
    await enter();
    const { carts, members, orders, favourites } = app.backend.world;
    const [{ id: memberId }] = members;

    await openTab("TR_MIS_LISTAS");
    await link("Paella del domingo").tap();
    await button(TR("TR_ANYADIR")).first().tap();
    await button(TR("TR_ANYADIR_AL_CARRITO")).tap();
    await see(TR("TR_PRODUCTOS_ANYADIDOS_AL_CARRITO"));
    await closeDialog(page, spoken("BACK"));
    await openCoupons();
    await onCoffeeCoupon(TR("TR_ANYADIR")).tap();

    await openTab("TR_TIENDA");
    await openCart();
    await openSummary(() =>
      button(new RegExp(`^${TR("TR_APLICAR")} .* 20\\d\\d$`))
        .first()
        .tap(),
    );
    await choosePayment(/4172$/);
    await tapNext("TR_AUTORIZAR_PAGO");
    await see(TR("TR_HEMOS_RECIBIDO_TU_COMPRA_CORRECTAMENTE"));
    const [order] = orders.list;
    expect(order.purchase).toMatchObject({ couponDiscount: 1, vouchers: 18.4 });
    expect(order.purchase.lines).toHaveLength(6);
    await eventually(() => expect(carts[memberId].lines).toEqual([]));

    await button(TR("TR_IR_A_MIS_COMPRAS")).tap();
    await openMonth();
    await closeDialog(page, TR("TR_FINALIZAR"));
    const earlier = order.deliveryAt;
    await openOrderMenu(order.id);
    await button(TR("TR_RETRASAR_ENTREGA")).tap();
    await button(TR("TR_ACEPTAR")).tap();
    await button(SLOT).last().tap();
    await see(TR("TR_FECHA_DE_ENTREGA_MODIFICADA_CON_EXITO"));
    await closeDialog(page, TR("TR_ACEPTAR"));
    expect(order.deliveryAt > earlier).toBe(true);

    await openOrderMenu(order.id);
    await addProducts(order);
    await choosePayment(/4172$/);
    await tapNext("TR_AUTORIZAR_PAGO");
    await see(TR("TR_PSD2_ESTE_PEDIDO_ES_UNA_AMPLIACION_DE").trim());
    expect(orders.list[0]).toMatchObject({ parentId: order.id, state: "ACCEPTED", purchase: { vouchers: 0 } });
    await button(TR("TR_CERRAR")).last().tap();

    await openOffers();
    await button(/^(Haz|Fes) /).tap();
    await see(TR("TR_NUM_FAVORITOS_PLACEHOLDER", 5));
    await button(TR("TR_ANYADIR")).last().tap();
    await button(/^Fru/).tap();
    await button(spoken("CHOOSE_FAVOURITE")).first().tap();
    await page.getByText(TR("TR_NUM_FAVORITOS_PLACEHOLDER", 6)).last().tap();
    await closeDialog(page, TR("TR_CERRAR"));
    await eventually(() => expect(favourites[memberId].chosen.size).toBe(6));
    await openTab("TR_INICIO");
    await see(TR("TR_CANJEADO"));
  });

  day("without connection, after a week away, still works at the till, and goes on when it returns", async () => {
    await enter();
    const { members, vouchers, coupons } = app.backend.world;
    const [{ id: memberId, cardNumber }] = members;
    await openCoupons();
    await onCoffeeCoupon(spoken("SAVE_COUPON")).tap();
    await openTab("TR_INICIO");
    await see("18,40");
    await button(spoken("NEW_NOTIFICATIONS")).waitFor();

    const device = page.context();
    await device.route(SERVICES, (route) => route.abort());
    page = await app.open({ daysLater: DAYS_AWAY });
    await link(TR("TR_TARJETA_SOCIO_CLIENTE")).tap();
    await see(cardNumber);
    await closeDialog(page, TR("TR_CERRAR"));
    await link(new RegExp(`^${TR("TR_MI_CHEQUE")}`)).tap();
    await closeDialog(page, "OK");
    await see(vouchers[memberId].vouchers[0].shortCode);
    await closeDialog(page, spoken("BACK"));
    await openOffers();
    await button(new RegExp(`^${TR("TR_DESCUENTOS_GUARDADOS")}`)).tap();
    await see(coupons.of[memberId][0].shortCode);
    await closeDialog(page, TR("TR_CERRAR"));
    await openTab("TR_TIENDA");
    await see(TR("TR_ERROR_AL_CARGAR"));

    await device.unroute(SERVICES);
    await reloadStore();
    await button(TR("TR_ANYADIR")).first().tap();
    await tab(`${TR("TR_TIENDA")}, 1`).waitFor();
    await openTab("TR_PERFIL");
    await link(TR("TR_MIS_TICKETS")).tap();
    await page
      .getByRole("button", { name: / 20\d\d$/, disabled: false })
      .first()
      .tap();
    await page.getByRole("link").getByText(/€$/).first().waitFor();
    await eventually(() => expect(app.backend.world.carts[memberId].lines).toHaveLength(1));
  });

  day("leaves the second member of a phone nothing of the first, who had everything half done", async () => {
    await enter();
    const { carts, members, lists, orders } = app.backend.world;
    const [{ id: first }, , { id: second }] = members;

    await openCoupons();
    await onCoffeeCoupon(spoken("SAVE_COUPON")).tap();
    await openTab("TR_MIS_LISTAS");
    await link("Paella del domingo").tap();
    app.backend.failNext("PUT /V1.0/shoppinglist/{id}/products/{id}", { delayMs: 6000 });
    await button(spoken("MORE_OF_IT")).first().tap();
    await closeDialog(page, spoken("BACK"));
    await openTab("TR_TIENDA");
    app.backend.failNext("POST /V2.0/shopping/cart/products", { delayMs: 6000 });
    const sent = page.waitForRequest(/shopping\/cart\/products/);
    await button(TR("TR_ANYADIR")).first().tap();
    await sent;
    await button(spoken("MORE_OF_IT")).tap();
    await changeMember(NEWCOMER);

    await openTab("TR_MIS_LISTAS");
    await see(TR("TR_NO_TIENES_NINGUNA_LISTA"));
    await openOffers();
    await button(TR("TR_DESCUENTOS_GUARDADOS")).tap();
    await closeDialog(page, TR("TR_CERRAR"));
    await openTab("TR_TIENDA");
    const oil = button(TR("TR_ANYADIR")).nth(1);
    await oil.tap();
    await givePostalCode();
    await oil.tap();
    await tab(`${TR("TR_TIENDA")}, 1`).waitFor();
    await eventually(() => expect([first, second].map((id) => carts[id].lines.length)).toEqual([1, 1]));
    const [ofFirst, ofSecond] = [first, second].map((id) => carts[id].lines.map(({ productId }) => productId));
    expect(ofFirst).not.toEqual(ofSecond);
    await eventually(() => expect(lists.lists[0].lines[0].quantity).toBe(2));

    // The first member is back and about to pay for more products when her login ends.
    await changeMember();
    await link(TR("TR_MIS_COMPRAS_ONLINE")).tap();
    await openMonth();
    await closeDialog(page, TR("TR_FINALIZAR"));
    await openOrderMenu(orders.list[0].id);
    await addProducts(orders.list[0]);
    await choosePayment(TR("TR_TARJETA_BANCARIA"));
    await tapNext("TR_AUTORIZAR_PAGO");
    const bank = page.frameLocator("iframe");
    await bank.getByRole("button", { name: "Pagar" }).waitFor();
    app.backend.failNext("GET /V1.0/user/orders/{id}", { status: 403, errorType: "TOKEN", times: 9 });
    await bank.getByRole("button", { name: /^Cancel/ }).tap();
    await sendLogin(page, { document: NEWCOMER.document, onNewService });
    await seeProfile(page, NEWCOMER.name);
    await openTab("TR_TIENDA");
    await openCart();
    await givePostalCode();
    await openCart();
    await see(TR("TR_TOTAL_A_PAGAR"));
    expect(await button(spoken("MORE_OF_IT")).count()).toBe(1);
    expect(carts[second].lines.map(({ productId }) => productId)).toEqual(ofSecond);
  });

  day("ends with an order although every call fails at its first try", async () => {
    page = await app.open({ onNewService });
    await passFirstStart(page);
    await writeRecord(page, "AppLanguage", { actualLanguage: language });
    readIn(language);
    const failed = new Set<string>();
    await page.context().route(SERVICES, (route) => {
      const request = route.request();
      const call = `${request.method()} ${new URL(request.url()).pathname}`;
      if (request.resourceType() !== "fetch" || failed.has(call)) return route.continue();
      failed.add(call);
      return route.fulfill({ status: 502, headers: { "access-control-allow-origin": "*" } });
    });
    page = await app.open();

    const message = page.getByRole("dialog").getByRole("button", { name: /^(ok|aceptar|acceptar)$/i });
    // Close messages before any other step, as some appear only when the next step has begun.
    await page.addLocatorHandler(message, async () => {
      // Pressed by script, as an invitation that opens above the message would hold up a tap, and is closed only
      // afterwards.
      while (await message.count()) {
        await pressAll(message);
        await message.waitFor({ state: "detached", timeout: 600 }).catch(() => {});
      }
    });
    /** Does what people do: closes the message about a failure and tries again. */
    async function insist(act: () => Promise<void>, result: Locator) {
      for (let isTold = true; isTold; ) {
        await act();
        await eventually(async () => expect(await result.or(message).count()).toBeGreaterThan(0));
        isTold = (await message.count()) > 0;
        await message.waitFor({ state: "detached" });
      }
    }
    const goOn = (text: Text, result: Locator) => insist(() => tapNext(text), result);

    await insist(
      async () => {
        const isOpen = await loginForm(page, onNewService).getByLabel(TR("TR_DNI_O_NO_SOCIO")).count();
        if (!isOpen) await openLogin(page);
        await sendLogin(page, { onNewService });
      },
      tab(TR("TR_PERFIL")),
    );
    await openTab("TR_TIENDA");
    await reloadStore();
    // The product appears at once, and its price when the store has answered.
    const filledCart = button(new RegExp(`^${TR("TR_CARRITO")}, .*[1-9]`));
    await insist(() => button(TR("TR_ANYADIR")).first().tap(), filledCart);
    await insist(openCart, button(TR("TR_VALIDAR_CARRITO")));
    await goOn("TR_VALIDAR_CARRITO", page.getByRole("heading", { name: TR("TR_CUPONES_Y_DESCUENTOS") }));
    await goOn("TR_CONTINUAR_PEDIDO", button(SLOT).last());
    await button(SLOT).last().tap();
    await choosePayment(/4172$/);
    await goOn("TR_AUTORIZAR_PAGO", page.getByText(TR("TR_HEMOS_RECIBIDO_TU_COMPRA_CORRECTAMENTE")));
    const [{ state, purchase }, earlier] = app.backend.world.orders.list;
    expect([state, purchase.lines.length, earlier.purchase.lines.length > 1]).toEqual(["ACCEPTED", 1, true]);
  });
});
