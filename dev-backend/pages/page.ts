import { readFileSync } from "node:fs";
import { join } from "node:path";
import type { Context } from "hono";
import { Hono } from "hono";
import { html, raw } from "hono/html";

const read = (name: string) => readFileSync(join(__dirname, name), "utf8");
const style = raw(read("page.css"));

export const logo = raw(read("logo.svg"));
const ground = read("ground.svg");

export type Markup = ReturnType<typeof html>;

/** A page in the chain's look, made for a phone's width. */
export const page = (c: Context, { title, lang = "es", body }: { title: string; lang?: string; body: Markup }) =>
  c.html(html`<!doctype html>
<html lang="${lang}">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>${title}</title>
    <style>${style}</style>
  </head>
  <body>${body}</body>
</html>`);

/**
 * The page at an address that ends a visit, such as a login or a payment. On a phone, the app recognises the address
 * and never opens it. In a browser, the app cannot see the address of its frame, so this page sends it to the app:
 * `{ reachedAddress: "http://…" }`.
 */
export const returnPage = (c: Context) =>
  page(c, {
    title: "Ruvizi",
    body: html`<script>
      for (const app of [window.opener, window.parent])
        if (app && app !== window) app.postMessage({ reachedAddress: location.href }, "*");
    </script>`,
  });

const FONTS = { 400: "400Regular", 700: "700Bold", 800: "800ExtraBold" };

/** The files that the style sheet needs. */
export function pageRoutes() {
  const app = new Hono();
  const headers = { "Cache-Control": "public, max-age=604800" };
  app.get("/ground.svg", (c) => c.body(ground, 200, { ...headers, "Content-Type": "image/svg+xml" }));
  for (const [weight, name] of Object.entries(FONTS)) {
    const file = require.resolve(`@expo-google-fonts/nunito-sans/${name}/NunitoSans_${name}.ttf`);
    app.get(`/nunito-${weight}.ttf`, (c) =>
      c.body(new Uint8Array(readFileSync(file)), 200, { ...headers, "Content-Type": "font/ttf" }),
    );
  }
  return app;
}
