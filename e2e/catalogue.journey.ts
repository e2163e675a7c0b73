import type { Page } from "playwright-core";
import { eventually } from "./support/eventually";
import { closeDialog, enterAsMember, press } from "./support/member";
import { useApp } from "./support/openApp";

const FRUIT = "?link=https://tienda.ruvizi.example/es/c/fruta/1110/";
const PRODUCTS = "GET /V1.0/catalog/product?categories=1110";

const heading = (page: Page, name: string) => page.getByRole("heading", { name }).waitFor();

/** Scrolls the list in front. Its end loads the next page. */
async function scroll(page: Page, distance: number) {
  await page.mouse.move(195, 500);
  await page.mouse.wheel(0, distance);
}

describe("a member in the catalogue", () => {
  const app = useApp();

  /** The offset and the filters of each page of products that was requested. */
  const asked = () =>
    app.backend.callsTo(PRODUCTS).map(({ query }) => `${query.get("offset")} ${query.get("filters") ?? ""}`.trim());

  beforeEach(async () => enterAsMember(await app.open(), { onNewService: false }));

  it("filters a category's products, loads further pages, opens one and adds it to the cart", async () => {
    const page = await app.open({ query: FRUIT });
    await heading(page, "Fruta");

    await press(page, "Filtrar y ordenar");
    await page.getByRole("checkbox", { name: "Nuestras marcas" }).click();
    await press(page, "Buscar marca");
    const search = page.getByRole("textbox", { name: "Buscar marca" });
    await search.fill("eco");
    await page.getByRole("checkbox", { name: "Ruvizi Eco" }).click();
    await search.fill("");
    await page.getByRole("checkbox", { name: "Ruvizi", exact: true }).click();
    // The second press must not fall through to the same button of the filters below.
    await page.getByRole("button", { name: "Aceptar", exact: true }).dblclick();
    await search.waitFor({ state: "detached" });
    await closeDialog(page, "Aceptar");

    await press(page, "Quitar Nuestras marcas");
    await page.getByRole("button", { name: "Quitar Nuestras marcas" }).waitFor({ state: "detached" });
    const nextPage = page.waitForResponse(/offset=20/);
    await page
      .getByRole("link", { name: /^Ruvizi/ })
      .first()
      .waitFor();
    await scroll(page, 50_000);
    await nextPage;
    const brands = "filter.brand:ruvizi-eco,ruvizi";
    expect(asked()).toEqual(["0", `0 filter.ownBrand:true;${brands}`, `0 ${brands}`, `20 ${brands}`]);

    await scroll(page, -50_000);
    // The first product of the list. It is found by name, as its element need not be the first on the page.
    const product = page.getByRole("link", { name: "Ruvizi, Fresas" });
    await product.press("Enter");
    await heading(page, "Detalle de producto");
    await page.goBack();
    await product.and(page.locator(":focus")).waitFor();
    await page.getByRole("button", { name: "Quitar Ruvizi Eco" }).waitFor();

    await product.getByRole("button", { name: "Añadir", exact: true }).click();
    await press(page, "Más cantidad");
    await page.getByText("2", { exact: true }).waitFor();
    const { carts, members } = app.backend.world;
    const line = { quantity: 2, visualizationList: "category_grid_1110", positionList: 0 };
    await eventually(() => expect(carts[members[0].id].lines).toMatchObject([line]));
  });

  it("sees a list that is sorted anew from its first product on", async () => {
    // A banner would move the products to other places of the grid.
    app.backend.failNext("GET /site/api/V1.0/cms/static-content/list/ProductSubstitutionAppGrid", { status: 500 });
    const page = await app.open({ query: FRUIT });
    const strawberries = page.getByRole("link", { name: "Ruvizi, Fresas" });
    await strawberries.waitFor();
    for (const order of ["Precio más bajo", "Más comprados"]) {
      await press(page, "Filtrar y ordenar");
      await page.getByRole("button", { name: /^Ordenar por/ }).click();
      await page.getByRole("button", { name: order, exact: true }).last().click();
      await press(page, "Aceptar");
      await strawberries.waitFor({ state: order === "Más comprados" ? "visible" : "detached" });
    }
  });

  it("is told when a page does not load, and gets it at the next try", async () => {
    app.backend.failNext(PRODUCTS, { status: 500 });
    const page = await app.open({ query: FRUIT });
    await page.getByText("Hubo un problema al cargar").waitFor();
    expect(await page.getByText("No hay resultados").count()).toBe(0);
    await press(page, "Reintentar");
    await heading(page, "Fruta");

    app.backend.failNext(`${PRODUCTS}&offset=20`, { status: 500 });
    await scroll(page, 50_000);
    await closeDialog(page, "OK");
    const nextPage = page.waitForResponse((answer) => answer.url().includes("offset=20") && answer.ok());
    // The browser counts a movement as a new scroll only after a pause.
    await page.waitForTimeout(500);
    await scroll(page, -500);
    await nextPage;
    const pageAfter = page.waitForResponse(/offset=40/);
    await scroll(page, 50_000);
    await pageAfter;
  });
});
