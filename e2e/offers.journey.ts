import type { Page } from "playwright-core";
import type { Failure } from "../dev-backend/calls";
import { ownProduct, shopProducts } from "../dev-backend/world/shopData";
import { eventually } from "./support/eventually";
import { cameraArguments, holdBeforeCamera } from "./support/fakeCamera";
import { closeDialog, enterAsMember, press } from "./support/member";
import { useApp } from "./support/openApp";
import { pull } from "./support/pull";

const FAVOURITES = "Zod Azudezeru";
const COUPONS = "Mis Cupones Ahorro";
const PURCHASE_COUPON = "6 € en tu compra";
const FAILED = "¡Ups! Algo no fue como esperábamos.";

const SERVICES = [
  {
    service: "old",
    onNewService: false,
    coupons: "GET /V1_Ofertas/ofertastipo?tipo=OO",
    favourites: "GET /V1_Ofertas/ofertastipo?tipo=CCNEW",
    selectable: "GET /app/product/index",
    families: "GET /app/category/index",
    choice: "PUT /app/product/{id}/addToFavourites",
    capture: "GET /V1_Ofertas/put_capturaQr",
    // This service explains only in words that a coupon is already known, so the dialog offers another try.
    known: "Reintentar",
  },
  {
    service: "new",
    onNewService: true,
    coupons: "GET /rest/app/cupones-ahorro",
    favourites: "GET /rest/app/mis-favoritos",
    selectable: "GET /rest/app/seleccion-favoritos-productos",
    families: "GET /rest/app/familias",
    choice: "PUT /rest/app/seleccion-favoritos-productos",
    capture: "GET /rest/app/captura-qr",
    known: "Ver descuento",
  },
];

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });
/** The last one found, as the home tab shows the first offers too and comes first on the page. */
const offer = (page: Page, name: string) => page.getByRole("link", { name }).last();
const actionOf = (page: Page, name: string, action: string) =>
  offer(page, name).getByRole("button", { name: action, exact: true });

async function openOffers(page: Page, tab: string) {
  await page.getByRole("tab", { name: "Mis ofertas" }).click();
  await page.getByRole("tab", { name: tab }).click();
}

/** Opens the cart and returns its total. Waits for the expected one, if given. */
async function readTotal(page: Page, expected?: number) {
  await page.getByRole("tab", { name: /^Tienda/ }).click();
  await press(page, /^Carrito/);
  const panel = page.getByText("Total a pagar").locator("..");
  let total = 0;
  await eventually(async () => {
    const [, euros = ""] = /([\d,]+)\s€/.exec((await panel.textContent()) ?? "") ?? [];
    total = Number(euros.replace(",", "."));
    expect(total).toBeCloseTo(expected ?? total);
  });
  await press(page, "Cerrar");
  return total;
}

