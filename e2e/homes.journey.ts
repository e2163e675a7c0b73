import type { Page } from "playwright-core";
import type { Failure } from "../dev-backend/calls";
import { ownProduct } from "../dev-backend/world/shopData";
import { writeRecord } from "./support/deviceRecords";
import { eventually } from "./support/eventually";
import { enterAsMember, openLogin, passFirstStart, seeProfile, sendLogin } from "./support/member";
import { useApp } from "./support/openApp";

const LANGUAGES = {
  es: {
    visitor: ["Inicia sesión", "Ahora más barato", "Sabor a", "Ver productos del folleto", "Pide turno"],
    member: ["¡Hola, Empar!", "18,40", "Sabor a", "Zod Azudezeru", "Mis Cupones Ahorro", "Novedades", "Pide turno"],
    store: ["Categorías", "Nuestra huerta", "Ahora más barato", "Riviro Deduv", "Nuestras marcas"],
  },
  ca: {
    visitor: ["Inicia sessió", "Ara més barat", "Sabor a", "Veure productes del fullet", "Demana torn"],
    member: ["Hola, Empar!", "18,40", "Sabor a", "Els meus Preferits", "Els meus Cupons Estalvi", "Novetats"],
    store: ["Categories", "La nostra horta", "Ara més barat", "Riviro Deduv", "Les nostres marques"],
  },
};

const CONTENT = "GET /site/api/V1.0/cms/static-content/list";
const FAILED = "¡Oh! Hubo un problema al cargar. Por favor, inténtalo de nuevo";

const openStore = (page: Page) => page.getByRole("tab").nth(1).click();

/** Finds a text, or a banner by its name. */
const find = (page: Page, text: string) =>
  page
    .getByText(text)
    .or(page.getByRole("link", { name: text }))
    .first();

async function see(page: Page, texts: string[]) {
  for (const text of texts) await find(page, text).waitFor();
}

