import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { Hono } from "hono";
import type { BackendContext } from "./context.ts";
import { loadResvg } from "./loadResvg.ts";

const DRAWINGS = join(__dirname, "data/pictures");
const CACHE = join(__dirname, ".cache/pictures");
const LARGEST = 1200;

const drawn = new Map<string, Uint8Array<ArrayBuffer>>();

/**
 * The address of one of the shop's pictures (`data/pictures/<key>.svg`) as a bitmap of so many pixels in width and
 * height.
 */
export const pictureUrl = ({ baseUrl }: Pick<BackendContext, "baseUrl">, key: string, size = 300) =>
  `${baseUrl}/pictures/${size}x${size}/${key}.png`;

/** The address of the drawing itself, where an SVG can be shown. */
export const drawingUrl = ({ baseUrl }: Pick<BackendContext, "baseUrl">, key: string) =>
  `${baseUrl}/pictures/${key}.svg`;

/** Draws a picture once for each size, and stores it for the next start. */
function bitmap(key: string, size: number) {
  const name = `${key}-${size}.png`;
  const held = drawn.get(name);
  if (held) return held;

  const drawing = join(DRAWINGS, `${key}.svg`);
  if (!existsSync(drawing)) return undefined;
  const source = readFileSync(drawing, "utf8");
  // The digest in the name gives a changed drawing a new file.
  const digest = createHash("sha1").update(source).digest("hex").slice(0, 8);
  const file = join(CACHE, `${key}-${digest}-${size}.png`);
  let picture: Uint8Array<ArrayBuffer>;
  if (existsSync(file)) picture = new Uint8Array(readFileSync(file));
  else {
    const Resvg = loadResvg();
    const image = new Resvg(source, { fitTo: { mode: "width", value: size } });
    picture = new Uint8Array(image.render().asPng());
    mkdirSync(CACHE, { recursive: true });
    // Written under another name first, so that other processes never find half a file.
    const own = `${file}.${process.pid}`;
    writeFileSync(own, picture);
    renameSync(own, file);
  }
  drawn.set(name, picture);
  return picture;
}

export function pictureRoutes() {
  const app = new Hono();
  const headers = { "Cache-Control": "public, max-age=604800" };

  app.get("/:size{[0-9]+x[0-9]+}/:file{[a-z0-9-]+\\.png}", (c) => {
    const size = Math.min(Number.parseInt(c.req.param("size"), 10), LARGEST);
    const picture = size > 0 ? bitmap(c.req.param("file").slice(0, -4), size) : undefined;
    return picture ? c.body(picture, 200, { ...headers, "Content-Type": "image/png" }) : c.notFound();
  });

  app.get("/:file{[a-z0-9-]+\\.svg}", (c) => {
    const file = join(DRAWINGS, c.req.param("file"));
    if (!existsSync(file)) return c.notFound();
    return c.body(readFileSync(file, "utf8"), 200, { ...headers, "Content-Type": "image/svg+xml" });
  });

  return app;
}
