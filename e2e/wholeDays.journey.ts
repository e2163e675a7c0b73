import type { Locator, Page } from "playwright-core";
import { ownProduct, shopStores } from "../dev-backend/world/shopData";
import { closeDialog, enterAsMember, logOut, loginForm, openLogin, passFirstStart, seeProfile, sendLogin } from "./support/member";
import { useApp } from "./support/openApp";
import { type AppLanguage, readIn, spoken, TR } from "./support/texts";

const NEWCOMER = { document: "34567890V", name: "Lucía Ortega Baños" };
const SLOT = /^\d\d:\d\d - \d\d:\d\d$/;
const COFFEE = ownProduct("Café molido natural");

describe.each<{ language: AppLanguage; onNewService: boolean }>([
  { language: "es", onNewService: false },
  { language: "ca", onNewService: true },
])("a day ($language, new member service: $onNewService)", ({ language, onNewService }) => {
  const app = useApp();
  let page: Page;

  const OFFERS = language === "ca" ? "TR_OFERTAS" : "TR_MIS_OFERTAS";
  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });
  const link = (name: string | RegExp) => page.getByRole("link", { name });
  let shots = 0;
  async function tap(target: Locator) {
    await target.tap();
    if (process.env.SHOTS) {
      await page.waitForTimeout(700);
      await page.screenshot({ path: `${process.env.SHOTS}/${language}-${String(++shots).padStart(2, "0")}.png` });
    }
  }
  const openTab = (name: Parameters<typeof TR>[0]) =>
    tap(page.getByRole("tab", { name: new RegExp(`^${TR(name)}(,|$)`) }));
  const see = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).last().waitFor();

  /** From the profile. The app begins in Spanish. */
  async function chooseLanguage() {
    if (language === "es") return;
    await tap(link(TR("TR_MIS_PREFERENCIAS")));
    await tap(page.getByRole("radio", { name: TR("TR_VALENCIA") }));
    readIn(language);
    await page.getByRole("heading", { name: TR("TR_MIS_PREFERENCIAS") }).waitFor();
    await tap(button(spoken("BACK")));
  }

  /** A member without an address is asked for it before the first product. */
  async function givePostalCode() {
    await page.getByRole("textbox", { name: TR("TR_CODIGO") }).fill("46001");
    await tap(button(TR("TR_ACEPTAR")));
  }

  const inEuros = (amount: number) => `${amount.toFixed(2).replace(".", ",")} €`;

  /** From the cart to the summary, past the discounts; `choose` picks some of them. */
  async function openSummary(choose = async () => {}) {
    await tap(button(TR("TR_VALIDAR_CARRITO")));
    const heading = page.getByRole("heading", { name: TR("TR_CUPONES_Y_DESCUENTOS") });
    const offered = page.getByText(TR("TR_TE_PUEDE_INTERESAR_PUNTOS"));
    await heading.or(offered).waitFor();
    if (await offered.isVisible()) await tap(button(TR("TR_CONTINUAR_PEDIDO")).last());
    await heading.waitFor();
    await choose();
    await tap(button(TR("TR_CONTINUAR_PEDIDO")));
    // What comes on the first day may be on its way already.
    await tap(page.getByRole("radio").nth(1));
    await tap(button(SLOT).first());
  }

  /** From the open menu of a placed order to the summary of what is added. */
  async function addProducts({ startHour, endHour }: { startHour: string; endHour: string }) {
    await tap(button(TR("TR_ANYADIR_PRODUCTOS")));
    await see(`${startHour} - ${endHour}`);
    await tap(button(TR("TR_CONTINUAR")));
    await see(TR("TR_ANYADIR_PRODUCTO_A_PEDIDO"));
    await tap(button(TR("TR_ANYADIR")).first());
    await tap(button(TR("TR_FINALIZAR")));
    await tap(button(TR("TR_ANYADIR_AL_PEDIDO")));
    await tap(button(TR("TR_VALIDAR_CARRITO")));
  }

  async function choosePayment(card: string | RegExp) {
    await tap(page.getByRole("checkbox", { name: TR("TR_HE_LEIDO_Y_ACEPTO_LAS") }));
    await link(TR("TR_METODO_DE_PAGO")).tap({ position: { x: 60, y: 60 } });
    await tap(page.getByRole("radio", { name: card }));
    await closeDialog(page, TR("TR_ACEPTAR"));
    await page.getByRole("heading", { name: TR("TR_RESUMEN") }).waitFor();
  }

  it("takes a newcomer from the first start to the first order and its receipt", async () => {
    page = await app.open({ onNewService });
    await passFirstStart(page);
    await tap(button(TR("TR_ANYADIR")).first());
    await tap(button(TR("TR_INICIAR_SESION")));
    await sendLogin(page, { document: NEWCOMER.document, onNewService });
    await seeProfile(page, NEWCOMER.name);
    await chooseLanguage();

    await openTab("TR_TIENDA");
    await tap(button(TR("TR_BUSCAR_PRODUCTOS")));
    await page.getByRole("textbox", { name: TR("TR_BUSCAR_PRODUCTOS") }).fill(COFFEE[language]);
    const coffee = link(new RegExp(`^Ruvizi, ${COFFEE[language]}, \\w+ 250`));
    const add = coffee.getByRole("button", { name: TR("TR_ANYADIR"), exact: true });
    await tap(add);
    await givePostalCode();
    await tap(add);
    await tap(coffee.getByRole("button", { name: spoken("MORE_OF_IT") }));
    await tap(button(spoken("BACK")));
    await tap(button(`${TR("TR_CARRITO")}, ${inEuros(2 * COFFEE.price)}`));

    await tap(button(TR("TR_VALIDAR_CARRITO")));
    await see(TR("TR_ERROR_NO_HAY_NINGUNA_DIRECCION"));
    await tap(button(TR("TR_ACEPTAR")));
    await tap(button(`${TR("TR_TIPO_DE_VIA")}*`));
    await tap(page.getByText("Avenida", { exact: true }));
    await page.getByLabel(`${TR("TR_DIRECCION")}*`).fill("del Port");
    await page.getByLabel(`${TR("TR_NUMERO")}*`).fill("22");
    await page.getByLabel(`${TR("TR_CODIGO_POSTAL")}*`).fill("46001");
    await tap(button(TR("TR_ANYADIR_NUEVA_DIRECCION")));
    await openSummary();
    await choosePayment(TR("TR_TARJETA_BANCARIA"));
    await tap(button(TR("TR_AUTORIZAR_PAGO")));
    await page.frameLocator("iframe").getByRole("button", { name: "Pagar" }).tap();
    const [order] = app.backend.world.orders.list;
    await see(String(order.id));

    await tap(button(TR("TR_IR_A_MIS_COMPRAS")));
    await tap(button(new RegExp(inEuros(order.purchase.toPay))));
    await closeDialog(page, TR("TR_FINALIZAR"));
    await tap(link(String(order.id)));
    await see("Avenida del Port, 22");
    await tap(button(spoken("BACK")));
    await page.getByRole("heading", { name: TR("TR_MIS_COMPRAS_ONLINE") }).waitFor();
    await tap(button(spoken("BACK")));

    // The products come, and the receipt with them.
    const { id, memberId, purchase } = order;
    app.backend.world.receipts[memberId].push({
      id,
      store: shopStores.find(({ brand }) => brand === "1") ?? shopStores[0],
      soldAt: new Date().toISOString(),
      lines: purchase.lines.map(({ product, quantity, finalPrice }) => ({ product, quantity, price: finalPrice })),
      total: purchase.toPay,
      isPaidByCard: true,
    });
    await openTab("TR_PERFIL");
    await tap(link(TR("TR_MIS_TICKETS")));
    await tap(page.getByRole("button", { name: / 20\d\d$/, disabled: false }));
    await tap(link(inEuros(purchase.toPay)));
    await page.frameLocator("iframe").getByText(COFFEE[language]).waitFor();
  });

  it("lets a member of long standing use what they have, and change their mind", async () => {
    page = await app.open({ onNewService });
    await enterAsMember(page, { onNewService });
    await chooseLanguage();
    const { carts, members, orders, favourites } = app.backend.world;
    const [{ id: memberId }] = members;

    await openTab("TR_MIS_LISTAS");
    await tap(link("Paella del domingo"));
    await tap(button(TR("TR_ANYADIR")).first());
    await tap(button(TR("TR_ANYADIR_AL_CARRITO")));
    await see(TR("TR_PRODUCTOS_ANYADIDOS_AL_CARRITO"));
    await tap(button(spoken("BACK")));
    await openTab(OFFERS);
    await tap(page.getByRole("tab", { name: TR("TR_MIS_CUPONES_AHORRO") }));
    await tap(link(COFFEE[language]).last().getByRole("button", { name: TR("TR_ANYADIR"), exact: true }));

    await openTab("TR_TIENDA");
    await tap(button(new RegExp(`^${TR("TR_CARRITO")}`)));
    await openSummary(() => tap(button(new RegExp(`^${TR("TR_APLICAR")} .* 20\\d\\d$`)).first()));
    await choosePayment(/4172$/);
    await tap(button(TR("TR_AUTORIZAR_PAGO")));
    await see(TR("TR_HEMOS_RECIBIDO_TU_COMPRA_CORRECTAMENTE"));
    const [order] = orders.list;
    expect(order.purchase).toMatchObject({ couponDiscount: 1, vouchers: 18.4 });
    expect([order.purchase.lines.length, carts[memberId].lines]).toEqual([6, []]);

    await tap(button(TR("TR_IR_A_MIS_COMPRAS")));
    await tap(page.getByRole("button", { name: /€$/, expanded: false }).first());
    await closeDialog(page, TR("TR_FINALIZAR"));
    const earlier = order.deliveryAt;
    const openMenu = () => tap(link(String(order.id)).getByRole("button", { name: spoken("MORE_OPTIONS") }));
    await openMenu();
    await tap(button(TR("TR_RETRASAR_ENTREGA")));
    await tap(button(TR("TR_ACEPTAR")));
    await tap(button(SLOT).last());
    await see(TR("TR_FECHA_DE_ENTREGA_MODIFICADA_CON_EXITO"));
    await closeDialog(page, TR("TR_ACEPTAR"));
    expect(order.deliveryAt > earlier).toBe(true);

    await openMenu();
    await addProducts(order);
    await choosePayment(/4172$/);
    await tap(button(TR("TR_AUTORIZAR_PAGO")));
    await see(TR("TR_PSD2_ESTE_PEDIDO_ES_UNA_AMPLIACION_DE").trim());
    expect(orders.list[0]).toMatchObject({ parentId: order.id, state: "ACCEPTED", purchase: { vouchers: 0 } });
    await tap(button(TR("TR_CERRAR")).last());

    await openTab(OFFERS);
    await tap(button(/^(Haz|Fes) /));
    await see("5");
    await tap(button(TR("TR_ANYADIR")).last());
    await tap(button(/^Fru/));
    await tap(button(spoken("CHOOSE_FAVOURITE")).first());
    await tap(page.getByText(TR("TR_NUM_FAVORITOS_PLACEHOLDER", 6)).last());
    await tap(button(TR("TR_CERRAR")));
    expect(favourites[memberId].chosen.size).toBe(6);
    await openTab("TR_INICIO");
    await see(TR("TR_CANJEADO"));
  });

  it("is a good one at the till after a week without connection, and goes on when it returns", async () => {
    page = await app.open({ onNewService });
    await enterAsMember(page, { onNewService });
    await chooseLanguage();
    const { members, vouchers, coupons } = app.backend.world;
    const [{ id: memberId, cardNumber }] = members;
    await openTab(OFFERS);
    await tap(page.getByRole("tab", { name: TR("TR_MIS_CUPONES_AHORRO") }));
    await tap(link(COFFEE[language]).last().getByRole("button", { name: spoken("SAVE_COUPON") }));
    await openTab("TR_INICIO");
    await see("18,40");

    const device = page.context();
    const SERVICES = "http://localhost:8090/**";
    await device.route(SERVICES, (route) => route.abort());
    page = await app.open({ daysLater: 7 });
    await tap(link(TR("TR_TARJETA_SOCIO_CLIENTE")));
    await see(cardNumber);
    await tap(button(TR("TR_CERRAR")));
    await tap(link(new RegExp(`^${TR("TR_MI_CHEQUE")}`)));
    await closeDialog(page, "OK");
    await see(vouchers[memberId].vouchers[0].shortCode);
    await tap(button(spoken("BACK")));
    await openTab(OFFERS);
    await tap(button(new RegExp(`^${TR("TR_DESCUENTOS_GUARDADOS")}`)));
    await see(coupons.of[memberId][0].shortCode);
    await tap(button(TR("TR_CERRAR")));
    await openTab("TR_TIENDA");
    await see(TR("TR_ERROR_AL_CARGAR"));

    await device.unroute(SERVICES);
    await tap(button(TR("TR_REINTENTAR")));
    await tap(button(TR("TR_ANYADIR")).first());
    await page.getByRole("tab", { name: `${TR("TR_TIENDA")}, 1` }).waitFor();
    await openTab("TR_PERFIL");
    await tap(link(TR("TR_MIS_TICKETS")));
    await tap(page.getByRole("button", { name: / 20\d\d$/, disabled: false }).first());
    await page.getByRole("link").getByText(/€$/).first().waitFor();
  });

  it("leaves the second member of a phone nothing of the first, who had everything half done", async () => {
    page = await app.open({ onNewService });
    await enterAsMember(page, { onNewService });
    await chooseLanguage();
    const { carts, members, lists, orders } = app.backend.world;
    const [{ id: first }, , { id: second }] = members;

    await openTab(OFFERS);
    await tap(page.getByRole("tab", { name: TR("TR_MIS_CUPONES_AHORRO") }));
    await tap(link(COFFEE[language]).last().getByRole("button", { name: spoken("SAVE_COUPON") }));
    await openTab("TR_MIS_LISTAS");
    await tap(link("Paella del domingo"));
    app.backend.failNext("PUT /V1.0/shoppinglist/{id}/products/{id}", { delayMs: 6000 });
    await tap(button(spoken("MORE_OF_IT")).first());
    await tap(button(spoken("BACK")));
    await openTab("TR_TIENDA");
    app.backend.failNext("POST /V2.0/shopping/cart/products", { delayMs: 6000 });
    await tap(button(TR("TR_ANYADIR")).first());
    await openTab("TR_PERFIL");
    await logOut(page);

    await openLogin(page);
    await sendLogin(page, { document: NEWCOMER.document, onNewService });
    await seeProfile(page, NEWCOMER.name);
    await openTab("TR_MIS_LISTAS");
    await see(TR("TR_NO_TIENES_NINGUNA_LISTA"));
    await openTab("TR_TIENDA");
    await tap(button(TR("TR_ANYADIR")).nth(1));
    await givePostalCode();
    await tap(button(TR("TR_ANYADIR")).nth(1));
    await page.getByRole("tab", { name: `${TR("TR_TIENDA")}, 1` }).waitFor();
    while (!carts[first].lines.length || !carts[second].lines.length) await page.waitForTimeout(50);
    expect(carts[first].lines).not.toMatchObject(carts[second].lines);

    // Back again, she is about to pay for more products when her login ends.
    await openTab("TR_PERFIL");
    await logOut(page);
    await openLogin(page);
    await sendLogin(page, { onNewService });
    await seeProfile(page);
    await tap(link(TR("TR_MIS_COMPRAS_ONLINE")));
    await tap(page.getByRole("button", { name: /€$/, expanded: false }).first());
    await closeDialog(page, TR("TR_FINALIZAR"));
    await tap(link(String(orders.list[0].id)).getByRole("button", { name: spoken("MORE_OPTIONS") }));
    await addProducts(orders.list[0]);
    await choosePayment(TR("TR_TARJETA_BANCARIA"));
    await tap(button(TR("TR_AUTORIZAR_PAGO")));
    await page.frameLocator("iframe").getByRole("button", { name: "Pagar" }).waitFor();
    app.backend.failNext("GET /V1.0/user/orders/{id}", { status: 403, errorType: "TOKEN", times: 9 });
    await tap(page.frameLocator("iframe").getByRole("button", { name: /^Cancel/ }));
    await sendLogin(page, { document: NEWCOMER.document, onNewService });
    await seeProfile(page, NEWCOMER.name);
    await openTab("TR_TIENDA");
    await tap(button(new RegExp(`^${TR("TR_CARRITO")}`)));
    await givePostalCode();
    await tap(button(new RegExp(`^${TR("TR_CARRITO")}`)));
    await see(TR("TR_TOTAL_A_PAGAR"));
    expect(await page.getByRole("button", { name: spoken("MORE_OF_IT") }).count()).toBe(1);
    expect(carts[second].lines).toHaveLength(1);
    void lists;
  });

  it("leads to an order although every call fails at its first try", async () => {
    page = await app.open({ onNewService });
    await passFirstStart(page);
    const failed = new Set<string>();
    await page.context().route("http://localhost:8090/**", (route) => {
      const request = route.request();
      const call = `${request.method()} ${new URL(request.url()).pathname}`;
      if (request.resourceType() !== "fetch" || failed.has(call)) return route.continue();
      failed.add(call);
      return route.fulfill({ status: 502, headers: { "access-control-allow-origin": "*" } });
    });

    const message = () => page.getByRole("dialog").getByRole("button", { name: /^(OK|Aceptar|Acceptar|Ok)$/ });
    /** As people do: what has failed is closed, and tried again. */
    async function insist(act: () => Promise<unknown>, result: Locator) {
      for (let tries = 1; ; tries++) {
        await act();
        await result.or(message()).first().waitFor();
        await page.waitForTimeout(1000);
        if (!(await message().count())) return console.log(tries);
        await tap(message());
      }
    }
    page = await app.open();
    await insist(async () => {
      if (!(await loginForm(page, onNewService).getByLabel(TR("TR_DNI_O_NO_SOCIO")).count())) await openLogin(page);
      await sendLogin(page, { onNewService });
    }, page.getByRole("tab", { name: TR("TR_PERFIL") }));
    await openTab("TR_TIENDA");
    const add = button(TR("TR_ANYADIR")).first();
    await insist(() => tap(add), page.getByRole("tab", { name: `${TR("TR_TIENDA")}, 1` }));
    const goOn = (name: Parameters<typeof TR>[0], result: Locator) => insist(() => tap(button(TR(name)).last()), result);
    await insist(() => tap(button(new RegExp(`^${TR("TR_CARRITO")}`))), button(TR("TR_VALIDAR_CARRITO")));
    await goOn("TR_VALIDAR_CARRITO", button(TR("TR_CONTINUAR_PEDIDO")));
    while (!(await button(SLOT).count())) await goOn("TR_CONTINUAR_PEDIDO", button(SLOT).or(button(TR("TR_CONTINUAR_PEDIDO"))).first());
    await tap(button(SLOT).last());
    await choosePayment(/4172$/);
    await goOn("TR_AUTORIZAR_PAGO", page.getByText(TR("TR_HEMOS_RECIBIDO_TU_COMPRA_CORRECTAMENTE")));
    await tap(page.locator("body"));
    expect(app.backend.world.orders.list[0].purchase.lines).toHaveLength(1);
    console.log([...failed].slice(-20).join("\n"));
  });
});