describe("the homes and the store", () => {
  const app = useApp();

  it.each([
    ["old", false],
    ["new", true],
  ])("show all their sections in both languages, with the %s member service", async (_, onNewService) => {
    let page = await app.open({ onNewService });
    await passFirstStart(page);
    const speak = async (actualLanguage: string) => {
      await writeRecord(page, "AppLanguage", { actualLanguage });
      page = await app.open();
    };
    for (const language of ["ca", "es"] as const) {
      await speak(language);
      await see(page, LANGUAGES[language].visitor);
    }
    await openLogin(page);
    await sendLogin(page, { onNewService });
    await seeProfile(page);
    for (const language of ["es", "ca"] as const) {
      await speak(language);
      await see(page, LANGUAGES[language].member);
      await openStore(page);
      await see(page, LANGUAGES[language].store);
    }
  });

  it("show everything else when a part cannot be loaded", async () => {
    const { member, store } = LANGUAGES.es;
    const seeAllBut = async (page: Page, texts: string[], missing?: string) => {
      await see(
        page,
        texts.filter((text) => text !== missing),
      );
      if (missing) expect(await find(page, missing).count()).toBe(0);
    };

    app.backend.failNext("GET /V1_Ofertas/ofertastipo?tipo=CCNEW", { status: 500 });
    let page = await app.open();
    await enterAsMember(page, { onNewService: false });
    await page.getByRole("tab", { name: "Inicio" }).click();
    await seeAllBut(page, member, "Zod Azudezeru");

    // For the voucher and the coupons, what is stored on the device is shown instead.
    for (const [call, missing] of [
      [`${CONTENT}/appHomeBanner`, "Sabor a"],
      ["GET /V1.0/landing/n", undefined],
      ["GET /V1_Ofertas/ofertastipo", undefined],
      ["GET /V1_Account/getSocio", undefined],
    ] as const) {
      const failure: Failure = { status: 500, times: 9 };
      app.backend.failNext(call, failure);
      page = await app.open();
      await seeAllBut(page, member, missing);
      if (call.includes("landing")) await see(page, [FAILED]);
      failure.status = undefined;
    }

    app.backend.failNext(`${CONTENT}/homeAppBuyZone`, { status: 500 });
    app.backend.failNext("GET /V1.0/catalog/product?categories=99999", { status: 500 });
    app.backend.failNext("GET /V1.0/catalog/product?filters=filter.offerDeferred:true", { status: 500 });
    app.backend.failNext("GET /V1.0/user/{id}/booking", { status: 500 });
    await openStore(page);
    await seeAllBut(page, store, "Nuestra huerta");
    await eventually(async () => expect(await page.getByText(FAILED).count()).toBe(2));
  });

  it("begin with what they showed last, and nothing moves when the answers arrive", async () => {
    await enterAsMember(await app.open(), { onNewService: false });
    await see(await app.open(), LANGUAGES.es.member);
    const slowCalls = [`${CONTENT}/appHomeBanner`, "GET /V1_Ofertas/ofertastipo"];
    for (const call of slowCalls) app.backend.failNext(call, { delayMs: 1500, times: 3 });
    app.backend.calls.length = 0;
    const page = await app.open();
    await see(page, LANGUAGES.es.member);
    for (const call of slowCalls) {
      await eventually(() => expect(app.backend.callsTo(call)[0]).toMatchObject({ status: 200 }));
    }
    const moved = await page.evaluate(async () => {
      let sum = 0;
      new PerformanceObserver((list) => {
        for (const shift of list.getEntries()) sum += (shift as unknown as { value: number }).value;
      }).observe({ type: "layout-shift", buffered: true });
      // Leave time to draw what has just arrived.
      await new Promise((drawn) => setTimeout(drawn, 500));
      return sum;
    });
    expect(moved).toBeLessThan(0.03);
  });

  it("open what is behind each banner", async () => {
    await enterAsMember(await app.open(), { onNewService: false });
    const horchata = ownProduct("Horchata de chufa").code;
    const banner = { title: { text: "Mira" }, image: { src: "" }, action: { link: { type: "page", value: "tol" } } };
    const entry = { code: "appHomeBanner", redirects: {}, shopProducts: [{}], components: [{ components: [banner] }] };
    app.backend.failNext(`${CONTENT}/appHomeBanner`, { status: 200, body: [entry], times: 99 });
    for (const [redirects, found, shopProducts = []] of [
      [{ category: "1110" }, "Fruta"],
      [{ product: horchata }, "Detalle de producto"],
      [{ landing: "n" }, "Novedades"],
      [{ group: "100" }, /\d+ productos/],
      [{ mktCode: "HORTA27" }, "Mira"],
      [{}, "Tus productos han sido añadidos al carrito", [{ product: horchata, quantity: 1 }]],
      [{}, "Nuestras marcas"],
    ] as [object, string | RegExp, object[]?][]) {
      Object.assign(entry, { redirects, shopProducts });
      // Until the answer arrives, the banner of the last start is shown.
      banner.title.text += " más";
      const page = await app.open();
      await page.getByRole("link", { name: banner.title.text, exact: true }).click();
      await page.getByText(found).last().waitFor();
    }
  });

  it("show the next delivery, also days later", async () => {
    await enterAsMember(await app.open(), { onNewService: false });
    let page = await app.open();
    await openStore(page);
    await page.getByText(/Aún puedes modificar tu pedido/).waitFor();
    page = await app.open({ daysLater: 12 });
    await openStore(page);
    await page.getByText(/entrega disponible/i).waitFor();
  });

  it("move on to the next banner while they are in view", async () => {
    const page = await app.open();
    await passFirstStart(page);
    const seen = () =>
      page
        .getByRole("link", { name: /^(Sabor a|Domingo)/ })
        .evaluateAll((banners) =>
          banners
            .filter((banner) => Math.abs(banner.getBoundingClientRect().left - 10) < 6)
            .map((banner) => banner.getAttribute("aria-label")),
        );
    await page
      .getByRole("link", { name: /^Sabor a/ })
      .first()
      .scrollIntoViewIfNeeded();
    for (const banner of ["Sabor a fruta de aquí", "Domingo de paella"]) {
      await eventually(async () => expect(await seen()).toEqual([banner]));
    }
    await page.emulateMedia({ reducedMotion: "reduce" });
    await page.waitForTimeout(6000);
    expect(await seen()).toEqual(["Domingo de paella"]);
    // A banner that gets the keyboard's focus moves into view.
    await page.getByRole("link", { name: "Domingo de paella" }).focus();
    await page.keyboard.press("Shift+Tab");
    expect(await seen()).toEqual(["Sabor a fruta de aquí"]);
  });
});
