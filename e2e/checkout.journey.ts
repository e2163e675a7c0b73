import type { Page } from "playwright-core";
import { eventually } from "./support/eventually";
import { closeDialog, enterAsMember, press } from "./support/member";
import { useApp } from "./support/openApp";
import { openCart, SLOT } from "./support/store";

const CHECKOUT = "POST /V1.0/order/process/checkout";
const COFFEE = 70745;

const pay = (page: Page) => press(page, "Autorizar pago");

async function closeMessage(page: Page, text: string | RegExp) {
  const message = page.getByRole("dialog").filter({ hasText: text });
  await message.waitFor();
  await closeDialog(message, "Aceptar");
}

/** Opens the cart and goes on to the discounts, past the suggested products. */
async function openDiscounts(page: Page) {
  await openCart(page);
  await press(page, "Validar carrito");
  await page.getByText("Te puede interesar").waitFor();
  await press(page, "Continuar pedido");
  await page.getByRole("heading", { name: "Cupones y descuentos" }).waitFor();
}

async function openSummary(page: Page) {
  await press(page, "Continuar pedido");
  await page.getByRole("button", { name: SLOT }).first().click();
  await page.getByRole("checkbox", { name: /^He leído/ }).click();
}

async function choosePayment(page: Page, card: string | RegExp, { isKept = false } = {}) {
  // Not in the middle, where the information about bank authorisations may be.
  await page.getByRole("link", { name: "Método de pago" }).click({ position: { x: 60, y: 60 } });
  await page.getByRole("radio", { name: card }).click();
  if (card === "Tarjeta de pago Ruvizi") {
    await page.getByRole("radio", { name: /^Próximo mes/ }).click();
    await closeDialog(page, "Aceptar");
  }
  if (isKept)
    await page
      .getByRole("checkbox", { name: /^Añadir a Mis tarjetas/ })
      .first()
      .click();
  await closeDialog(page, "Aceptar");
  await page.getByRole("heading", { name: "Resumen" }).waitFor();
}

