import type { Page } from "playwright-core";
import { ownProduct } from "../dev-backend/world/shopData";
import { eventually } from "./support/eventually";
import { closeDialog, enterAsMember, follow, press } from "./support/member";
import { useApp } from "./support/openApp";
import { openCart } from "./support/store";

const PORK = "?link=https://tienda.ruvizi.example/es/c/cerdo/4060/";
const CHANGE = "PUT /V2.0/shopping/cart/products/{id}";

async function chooseInMenu(page: Page, text: string) {
  await press(page, "Más opciones");
  await page.getByText(text, { exact: true }).click();
}

describe("the cart", () => {
  const app = useApp();
  const member = () => app.backend.world.members[0].id;
  const cart = () => app.backend.world.carts[member()];

  beforeEach(async () => enterAsMember(await app.open(), { onNewService: false }));

  it("keeps the keyboard's focus on a product that is added and removed", async () => {
    const page = await app.open({ query: "?link=https://tienda.ruvizi.example/es/c/bebidas/1600/" });
    const water = page.getByRole("link", { name: "Agua con gas" });
    await water.getByRole("button", { name: "Añadir", exact: true }).focus();
    for (const [key, name] of [
      ["Enter", "Más cantidad"],
      ["Enter", "Más cantidad"],
      ["Shift+Tab", "Menos cantidad"],
      ["Enter", "Eliminar"],
      ["Enter", "Añadir"],
    ]) {
      await page.keyboard.press(key);
      await page.locator(`[aria-label='${name}']:focus`).waitFor();
    }
  });

  it("stays in step with the store through quick taps, a lost connection and a restart", async () => {
    let page = await app.open({ query: PORK });
    const ribs = page.getByRole("link", { name: "Costillas de cerdo" });
    await ribs.getByRole("button", { name: "Añadir", exact: true }).click();
    await page.getByRole("textbox").fill("En tiras finas");
    await press(page, "Aceptar");
    await ribs.getByRole("button", { name: "Más cantidad" }).waitFor();
    await eventually(() => expect(cart().lines).toMatchObject([{ remarks: "En tiras finas" }]));

    page = await app.open();
    await openCart(page);
    await page.getByText("En tiras finas").waitFor();
    const more = page.getByRole("button", { name: "Más cantidad" });
    const earlier = app.backend.callsTo(CHANGE).length;
    const total = await page
      .getByText(/^\d+,\d\d\s€$/)
      .last()
      .textContent();
    await more.click({ clickCount: 3 });
    // The store's answer changes the total.
    await page.getByText(total ?? "", { exact: true }).waitFor({ state: "detached" });
    expect(cart().lines[0].quantity).toBe(0.4);
    expect(app.backend.callsTo(CHANGE)).toHaveLength(earlier + 1);

    await page.context().setOffline(true);
    await more.click();
    await page.getByText("0,5", { exact: true }).waitFor();
    await page.getByText(/problema al intentar actualizar el producto/).waitFor();
    await closeDialog(page, "Aceptar");
    await page.getByText("0,4", { exact: true }).waitFor();
    await page.context().setOffline(false);

    page = await app.open();
    await openCart(page);
    await page.getByText("0,4", { exact: true }).waitFor();
  });

  it("offers alternatives to sold-out products, can be saved as a list, emptied, and filled with the last purchase", async () => {
    const coffee = ownProduct("Café molido natural");
    const gone = ownProduct("Jamón cocido extra en lonchas");
    cart().lines.push({ productId: coffee.id, quantity: 2, remarks: "" });
    cart().gone.push(gone.id);
    let page = await app.open();
    await openCart(page);
    await press(page, "Ver");
    await press(page, "Ver alternativas");
    await page.getByRole("button", { name: "Añadir", exact: true }).first().click();
    await press(page, "Continuar comprando");
    await press(page, new RegExp(`^Eliminar ${gone.es}`));
    await page.getByRole("heading", { name: "Productos no disponibles" }).waitFor({ state: "detached" });
    await eventually(() =>
      expect(cart()).toMatchObject({
        lines: [{ productId: coffee.id }, { visualizationList: "product_alternatives_list", positionList: 0 }],
        gone: [],
      }),
    );

    await chooseInMenu(page, "Crear lista");
    await page.getByLabel(/^Título/).fill("Desayunos");
    await press(page, "Crear lista");
    await page.getByRole("textbox", { name: /^Título/ }).waitFor({ state: "detached" });

    page = await app.open();
    await page.getByRole("tab", { name: "Mis listas" }).click();
    await page.getByText("Desayunos").waitFor();
    await openCart(page);
    await chooseInMenu(page, "Vaciar carro");
    await press(page, "Aceptar");
    await page.getByText("Carrito vacío, puedes").waitFor();
    expect(cart().lines).toEqual([]);
    await closeDialog(page, "Cerrar");
    await press(page, "Mi última compra");
    await press(page, "Añadir al carrito");
    const { purchase, remarks } = app.backend.world.orders.list[0];
    const bought = purchase.lines.map(({ product: { id }, quantity }) =>
      expect.objectContaining({ productId: id, quantity, remarks: remarks[id] ?? "" }),
    );
    await eventually(() => expect(cart().lines).toEqual(expect.arrayContaining(bought)));
  });

  it("speaks the member's language", async () => {
    cart().lines.push({ productId: ownProduct("Café molido natural").id, quantity: 2, remarks: "" });
    const page = await app.open();
    await openCart(page);
    await page.getByRole("link", { name: /^Café molido natural, paquete/ }).waitFor();
    await page.getByRole("tab", { name: "Perfil" }).click();
    await follow(page, "Mis preferencias");
    await page.getByRole("radio", { name: "Valencià" }).click();
    await page.getByRole("heading", { name: "Les meues preferències" }).waitFor();
    await press(page, "Torna");
    // The cart is still open in the store's tab.
    await page.getByRole("tab", { name: /^Tenda/ }).click();
    await page.getByRole("link", { name: /^Café mòlt natural, paquet/ }).waitFor();
  });
});
