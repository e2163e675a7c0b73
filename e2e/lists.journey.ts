import type { Page } from "playwright-core";
import { eventually } from "./support/eventually";
import { closeDialog, enterAsMember, follow, press } from "./support/member";
import { useApp } from "./support/openApp";
import { pull } from "./support/pull";

const FRUIT = "?link=https://tienda.ruvizi.example/es/c/fruta/1110/";
const LISTS = "/V1.0/shoppinglist";
const LIST = `${LISTS}/{id}`;
const LINE = `${LIST}/products/{id}`;
const QUICK_LIST = "/V1.0/smart/list";
const SEARCH = "GET /V1.0/catalog/searcher/products";
const WORDS = ["leche", "pan", "tomates", "café", "arroz", "huevos", "yogur", "galletas", "aceite", "naranjas"];

const heading = (page: Page, name: string) => page.getByRole("heading", { name, exact: true });
const field = (page: Page) => page.getByRole("textbox").last();

/** Chooses an entry from the last menu on the screen, which belongs to the open list or to the oldest one. */
async function choose(page: Page, entry: string) {
  await page.getByRole("button", { name: "Más opciones" }).last().click();
  await page.getByText(entry, { exact: true }).last().click();
}

describe("a member with shopping lists", () => {
  const app = useApp();
  let page: Page;

  const listOf = (name: string) => app.backend.world.lists.lists.find((list) => list.name === name);
  const cart = () => app.backend.world.carts[app.backend.world.members[0].id].lines;

  beforeEach(async () => {
    page = await app.open();
    await enterAsMember(page, { onNewService: false });
  });

  const openTab = () => page.getByRole("tab", { name: "Mis listas" }).click();

  async function openList(name: string) {
    await openTab();
    await follow(page, name);
    await heading(page, name).waitFor();
    await page.getByRole("checkbox").first().waitFor();
  }

  /** Lets the next call fail, and closes the message about it. */
  async function fail(call: string, act: () => Promise<void>) {
    app.backend.failNext(call, { status: 500 });
    await act();
    await closeDialog(page, "OK");
  }

  it("puts a product on a new list from its card, and that list into the cart", async () => {
    page = await app.open({ query: FRUIT });
    const strawberries = page.getByRole("link", { name: "Fresas" });
    await strawberries.getByRole("button", { name: "Añadir a la lista" }).click();
    await press(page, "Crear nueva lista");
    await field(page).fill("Macedonia");
    await press(page, "Crear lista");
    await page.getByRole("checkbox", { name: "Macedonia", checked: false }).click();
    await press(page, "Aceptar");
    await heading(page, "Fruta").waitFor();
    await eventually(() => expect(listOf("Macedonia")?.lines).toHaveLength(1));
    const [{ productId, quantity }] = listOf("Macedonia")?.lines ?? [];

    page = await app.open();
    await openList("Macedonia");
    await press(page, "Más cantidad");
    await page.getByRole("button", { name: "Añadir", exact: true }).first().click();
    await press(page, "Añadir al carrito");
    await page.getByText("Productos añadidos al carrito").waitFor();
    expect(cart()).toMatchObject([{ productId }]);
    expect(cart()[0].quantity).toBeGreaterThan(quantity);
  });

  it("adds to the cart what is not at home, or only what is ticked", async () => {
    const inCart = () => Object.fromEntries(cart().map(({ productId, quantity }) => [productId, quantity]));
    const add = async () => {
      await page.getByRole("button", { name: "Añadir", exact: true }).first().click();
      await press(page, "Añadir al carrito");
    };
    await openList("Paella del domingo");
    const [rice, ...others] = listOf("Paella del domingo")?.lines ?? [];
    const wanted = Object.fromEntries(others.map(({ productId, quantity }) => [productId, quantity]));
    await page.getByRole("button", { name: /^Ya lo tengo, Arroz/ }).press("Enter");
    await page.getByText("Productos que ya tengo").waitFor();
    await add();
    await eventually(() => expect(inCart()).toEqual(wanted));

    await press(page, "Restaurar");
    await page.getByRole("checkbox", { name: /^Arroz/ }).click();
    await add();
    await eventually(() => expect(inCart()).toEqual({ ...wanted, [rice.productId]: rice.quantity }));
  });

  it("writes a quick list of ten words and gets products for each", async () => {
    await openTab();
    await follow(page, "Lista rápida");
    await choose(page, "Borrar todo");
    await page.getByText("¡Añade artículos a tu lista!").waitFor();
    await fail(`POST ${QUICK_LIST}/{id}/product`, async () => {
      await field(page).fill(WORDS[0]);
      await field(page).press("Enter");
    });
    for (const word of WORDS) {
      if (word !== WORDS[0]) await page.keyboard.type(word);
      else await field(page).focus();
      await page.keyboard.press("Enter");
      await page.getByRole("button", { name: `Eliminar ${word}` }).waitFor();
      // The next word can be typed once the field is empty.
      await eventually(async () => expect(await page.getByLabel("Escribe un producto").inputValue()).toBe(""));
    }

    app.backend.failNext(`${SEARCH}?q=pan`, { status: 500 });
    await press(page, "Convertir en productos");
    await press(page, "Reintentar");
    for (const word of WORDS) await heading(page, word).scrollIntoViewIfNeeded();
    await eventually(() =>
      expect(app.backend.callsTo(SEARCH).map(({ query }) => query.get("q"))).toEqual(expect.arrayContaining(WORDS)),
    );
  });

  it("sends one quantity for quick presses, also when the list is closed right after", async () => {
    await openList("Paella del domingo");
    await page.getByRole("button", { name: "Más cantidad" }).first().dblclick();
    await page.goBack();
    await eventually(() => expect(listOf("Paella del domingo")?.lines[0].quantity).toBe(3));
    expect(app.backend.callsTo(`PUT ${LINE}`)).toHaveLength(1);
  });

  it("deletes a list while it is open", async () => {
    await openList("Cumpleaños de Pau");
    await page.getByRole("button", { name: "Más cantidad" }).first().click();
    const remove = async () => {
      await choose(page, "Eliminar");
      await press(page, "Eliminar");
    };
    await fail(`DELETE ${LIST}`, remove);
    await follow(page, "Cumpleaños de Pau");
    await remove();
    await page.getByRole("link", { name: "Cumpleaños de Pau" }).waitFor({ state: "detached" });
    await heading(page, "Mis listas de la compra").waitFor();
    expect(listOf("Cumpleaños de Pau")).toBeUndefined();
  });

  it("can change the language without loading the lists again", async () => {
    await openTab();
    await page.getByRole("link", { name: "Desayunos" }).waitFor();
    await page.getByRole("tab", { name: "Perfil" }).click();
    await follow(page, "Mis preferencias");
    await page.getByRole("radio", { name: "Valencià" }).click();
    await press(page, "Torna");
    await page.getByRole("tab", { name: /llistes/i }).click();
    await heading(page, "Les meues llistes de la compra").waitFor();
    expect(app.backend.callsTo(`GET ${LISTS}`)).toHaveLength(1);
  });

  it("is told of each call that fails, and keeps what is on the screen", async () => {
    const rice = page.getByRole("checkbox", { name: /^Arroz redondo/ });
    app.backend.failNext(`GET ${LISTS}`, { status: 500 });
    await fail(`GET ${QUICK_LIST}/name/{name}`, openTab);
    await page.getByText("No hemos podido recuperar tus listas").waitFor();
    await pull(page);
    await fail(`GET ${LIST}`, () => follow(page, "Paella del domingo"));
    await pull(page);
    await rice.waitFor();
    await fail(`GET ${LIST}`, () => pull(page));
    await rice.waitFor();

    const quantity = page.getByText("2", { exact: true });
    const quantities = await quantity.count();
    await fail(`PUT ${LINE}`, () => page.getByRole("button", { name: "Más cantidad" }).first().click());
    await eventually(async () => expect(await quantity.count()).toBe(quantities));
    await fail(`DELETE ${LINE}`, () => page.getByRole("button", { name: "Eliminar", exact: true }).first().click());
    await rice.waitFor();
    await page.goBack();

    await press(page, "Crear nueva lista");
    for (const [name, problem] of [
      ["Desayunos", "No puedes guardar dos listas con el mismo nombre"],
      ["Larga ".repeat(10), "El nombre que has elegido es demasiado largo"],
    ]) {
      await field(page).fill(name);
      await press(page, "Crear lista");
      await page.getByText(problem).waitFor();
      await closeDialog(page, "Aceptar");
    }
    await fail(`POST ${LISTS}`, () => press(page, "Crear lista"));
    await field(page).fill("Limpieza");
    await press(page, "Crear lista");
    await heading(page, "Limpieza").waitFor();
    await page.goBack();

    await choose(page, "Renombrar");
    await field(page).fill("Desayunos");
    await press(page, "Editar lista");
    await page.getByText("no podemos editar la lista").waitFor();
    await closeDialog(page, "Aceptar");
    await field(page).fill("Fiesta");
    await press(page, "Editar lista");
    await page.getByRole("link", { name: "Fiesta" }).waitFor();
  });
});
