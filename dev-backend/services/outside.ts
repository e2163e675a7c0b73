import { Hono } from "hono";
import { html } from "hono/html";
import type { BackendContext } from "../context.ts";
import { logo, page } from "../pages/page.ts";

/** Public pages that the app opens, by the end of their address. */
const PAGES: Record<string, [title: string, text: string]> = {
  registro: ["Hazte del club", "Rellena tus datos y empieza a ahorrar en tu próxima compra."],
  registre: ["Fes-te del club", "Ompli les teues dades i comença a estalviar en la teua pròxima compra."],
  "condiciones-de-compra": ["Condiciones de compra", "Estas condiciones rigen los pedidos de la tienda online."],
  "condicions-de-compra": ["Condicions de compra", "Estes condicions regixen les comandes de la botiga en línia."],
  privacidad: ["Política de privacidad", "Qué datos guardamos, para qué los usamos y cómo puedes borrarlos."],
  privacitat: ["Política de privacitat", "Quines dades guardem, per a què les usem i com pots esborrar-les."],
  chat: ["Chatea con nosotros", "Te atendemos de lunes a sábado, de 9:00 a 21:00."],
  xat: ["Xateja amb nosaltres", "T’atenem de dilluns a dissabte, de 9:00 a 21:00."],
  "atencion-al-cliente": ["Atención al cliente", "Llámanos o escríbenos: te respondemos el mismo día."],
  "atencio-al-client": ["Atenció al client", "Telefona’ns o escriu-nos: et responem el mateix dia."],
  ayuda: ["Ayuda", "Las preguntas que más nos hacéis, con su respuesta."],
};

/** Accepts whatever the app sends to services outside the chain. `GET /dev/outside` shows it. */
export function outsideService(_ctx: BackendContext) {
  const app = new Hono();

  app.get("/pages/*", (c) => {
    const name = c.req.path.split("/").filter(Boolean).at(-1) ?? "";
    const [title, text] = PAGES[name] ?? ["Ruvizi", ""];
    const lang = c.req.path.includes("/va/") ? "ca" : "es";
    return page(c, { title, lang, body: html`<div class="logo">${logo}</div><h1>${title}</h1><p>${text}</p>` });
  });

  app.all("*", (c) => c.json({}));
  return app;
}
