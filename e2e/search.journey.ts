import type { Page } from "playwright-core";
import { eventually } from "./support/eventually";
import { closeDialog, passFirstStart, press } from "./support/member";
import { useApp } from "./support/openApp";

const FOUND = "GET /V1.0/catalog/searcher/products";

const field = (page: Page) => page.getByRole("textbox", { name: "Buscar productos" });
const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });
const products = (page: Page, name: RegExp) => page.getByRole("link", { name }).first();

describe("the search for products", () => {
  const app = useApp();

  /** Opens the search from the store's first page, as a visitor. */
  async function openSearch(by = "Buscar productos") {
    const page = await app.open();
    await passFirstStart(page);
    await page.getByRole("tab", { name: "Tienda" }).click();
    await press(page, by);
    return page;
  }

  it("suggests searches, finds products while somebody types, and leads to all the results", async () => {
    const page = await openSearch();
    await press(page, "yogur griego");
    await products(page, /yogur griego/i).waitFor();

    await field(page).fill("");
    // All letters at once, as a busy machine would pause between two of them.
    await field(page).evaluate(() => {
      for (const letter of "lech") document.execCommand("insertText", false, letter);
    });
    await press(page, "leche entera");
    await eventually(async () => expect(await field(page).inputValue()).toBe("leche entera"));
    await products(page, /leche entera/i).waitFor();

    const found = page.waitForResponse(/searcher\/products\?.*q=leche&/);
    await field(page).fill("leche");
    await found;
    await products(page, /leche/i).waitFor();
    // Nothing was searched for between two letters.
    expect(app.backend.callsTo(FOUND).map(({ query }) => query.get("q"))).not.toContain("lec");
    await page.mouse.move(195, 500);
    await page.mouse.wheel(0, 50_000);
    await press(page, "Ver todos");
    await heading(page, "leche").waitFor();
  });

  it("leads through the categories, the cheaper products and the groups", async () => {
    const page = await openSearch("Categorías");
    await press(page, "Lácteos y huevos");
    await press(page, "Huevos");
    await heading(page, "Huevos").waitFor();
    await page.goBack();

    await press(page, "Yogures y postres");
    await page.getByRole("button", { name: "Multibúsqueda" }).waitFor();
    await press(page, "Ver todos");
    await heading(page, "Yogures y postres").waitFor();
    await page.goBack();
    await page.getByRole("button", { name: "Postres lácteos" }).waitFor();
    await page.goBack();

    await press(page, "Para cada momento");
    await press(page, "Día a día");
    await press(page, "Merienda del cole");
    await heading(page, "Merienda del cole").waitFor();
    await page.goBack();
    await press(page, "Mis más comprados");
    await page.getByText("Registro necesario").waitFor();
  });

  it("finds everything on a typed list", async () => {
    const page = await openSearch("Categorías");
    await press(page, "Multibúsqueda");
    const list = page.getByRole("textbox", { name: /^Escribe aquí tu lista/ });
    await list.fill("leche enteramolde,\n\nleche entera,nada de nada");
    await list.evaluate((area: HTMLTextAreaElement) => area.setSelectionRange(12, 12));
    await list.pressSequentially(", pan de ");
    await press(page, "Buscar");
    await products(page, /leche entera/i).waitFor();
    expect(await page.getByRole("tab", { name: /leche|pan|nada/ }).allTextContents()).toEqual([
      "leche entera",
      "pan de molde",
      "nada de nada",
    ]);
    await page.getByRole("tab", { name: "nada de nada" }).click();
    await page.getByText("No hay resultados para esta búsqueda").waitFor();
    await page.getByRole("tab", { name: "leche entera" }).click();
    await products(page, /leche entera/i).waitFor();
    // The products found for one name are kept while the others are shown.
    expect(app.backend.callsTo(FOUND)).toHaveLength(3);

    await press(page, "Editar");
    await page.waitForFunction(() => document.querySelector("textarea")?.value.startsWith("leche entera\n"));
    await press(page, "Borrar el texto");
    await eventually(async () => expect(await list.inputValue()).toBe(""));
  });

  it("says what went wrong, and can go on", async () => {
    app.backend.failNext("GET /V1.0/shopping/category/menu", { status: 500 });
    app.backend.failNext("GET /V1.0/searcher/attributes", { status: 500, times: 2 });
    const page = await openSearch("Categorías");
    await closeDialog(page, "OK");
    await page.getByRole("button", { name: "Multibúsqueda" }).waitFor({ state: "detached" });
    await press(page, "Categorías");
    await press(page, "Despensa");

    app.backend.failNext("GET /V1.0/catalog/product/tag", { status: 500 });
    app.backend.failNext(FOUND, { status: 500 });
    await field(page).fill("arroz");
    await closeDialog(page, "OK");
    expect(await page.getByText("no hemos encontrado ningún resultado").count()).toBe(0);
    await press(page, "Reintentar");
    await products(page, /arroz/i).waitFor();

    await field(page).fill("");
    await press(page, "Buscar por voz");
    await page.getByText("Hubo un error al intentar acceder al micrófono").waitFor();
  });
});
