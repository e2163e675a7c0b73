import type { Page } from "playwright-core";
import { productByCode, shopPromotions } from "../dev-backend/world/shopData";
import type { TolProduct } from "../src/features/catalogue/model/TolProduct";
import { eventually } from "./support/eventually";
import { enterAsMember, press } from "./support/member";
import { useApp } from "./support/openApp";

const DRINKS = "?link=https://tienda.ruvizi.example/es/c/bebidas/1600/";
const LIST = "GET /V1.0/catalog/product?categories=1600";

const nameOf = ({ productData: { format, name } }: TolProduct) => (format ? `${format} - ${name}` : name);

/** Waits until a product is in view. Its neighbours are hidden from screen readers. */
const see = (page: Page, product: TolProduct) =>
  page
    .getByRole("heading")
    .nth(1)
    .filter({ hasText: nameOf(product) })
    .waitFor();

/** Also waits for the scrolling to end, as the browser may ignore a wheel that turns earlier. */
async function swipe(page: Page) {
  const rest = await page.evaluateHandle(() => ({
    end: new Promise((end) => document.addEventListener("scrollend", end, { capture: true, once: true })),
  }));
  // Swipe on the name, as the pictures and the related products take swipes themselves.
  await page.mouse.move(195, 265);
  await page.mouse.wheel(390, 0);
  await rest.evaluate(({ end }) => end.then(() => {}));
}

async function leafTo(page: Page, product: TolProduct) {
  await swipe(page);
  await see(page, product);
}

describe("the detail of a product", () => {
  const app = useApp();

  /** Opens the first product of a long list. Returns the products in the order of the list. */
  async function openDrinks() {
    await enterAsMember(await app.open(), { onNewService: false });
    const page = await app.open({ query: DRINKS });
    await page.getByRole("heading", { name: "Bebidas" }).waitFor();
    await eventually(() => expect(app.backend.callsTo(LIST)).not.toEqual([]));
    const [{ query }] = app.backend.callsTo(LIST);
    const all = new URLSearchParams({ ...Object.fromEntries(query), limit: "60" });
    const answer = await app.backend.fetch(`http://localhost:8090/store/api/rest/V1.0/catalog/product?${all}`);
    const { products }: { products: TolProduct[] } = await answer.json();
    await page.getByRole("link", { name: products[0].productData.description }).first().click();
    await see(page, products[0]);
    return { page, products };
  }

  it("can be read, shared, swiped on through fifty products, and adds its product to the cart", async () => {
    const { page, products } = await openDrinks();
    await page.getByRole("heading", { name: "También te puede interesar" }).waitFor();

    await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
    await press(page, "Compartir");
    await page.getByText("Copiado").waitFor();
    await eventually(async () => {
      const shared = await page.evaluate(() => navigator.clipboard.readText());
      expect(shared).toContain(`https://tienda.ruvizi.example/es/p/${products[0].code}`);
    });

    await page.getByRole("button", { name: "Añadir", exact: true }).last().focus();
    // The browser's own key, for going forward.
    await page.keyboard.press("Alt+ArrowRight");
    for (const product of products.slice(1, 4)) {
      await page.keyboard.press("ArrowRight");
      await see(page, product);
    }
    for (const product of products.slice(4, 51)) {
      await leafTo(page, product);
    }
    const sent = page.waitForRequest((call) => call.method() === "POST" && /shopping\/cart\/products/.test(call.url()));
    await page.getByRole("button", { name: "Añadir", exact: true }).last().click();
    expect((await sent).postDataJSON()).toEqual([
      expect.objectContaining({ id: products[50].id, visualizationList: "category_grid_1600", positionList: 50 }),
    ]);
  });

  it("goes back to the last product when the next ones do not load, and tries again", async () => {
    const { page, products } = await openDrinks();
    app.backend.failNext(`${LIST}&offset=20`, { status: 500 });
    for (const product of products.slice(1, 20)) {
      await leafTo(page, product);
    }
    const refused = page.waitForResponse(/offset=20/);
    await swipe(page);
    await refused;
    await see(page, products[19]);
    await swipe(page);
    await see(page, products[20]);
  });

  it("leads to its savings bundle, which counts once all of it is in the cart", async () => {
    await enterAsMember(await app.open(), { onNewService: false });
    const [code, ...others] = shopPromotions.find(({ way }) => way === "bundle")?.products ?? [];
    const { carts, members } = app.backend.world;
    for (const other of others) {
      carts[members[0].id].lines.push({ productId: productByCode(other)?.id ?? 0, quantity: 1, remarks: "" });
    }
    const page = await app.open({ query: `?link=https://tienda.ruvizi.example/es/p/arroz/${code}/` });
    await press(page, "Ver lote");
    await page.getByText(`${others.length + 1} productos`, { exact: true }).waitFor();
    await page.getByRole("button", { name: "Añadir", exact: true }).last().click();
    await page.getByText("Ya lo tienes aplicado en tu carrito").last().waitFor();
  });
});
