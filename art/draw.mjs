// Draws the pictures of svg/ into src/res, in the densities that phones need.
//
//   node art/draw.mjs            every picture
//   node art/draw.mjs ic_close   only those whose names contain the word
//   node art/draw.mjs --sheet sheet.png   one contact sheet of all of them
//
// pictures.json holds each picture's size in points. "tint" marks the pictures of one colour that a
// caller may recolour; those of the folder "app" (launcher, start picture, browser tab) have one density.
// The splash's logo stands in public/index.html too, for browsers to show before any script has come.
import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { Resvg } from "@resvg/resvg-js";
import sharp from "sharp";

const here = import.meta.dirname;
const pictures = JSON.parse(readFileSync(join(here, "pictures.json"), "utf8"));
const [wish = "", sheetFile] = process.argv.slice(2);

if (wish === "--sheet") await drawSheet(sheetFile);
else {
  await Promise.all(pictures.filter(({ name }) => name.includes(wish)).map(drawPicture));
  putLogoIntoPage();
}

async function drawPicture({ name, type = "png", folder = "images", width }) {
  const out = join(here, "../src/res", folder);
  mkdirSync(out, { recursive: true });
  for (const scale of folder === "app" ? [1] : [1, 2, 3]) {
    const image = sharp(render(name, width * scale));
    const file = join(out, `${name}${scale > 1 ? `@${scale}x` : ""}.${type}`);
    // Without reduced colour resolution, letters and edges stay sharp.
    if (type === "jpg") {
      const options = { quality: 85, chromaSubsampling: "4:4:4", mozjpeg: true };
      await image.flatten({ background: "#fff" }).jpeg(options).toFile(file);
    } else await image.png({ palette: true, quality: 95, dither: 0, effort: 10, compressionLevel: 9 }).toFile(file);
  }
}

function putLogoIntoPage() {
  const page = join(here, "../public/index.html");
  const svg = readFileSync(join(here, "svg/ic_ruvizi_logo_splash.svg"), "utf8").trim();
  const logo = svg.replace("<svg", '<svg aria-hidden="true"');
  writeFileSync(page, readFileSync(page, "utf8").replace(/(?<=<div id="launch-screen">).*(?=<\/div>)/, logo));
}

function render(name, width) {
  const svg = readFileSync(join(here, "svg", `${name}.svg`), "utf8");
  return new Resvg(svg, { fitTo: { mode: "width", value: width } }).render().asPng();
}

async function drawSheet(file) {
  const side = 160;
  const label = 30;
  const columns = 14;
  const cells = await Promise.all(
    pictures.map(async ({ name, width, height }, index) => {
      const scale = Math.min(2, (side - 20) / width, (side - 20) / height);
      const left = (index % columns) * side;
      const top = Math.floor(index / columns) * (side + label);
      const text = `<text x="${left + side / 2}" y="${top + side + 12}">${name}</text>`;
      return { text, picture: { input: render(name, Math.round(width * scale)), left: left + 10, top: top + 10 } };
    }),
  );
  const size = { width: columns * side, height: Math.ceil(cells.length / columns) * (side + label) };
  const style = 'font-family="sans-serif" font-size="10" text-anchor="middle"';
  const words = `<svg xmlns="http://www.w3.org/2000/svg" width="${size.width}" height="${size.height}" ${style}>${cells.map(({ text }) => text).join("")}</svg>`;
  const names = { input: new Resvg(words).render().asPng(), left: 0, top: 0 };
  // A grey background, so that white icons can be seen too.
  await sharp({ create: { ...size, channels: 3, background: "#d8d8d8" } })
    .composite([names, ...cells.map(({ picture }) => picture)])
    .png()
    .toFile(file);
}
