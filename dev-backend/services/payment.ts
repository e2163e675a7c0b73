import { type Context, Hono } from "hono";
import { html } from "hono/html";
import type { BackendContext } from "../context.ts";
import { page, returnPage } from "../pages/page.ts";
import { PAYMENT_REFUSED } from "../world/orders.ts";
import { acceptOrder, declineOrder } from "./store/placeOrder.ts";

const TEXTS = {
  es: {
    title: "Pago seguro",
    order: "Pedido",
    amount: "Importe",
    card: "Número de tarjeta",
    expiry: "Caducidad",
    code: "Código de seguridad",
    pay: "Pagar",
    refuse: "Cancelar",
    gone: "Este pago ya ha terminado",
    goneText: "Vuelve a la aplicación para ver tus pedidos.",
  },
  ca: {
    title: "Pagament segur",
    order: "Comanda",
    amount: "Import",
    card: "Número de targeta",
    expiry: "Caducitat",
    code: "Codi de seguretat",
    pay: "Pagar",
    refuse: "Cancel·lar",
    gone: "Este pagament ja ha acabat",
    goneText: "Torna a l’aplicació per a vore les teues comandes.",
  },
};

/**
 * The bank's page for cards. The order is paid or refused before the member is sent back, as phones never open the
 * address at the end.
 */
export function paymentService(ctx: BackendContext) {
  const app = new Hono();

  const readForm = async (c: Context) => {
    const form = await c.req.parseBody<Record<string, string>>();
    const order = ctx.world.orders.list.find(
      ({ id, payment }) => String(id) === form.order && payment?.key === form.key,
    );
    const lang: "es" | "ca" = form.language === "ca" ? "ca" : "es";
    return { form, order, lang };
  };
  const gone = (c: Context, lang: "es" | "ca") => {
    c.status(400);
    const { gone: title, goneText } = TEXTS[lang];
    return page(c, { title, lang, body: html`<h1>${title}</h1><p>${goneText}</p>` });
  };

  app.post("/card", async (c) => {
    const { form, order, lang } = await readForm(c);
    if (!order) return gone(c, lang);
    const texts = TEXTS[lang];
    const amount = order.purchase.toPay.toFixed(2).replace(".", ",");
    return page(c, {
      title: texts.title,
      lang,
      body: html`
        <h1>${texts.title}</h1>
        <table>
          <tr><td>${texts.order}</td><td>${order.id}</td></tr>
          <tr class="total"><td>${texts.amount}</td><td>${amount} €</td></tr>
        </table>
        <form method="post" action="${ctx.baseUrl}/payment/card/end">
          <input type="hidden" name="order" value="${order.id}" />
          <input type="hidden" name="key" value="${form.key}" />
          <input type="hidden" name="language" value="${lang}" />
          <label>${texts.card}<input name="number" value="5402 1600 0412 5590" inputmode="numeric" autocomplete="cc-number" pattern="[0-9 ]{15,23}" required /></label>
          <label>${texts.expiry}<input name="expiry" value="11/31" inputmode="numeric" autocomplete="cc-exp" pattern="[0-9]{2}/[0-9]{2}" required /></label>
          <label>${texts.code}<input name="code" value="123" type="password" inputmode="numeric" autocomplete="cc-csc" pattern="[0-9]{3,4}" required /></label>
          <button name="answer" value="pay">${texts.pay}</button>
          <button name="answer" value="refuse" class="quiet" formnovalidate>${texts.refuse}</button>
        </form>`,
    });
  });

  app.post("/card/end", async (c) => {
    const { form, order, lang } = await readForm(c);
    if (!order?.payment) return gone(c, lang);
    const { okUrl, failUrl } = order.payment;
    if (form.answer !== "pay") {
      declineOrder(ctx, order, PAYMENT_REFUSED);
      return c.redirect(failUrl);
    }
    const [expMonth = "", expYear = ""] = (form.expiry ?? "").split("/");
    const number = `************${(form.number ?? "").replace(/\D/g, "").slice(-4)}`;
    acceptOrder(ctx, order, {
      method: 1,
      type: form.number?.startsWith("4") ? "VISA" : "MC",
      number,
      expMonth,
      expYear,
    });
    return c.redirect(okUrl);
  });

  app.get("/:end{ok|ko}", returnPage);

  return app;
}
