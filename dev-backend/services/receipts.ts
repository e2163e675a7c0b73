import dayjs from "dayjs";
import { Hono } from "hono";
import { html } from "hono/html";
import type { BackendContext } from "../context.ts";
import { logo, page } from "../pages/page.ts";
import type { Receipt } from "../world/receipts.ts";
import { readBody } from "./readBody.ts";

type Search = {
  Password?: string;
  Elements?: number;
  Criteria?: string;
  PriceMin?: string;
  PriceMax?: string;
  DateMin?: string;
  DateMax?: string;
  Payment?: 0 | 1 | 4;
};

const STORE_FORMATS = { 1: "Ruvizi", 2: "Vivevo", 3: "Ruvizi Basic" };
const CASH = 1;
const CARD = 4;

const TEXTS = {
  es: {
    title: "Tu ticket",
    total: "Total",
    card: "Pagado con tarjeta",
    cash: "Pagado en efectivo",
    none: "No encontramos este ticket",
  },
  ca: {
    title: "El teu tiquet",
    total: "Total",
    card: "Pagat amb targeta",
    cash: "Pagat en efectiu",
    none: "No trobem este tiquet",
  },
};

/** The e-receipt service, with its page of one receipt. */
export function receiptsService(ctx: BackendContext) {
  const app = new Hono();

  /** A pass begins with the member's identity document. The signature that follows is not checked here. */
  const ownerOf = (pass: string | undefined) =>
    ctx.world.members.find(({ document }) => pass?.toUpperCase().startsWith(document));

  app.post("/api/tickets", async (c) => {
    const search = await readBody<Search>(c);
    const member = ownerOf(search.Password);
    if (!member) return c.json({ message: "The pass is not valid" }, 401);
    const found = ctx.world.receipts[member.id].filter((receipt) => isMeant(receipt, search));
    return c.json({
      Tickets: found.slice(0, search.Elements ?? 50).map((receipt) => ({
        Id: receipt.id,
        SaleTimestamp: receipt.soldAt,
        StoreFormat: STORE_FORMATS[receipt.store.brand],
        TotalPrice: receipt.total,
        Currency: "€",
      })),
    });
  });

  app.get("/app/detailticket.html", (c) => {
    const { pass, ticketId, language } = c.req.query();
    const lang = language === "ca" ? "ca" : "es";
    const texts = TEXTS[lang];
    const member = ownerOf(pass);
    const receipt = member && ctx.world.receipts[member.id].find(({ id }) => String(id) === ticketId);
    if (!receipt) {
      c.status(404);
      return page(c, { title: texts.title, lang, body: html`<h1>${texts.none}</h1>` });
    }
    const euros = (amount: number) => `${amount.toFixed(2).replace(".", ",")} €`;
    const rows = receipt.lines.map(
      ({ product, quantity, price }) =>
        html`<tr><td>${quantity} × ${product[lang]}<br /><span class="small">${product.format?.[lang]}</span></td><td>${euros(price)}</td></tr>`,
    );
    return page(c, {
      title: texts.title,
      lang,
      body: html`
        <div class="logo">${logo}</div>
        <p class="centred">
          ${receipt.store.address}<br />${receipt.store.postalCode} ${receipt.store.town}<br />
          ${dayjs(receipt.soldAt).format("DD/MM/YYYY HH:mm")}
        </p>
        <table>
          ${rows}
          <tr class="total"><td>${texts.total}</td><td>${euros(receipt.total)}</td></tr>
        </table>
        <p class="centred small">${receipt.isPaidByCard ? texts.card : texts.cash} · ${receipt.id}</p>`,
    });
  });

  return app;
}

/** Prices arrive as typed, with a comma or a point. Anything that is not a number is ignored. */
const numberOf = (typed = "") => Number.parseFloat(typed.replace(",", "."));

function isMeant({ lines, store, total, soldAt, isPaidByCard }: Receipt, search: Search) {
  const words = [store.address, store.town, ...lines.flatMap(({ product }) => [product.es, product.ca])];
  const text = search.Criteria?.trim().toLowerCase();
  return (
    (!text || words.some((word) => word.toLowerCase().includes(text))) &&
    !(total < numberOf(search.PriceMin)) &&
    !(total > numberOf(search.PriceMax)) &&
    !(search.DateMin && soldAt < search.DateMin) &&
    !(search.DateMax && soldAt > search.DateMax) &&
    (!search.Payment || search.Payment === (isPaidByCard ? CARD : CASH))
  );
}