describe.each(SERVICES)("offers at the $service member service", ({ onNewService, known, ...calls }) => {
  const app = useApp(undefined, cameraArguments);
  const member = () => app.backend.world.members[0].id;

  async function enter() {
    const page = await app.open({ onNewService });
    await enterAsMember(page, { onNewService });
    return page;
  }

  it("make the cart cheaper, and show their codes where there is no connection", async () => {
    await enter();
    const [oil, coffee] = ["Aceite de oliva virgen extra", "Café molido natural"].map((name) => ownProduct(name).id);
    app.backend.world.carts[member()].lines.push(
      { productId: oil, quantity: 20, remarks: "" },
      { productId: coffee, quantity: 12, remarks: "" },
    );
    let page = await app.open();
    const total = await readTotal(page);
    await openOffers(page, COUPONS);
    for (const [coupon, product] of [
      ["Lote merienda", "Galletas María"],
      ["15 % en quesos", "Queso azul"],
    ]) {
      await actionOf(page, coupon, "Ver").click();
      await offer(page, product).waitFor();
      await closeDialog(page, "Cerrar");
    }
    // A quantity has room between its buttons on small phones, too.
    const quantity = offer(page, "Café molido natural").getByText("12", { exact: true });
    for (const width of [320, 360]) {
      await page.setViewportSize({ width, height: 844 });
      expect(await quantity.evaluate((text) => text.clientWidth >= text.scrollWidth)).toBe(true);
    }
    await actionOf(page, PURCHASE_COUPON, "Añadir").click();
    await actionOf(page, PURCHASE_COUPON, "Añadido").waitFor();
    await readTotal(page, total - 6);
    await openOffers(page, COUPONS);
    await actionOf(page, PURCHASE_COUPON, "Añadido").click();
    await actionOf(page, PURCHASE_COUPON, "Añadir").waitFor();

    await actionOf(page, "Café molido natural", "Guardar el cupón para la tienda").click();
    for (const call of [calls.coupons, "GET /V2.0/user/coupons"]) app.backend.failNext(call, { status: 0, times: 99 });
    page = await app.open();
    await openOffers(page, COUPONS);
    await press(page, "Descuentos guardados, 1");
    await page.getByText(app.backend.world.coupons.of[member()][0].shortCode).waitFor();
    await press(page, "Quitar el cupón guardado");
    await page.getByText("no tienes ningún cupón guardado").waitFor();
  });

  it("are chosen for a coming month, up to the limit", async () => {
    const page = await enter();
    await page.getByRole("tab", { name: "Mis ofertas" }).click();
    await press(page, /^Haz tu selección/);
    await page.getByText("Tienes 5 favoritos seleccionados de 9").waitFor();
    await button(page, "Añadir").last().click();
    await press(page, "Frutas y verduras");
    const next = button(page, "Elegir como favorito").first();
    for (const count of [6, 7, 8, 9]) {
      await next.click();
      await page.getByText(`Tienes ${count} favoritos`).last().waitFor();
    }
    await next.click();
    await page.getByText("Has alcanzado el límite de productos").waitFor();
    await page.getByText("Tienes 9 favoritos").last().click();
    await button(page, "Quitar de los favoritos").first().click();
    await page.getByText("Tienes 8 favoritos").waitFor();
    await eventually(() => expect(app.backend.world.favourites[member()].chosen.size).toBe(8));
  });

  it("come from codes in front of the camera, and so do products", async () => {
    const { ean = "", es } = shopProducts.find((product) => product.ean) ?? ownProduct("");
    const scan = async (page: Page, code: string) => {
      await holdBeforeCamera(code);
      await page.getByRole("tab", { name: "Inicio" }).click();
      await press(page, "Escanea código de barras");
    };
    const page = await enter();
    app.backend.failNext(calls.capture, { status: 500 });
    await scan(page, "https://ruvizi.example/qr/?code=DESAYUNO");
    await press(page, "Reintentar");
    await press(page, "Ver descuento");
    await offer(page, "Muesli con frutas").waitFor();
    await actionOf(page, "Muesli con frutas", "Añadir").waitFor();
    await scan(page, "https://ruvizi.example/qr/?code=DESAYUNO");
    await button(page, known).waitFor();
    await press(page, "Cancelar");
    await press(page, "Volver");
    // As on phones whose browser cannot read codes by itself.
    await page.evaluate(() => Object.assign(globalThis, { BarcodeDetector: { getSupportedFormats: async () => [] } }));
    await scan(page, ean);
    await page.getByRole("heading", { name: es }).waitFor();
  });

  it("do not start the camera when it is allowed only after the scanner has closed", async () => {
    const page = await enter();
    const camera = await page.evaluateHandle(() => {
      const { mediaDevices } = navigator;
      const open = mediaDevices.getUserMedia.bind(mediaDevices);
      const question = Promise.withResolvers<void>();
      const opened = new Promise<MediaStreamTrack>((resolve) => {
        mediaDevices.getUserMedia = async (wanted) => {
          await question.promise;
          const stream = await open(wanted);
          resolve(stream.getTracks()[0]);
          return stream;
        };
      });
      return { allow: question.resolve, opened };
    });
    await page.getByRole("tab", { name: "Inicio" }).click();
    await press(page, "Escanea código de barras");
    await press(page, "Volver");
    await page.getByRole("tab", { name: "Inicio" }).waitFor();
    await camera.evaluate(({ allow }) => allow());
    const track = await camera.evaluateHandle(({ opened }) => opened);
    await page.waitForFunction(({ readyState }) => readyState === "ended", track);
  });

  it("say what could not be loaded, and appear at the next try", async () => {
    /** Lets a call fail until the returned function is called. */
    const breakDown = (call: string) => {
      const failure: Failure = { status: 500, times: 99 };
      app.backend.failNext(call, failure);
      return () => {
        failure.status = undefined;
      };
    };
    // Only the first failures show: later ones are covered by what is stored on the device.
    const mendOffers = [calls.coupons, calls.favourites].map(breakDown);
    const page = await enter();
    for (const [tab, found] of [
      [COUPONS, "Café molido natural"],
      [FAVOURITES, "Leche semidesnatada"],
    ]) {
      await openOffers(page, tab);
      await pull(page);
      await page.getByText(FAILED).waitFor();
      await closeDialog(page, "OK");
      for (const mend of tab === FAVOURITES ? mendOffers : mendOffers.slice(0, 1)) mend();
      await pull(page);
      await offer(page, found).waitFor();
    }

    const mendProducts = breakDown(calls.selectable);
    await press(page, /^Haz tu selección/);
    await page.getByText("Hubo un problema al cargar").first().waitFor();
    await closeDialog(page, "OK");
    await button(page, "Añadir").last().click();
    await closeDialog(page, "OK");
    expect(await page.getByText(/Tienes 0|ningún favorito/).count()).toBe(0);
    await closeDialog(page, "Volver");
    mendProducts();
    await pull(page);
    await page.getByText("Tienes 5 favoritos").waitFor();

    const mendFamilies = breakDown(calls.families);
    await button(page, "Añadir").last().click();
    await page.getByText("Hubo un problema al cargar").first().waitFor();
    await closeDialog(page, "OK");
    await pull(page);
    await page.getByText("No pudimos recuperar las categorías").waitFor();
    await closeDialog(page, "Aceptar");
    mendFamilies();
    await pull(page);
    await press(page, "Frutas y verduras");

    app.backend.failNext(calls.choice, { status: 500 });
    await button(page, "Elegir como favorito").first().click();
    await page.getByText("no pudimos modificar tu favorito").waitFor();
    await closeDialog(page, "Aceptar");
    await page.getByText("Tienes 5 favoritos").last().waitFor();
  });
});
