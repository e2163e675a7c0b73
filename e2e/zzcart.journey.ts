import type { Page } from "playwright-core";
import { ownProduct } from "../dev-backend/world/shopData";
import { closeDialog, enterAsMember, follow, press } from "./support/member";
import { useApp } from "./support/openApp";

const PORK = "?link=https://tienda.ruvizi.example/es/c/cerdo/4060/";
const CHANGE = "PUT /V2.0/shopping/cart/products/{id}";

async function openCart(page: Page) {
  await page.getByRole("tab", { name: /^Tienda/ }).click();
  await press(page, /^Carrito/);
}

/** The app sends what was tapped a moment later. */
async function until(isDone: () => boolean) {
  while (!isDone()) await new Promise((resolve) => setTimeout(resolve, 50));
}

async function chooseInMenu(page: Page, text: string) {
  await press(page, "Más opciones");
  await page.getByText(text, { exact: true }).click();
}

describe("the cart", () => {
  const app = useApp();
  const member = () => app.backend.world.members[0].id;
  const cart = () => app.backend.world.carts[member()];

  beforeEach(async () => enterAsMember(await app.open(), { onNewService: false }));

  it.each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12])("keeps %s", async (n) => {
    let page = await app.open({ query: PORK });
    try {
    const ribs = page.getByRole("link", { name: "Costillas de cerdo" });
    await ribs.getByRole("button", { name: "Añadir", exact: true }).click();
    await page.getByRole("textbox").fill("En tiras finas");
    await press(page, "Aceptar");
    await ribs.getByRole("button", { name: "Más cantidad" }).waitFor();
    await until(() => cart().lines[0]?.remarks === "En tiras finas");

    page = await app.open();
    await openCart(page);
    await page.getByText("En tiras finas").waitFor();
    const more = page.getByRole("button", { name: "Más cantidad" });
    const earlier = app.backend.callsTo(CHANGE).length;
    for (let tap = 0; tap < 3; tap++) await more.click();
    await until(() => cart().lines[0].quantity === 0.4);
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
    } catch (error) {
      await page.screenshot({ path: `/work/scratch/cartcheck/zz-${n}.png` });
      console.log(app.backend.calls.slice(-12).map((c) => `${c.method} ${c.path} ${c.status}`).join("\n"));
      throw error;
    }
  });

});
