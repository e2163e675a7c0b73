import { readFileSync } from "node:fs";
import dayjs from "dayjs";
import type { Page } from "playwright-core";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import type { Receipt } from "../dev-backend/world/receipts";
import { eventually } from "./support/eventually";
import { closeDialog, enterAsMember, press } from "./support/member";
import { useApp } from "./support/openApp";

const wasm = readFileSync(require.resolve("zxing-wasm/reader/zxing_reader.wasm"));
prepareZXingModule({ overrides: { wasmBinary: wasm.buffer as ArrayBuffer } });

/** The codes that a scanner at the till finds on the phone's screen. */
async function scan(page: Page) {
  const codes = await readBarcodes(await page.screenshot(), { formats: ["EAN13"] });
  return codes.map(({ text }) => text);
}

const see = (page: Page, text: string) => page.getByText(text).filter({ visible: true }).first().waitFor();
/** Closes a screen that lies over the home tabs. */
const goBack = (page: Page) => closeDialog(page, "Volver");

/** Opens them with the card on the home page that shows this month's voucher. */
const openVouchers = (page: Page) => page.getByRole("link", { name: /^Mi Cheque/ }).click();

describe.each([
  ["old", false],
  ["new", true],
])("the club card, vouchers and receipts, with the %s member service", (_, onNewService) => {
  // In the phone's dark mode, this browser darkens pages by itself.
  const app = useApp(undefined, ["--blink-settings=forceDarkModeEnabled=true"]);
  const member = () => app.backend.world.members[0];
  const account = () => app.backend.world.vouchers[member().id];

  async function enter() {
    const page = await app.open({ onNewService });
    await enterAsMember(page, { onNewService });
    await page.getByRole("tab", { name: "Inicio" }).click();
    return page;
  }

  it("show the card's barcode and the voucher's code at the till, without connection too", async () => {
    let page = await enter();
    const [{ shortCode }] = account().vouchers;
    const SERVICES = "http://localhost:8090/**";
    const device = page.context();
    await see(page, "18,40");

    await device.route(SERVICES, (route) => route.abort());
    page = await app.open();
    await openVouchers(page);
    await closeDialog(page, "OK");
    await see(page, shortCode);

    await device.unroute(SERVICES);
    page = await app.open();
    await openVouchers(page);
    await see(page, "Llevas 230,90 € ahorrados");

    await device.route(SERVICES, (route) => route.abort());
    page = await app.open();
    await openVouchers(page);
    await see(page, "Llevas 230,90 € ahorrados");
    await see(page, shortCode);
    await goBack(page);
    await page.getByRole("link", { name: "Tarjeta Socio-Cliente" }).click();
    await see(page, "Nº Socio 20184417");
    await page.emulateMedia({ colorScheme: "dark" });
    await eventually(async () => expect(await scan(page)).toEqual([member().cardNumber]));
  });

  it("show what there is: no voucher, one, many, one in preparation, and no code for vouchers sent by post", async () => {
    const { vouchers } = account();
    const all = vouchers.splice(0);
    let page = await enter();
    async function restart() {
      // For two seconds, the app reuses what it has just loaded about the member.
      await page.waitForTimeout(2000);
      page = await app.open();
    }
    async function openAnew() {
      await restart();
      await openVouchers(page);
    }
    await openVouchers(page);
    await see(page, "Actualmente, no tienes Cheques disponibles.");

    vouchers.push(all[0]);
    await openAnew();
    await see(page, all[0].shortCode);
    await see(page, "Tienes 1 Cheques pendientes de canjear por valor de 18,4 €");

    vouchers.push(...all.slice(1));
    await openAnew();
    await see(page, "Llevas 230,90 € ahorrados");
    await page.getByRole("link", { name: /15,75/ }).click();
    await see(page, all[1].shortCode);

    account().isPreparing = true;
    await openAnew();
    await see(page, "Estamos procesando la información de este mes");
    expect(await page.getByText(all[0].shortCode).count()).toBe(0);

    account().isPreparing = false;
    member().channel = "post";
    await restart();
    await press(page, "Más tarde");
    await openVouchers(page);
    await see(page, "cámbiate al canal online");
    expect(await page.getByText(all[0].shortCode).count()).toBe(0);
  });

  it("show how the next voucher grows, and what made this one", async () => {
    const page = await enter();
    await page.getByRole("link", { name: /^Mi Próximo Cheque/ }).click();
    await see(page, "El importe que llevas acumulado para tu próximo Cheque");
    await press(page, "Salir");
    for (const text of ["6,84 €", "3,09 €", "3,75 €", "412,60 €", "87,40 €", "1,25 %"]) {
      await see(page, text.replace(" ", "\u00a0"));
    }
    await goBack(page);

    await openVouchers(page);
    await page.getByRole("link", { name: /^7,20/ }).click();
    await see(page, "Descuento acumulado: 7,20 €");
    await see(page, "Café molido natural");

    // While the first purchases of a month are counted, the screen has nothing to show.
    app.backend.setRemoteConfig({ next_gift_voucher_days_to_block_data: 31 });
    const later = await app.open();
    await later.getByRole("link", { name: /^Mi Próximo Cheque/ }).click();
    await see(later, "Estamos trabajando en ello");
    await closeDialog(later, "Aceptar");
    await later.getByRole("tab", { name: "Inicio" }).click();
    expect(await later.getByText("Llevas ahorrado en").count()).toBe(0);
  });

  it("find the receipts by text, price, day and payment, and open one", async () => {
    const page = await enter();
    const receipts = app.backend.world.receipts[member().id].filter(({ soldAt }) => dayjs().diff(soldAt, "day") < 90);
    const inEuros = ({ total }: Receipt) => `${total.toFixed(2).replace(".", ",")}\u00a0€`;

    /** Opens one month after the other and compares their receipts. */
    async function seeReceipts(isMeant: (receipt: Receipt) => boolean) {
      const expected = receipts.filter(isMeant).map(inEuros);
      expect(expected.length).toBeGreaterThan(0);
      const months = page.getByRole("button", { name: / 20\d\d$/, disabled: false });
      await months.first().waitFor();
      const shown: string[] = [];
      for (const month of await months.all()) {
        // A month that was open before is still open.
        if ((await month.getAttribute("aria-expanded")) === "false") await month.click();
        shown.push(...(await page.getByRole("link").getByText(/€$/).allTextContents()));
      }
      expect(shown).toEqual(expected);
    }

    async function search(fill: () => Promise<unknown>) {
      await press(page, "Buscar");
      await press(page, "Limpiar filtros");
      await fill();
      await press(page, "Aplicar búsqueda");
    }

    await page.getByRole("tab", { name: "Perfil" }).click();
    await page.getByText("Mis tickets").click();
    await see(page, "Tickets de los últimos 90 días");
    await seeReceipts(() => true);

    const [{ product }] = receipts[3].lines;
    await search(() => page.getByPlaceholder("Buscar").fill(product.es));
    await seeReceipts(({ lines }) => lines.some((line) => line.product.es.includes(product.es)));

    await search(async () => {
      await page.getByLabel("Precio min.").fill("20");
      await page.getByLabel("Precio max.").fill("35,50");
    });
    await seeReceipts(({ total }) => total >= 20 && total <= 35.5);

    const first = dayjs().subtract(30, "day");
    await search(async () => {
      await press(page, "Fecha inicio");
      // This closes only the calendar.
      await page.goBack();
      await press(page, "Fecha inicio");
      for (let month = dayjs(); month.isAfter(first, "month"); month = month.subtract(1, "month"))
        await press(page, "Anterior");
      await page.getByRole("radio", { name: new RegExp(` ${first.date()} `) }).click();
      await press(page, "Aceptar");
    });
    await seeReceipts(({ soldAt }) => !dayjs(soldAt).isBefore(first, "day"));

    await search(() => page.getByRole("radio", { name: "Efectivo" }).click());
    await seeReceipts(({ isPaidByCard }) => !isPaidByCard);
    await page.getByRole("link").getByText(/€$/).first().click();
    await page.frameLocator("iframe").getByText("Pagado en efectivo").waitFor();
  });

  it("say what could not be loaded", async () => {
    const HISTORY = onNewService ? "GET /rest/app/cheque-regalo" : "GET /V1_account/getCheques";
    const GROWTH = onNewService ? "GET /rest/app/riviro-deduv" : "GET /V1_Account/getRiviroDeduv";
    for (const call of [HISTORY, GROWTH, "POST /api/tickets"]) app.backend.failNext(call, { status: 500 });
    const page = await enter();
    const seeFailure = async () => {
      await see(page, "Algo no fue como esperábamos");
      await closeDialog(page, "OK");
    };
    await openVouchers(page);
    await seeFailure();
    await see(page, "Hubo un problema al cargar");
    await goBack(page);

    await openVouchers(page);
    await page.getByRole("link", { name: /^7,20/ }).click();
    await seeFailure();
    await see(page, "Llevas 230,90 € ahorrados");
    await goBack(page);

    await page.getByRole("tab", { name: "Perfil" }).click();
    await page.getByText("Mis tickets").click();
    await seeFailure();
    await page.getByRole("tab", { name: "Perfil" }).waitFor();
  });
});