describe("an order", () => {
  const app = useApp();
  const cart = () => app.backend.world.carts[app.backend.world.members[0].id];
  let before = 0;
  const accepted = () => {
    const { list } = app.backend.world.orders;
    return list.slice(0, list.length - before).filter(({ state }) => state === "ACCEPTED");
  };

  /** Waits until the one order is confirmed by its number, its products gone from the cart. */
  async function seeConfirmation(page: Page) {
    await page.getByText("Hemos recibido tu compra correctamente").waitFor();
    const [order, ...others] = accepted();
    await page.getByText(String(order.id), { exact: true }).waitFor();
    await eventually(() => expect([others, cart().lines]).toEqual([[], []]));
    return order;
  }

  async function enterWithCoffee(quantity = 4) {
    await enterAsMember(await app.open(), { onNewService: false });
    cart().lines.push({ productId: COFFEE, quantity, remarks: "" });
    before = app.backend.world.orders.list.length;
    return app.open();
  }

  it("with a voucher, an offer and a code costs what the summary says, and stores its new card", async () => {
    const page = await enterWithCoffee(30);
    await openDiscounts(page);
    for (const discount of [/^Aplicar Diciembre|^Aplicar .* de 20/, /^Aplicar 6 €/]) {
      await page.getByRole("button", { name: discount }).first().click();
    }
    // A discount that was taken off can be applied again.
    await press(page, /^Quitar 6 €/);
    await press(page, /^Aplicar 6 €/);
    await page.getByPlaceholder("Introduce el código").fill("HORTA5");
    await press(page, "Aplicar");
    await press(page, "Eliminar 5 % en toda la compra");
    // Once the code is gone, the app empties the field.
    await page.getByText("5 % en toda la compra", { exact: true }).waitFor({ state: "detached" });
    await page.getByPlaceholder("Introduce el código").fill("HORTA5");
    await press(page, "Aplicar");
    await page.getByRole("button", { name: "Eliminar 5 % en toda la compra" }).waitFor();
    await openSummary(page);
    await choosePayment(page, "Tarjeta bancaria", { isKept: true });
    const total = await page
      .getByText(/^\d+,\d\d\s€$/)
      .last()
      .textContent();
    await pay(page);
    await page.frameLocator("iframe").getByRole("button", { name: "Pagar" }).click();

    const { purchase } = await seeConfirmation(page);
    expect(purchase.chosen).toHaveLength(3);
    expect(total).toBe(`${purchase.toPay.toFixed(2).replace(".", ",")}\u00a0€`);
    expect(cart().cards).toHaveLength(3);
  });

  it("that the bank refuses is placed by the next try, with the chain's own card", async () => {
    const page = await enterWithCoffee();
    await openDiscounts(page);
    // The cart is too small for this discount.
    await press(page, /^Aplicar 6 €/);
    await page.getByText(/^Añade productos al carrito hasta completar el requisito/).waitFor();
    await page.keyboard.press("Escape");
    await openSummary(page);
    await choosePayment(page, "Tarjeta bancaria");
    await pay(page);
    await page.frameLocator("iframe").getByRole("button", { name: "Cancelar" }).click();
    await closeMessage(page, "Tu banco no ha autorizado el pago.");

    // Another slot leaves the other choices as they are.
    await page.getByRole("link", { name: "Entrega" }).click({ position: { x: 60, y: 60 } });
    await page.getByRole("button", { name: SLOT }).last().click();
    await page.getByText("Tarjeta bancaria").waitFor();
    await choosePayment(page, "Tarjeta de pago Ruvizi");
    await pay(page);
    await seeConfirmation(page);
  });

  it("is placed once by two taps, also when the summary closes and opens again meanwhile", async () => {
    const page = await enterWithCoffee();
    await openDiscounts(page);
    await openSummary(page);
    await choosePayment(page, /4172$/);
    const { letGo } = app.backend.holdNext(CHECKOUT);
    await page.getByRole("button", { name: "Autorizar pago" }).dblclick();
    await closeDialog(page, "Cerrar");
    await page.getByRole("button", { name: SLOT }).last().click();
    await page.getByRole("button", { name: "Autorizar pago", disabled: true }).waitFor();
    letGo();
    const { startHour } = await seeConfirmation(page);
    await page.getByText(startHour, { exact: true }).waitFor();
    expect(app.backend.callsTo(CHECKOUT)).toHaveLength(1);
  });

  it("is placed even if answers get lost, and is called cancelled only if it was not placed", async () => {
    const page = await enterWithCoffee();
    await openDiscounts(page);
    await openSummary(page);
    await choosePayment(page, /4172$/);
    for (const [call, failure] of [
      ["GET /V2.0/shopping/cart", { status: 500 }],
      ["GET /V2.0/shopping/cart", { status: 200, body: { message: "Too many requests" } }],
      [CHECKOUT, { status: 500 }],
    ] as const) {
      app.backend.failNext(call, failure);
      await pay(page);
      await closeMessage(page, /el pago se ha cancelado/);
      expect(accepted()).toEqual([]);
    }
    // When a connection that has served before breaks, browsers send the call again by themselves.
    app.backend.failNext(CHECKOUT, { status: 0, isWorkDone: true });
    app.backend.failNext("DELETE /V2.0/shopping/cart", { status: 500 });
    await pay(page);
    await page.getByText("Hemos recibido tu compra correctamente").waitFor();
    await page.getByRole("button", { name: "Cerrar" }).last().click();
    await openCart(page);
    await page.getByText(/^Carrito vacío/).waitFor();
    expect([accepted().length, cart().lines]).toEqual([1, []]);
  });

  it("that was paid just before the app closed is confirmed when the cart opens next", async () => {
    const page = await enterWithCoffee();
    await openDiscounts(page);
    await openSummary(page);
    await choosePayment(page, "Tarjeta bancaria");
    await page.route(/payment\/ok/, (route) => route.abort());
    await pay(page);
    const paid = page.waitForRequest(/payment\/ok/);
    await page.frameLocator("iframe").getByRole("button", { name: "Pagar" }).click();
    await paid;
    await page.close();
    const next = await app.open();
    await openCart(next);
    await seeConfirmation(next);
  });
});
