import { readFileSync } from "node:fs";
import { join } from "node:path";
import { loadResvg } from "../../loadResvg.ts";
import { BANNER_COLOURS, type Banner } from "../../world/banners.ts";

/** The sizes of banners: the tall picture of the home, the strip above lists, and a card among products. */
const SHAPES = {
  home: {
    width: 370,
    height: 152,
    title: 24,
    lines: 2,
    text: [20, 46],
    picture: 112,
    at: [
      [196, 14],
      [284, 50],
    ],
  },
  strip: {
    width: 370,
    height: 92,
    title: 18,
    lines: 1,
    text: [20, 44],
    picture: 76,
    at: [
      [226, 6],
      [296, 24],
    ],
  },
  card: {
    width: 180,
    height: 300,
    title: 24,
    lines: 2,
    text: [16, 44],
    picture: 120,
    at: [
      [8, 130],
      [76, 184],
    ],
  },
} as const;

export type Shape = keyof typeof SHAPES;
export const isShape = (name: string): name is Shape => name in SHAPES;

/** Pixels per point. Phones have three. */
const DENSITY = 3;

const FONTS = ["400Regular/NunitoSans_400Regular", "800ExtraBold/NunitoSans_800ExtraBold"];

/** The drawing of a product for a banner: without its white background, and with a shadow that suits any colour. */
function productDrawing(key: string, [x, y]: readonly [number, number], size: number) {
  const drawing = readFileSync(join(__dirname, "../../data/pictures", `${key}.svg`), "utf8");
  return drawing
    .replace('<path fill="#fff" d="M0 0h400v400H0z"/>', "")
    .replace('<ellipse fill="#EDEDF0"', '<ellipse fill="#3A3A41" fill-opacity=".08"')
    .replace(/ width="\d+" height="\d+"/, "")
    .replace("<svg ", `<svg x="${x}" y="${y}" width="${size}" height="${size}" `);
}

function bannerDrawing({ title, subtitle, pictures, colour }: Banner, language: "es" | "ca", shape: Shape) {
  const { width, height, title: size, lines, text, picture, at } = SHAPES[shape];
  const [ground, spot] = BANNER_COLOURS[colour];
  const [x, y] = text;
  const titles = lines === 1 ? [title[language].replace("\n", " ")] : title[language].split("\n");
  const below = y + titles.length * size * 1.2;
  const [large, small] = pictures;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
    <path fill="${ground}" d="M0 0h${width}v${height}H0z"/>
    <circle fill="${spot}" cx="${width * 0.82}" cy="${height * 0.62}" r="${Math.max(width * 0.36, height * 0.5)}"/>
    ${productDrawing(large, small ? at[0] : [at[0][0] + 30, at[0][1]], picture)}
    ${small ? productDrawing(small, at[1], picture * 0.75) : ""}
    <g font-family="Nunito Sans">
      ${titles.map((line, place) => `<text x="${x}" y="${y + place * size * 1.2}" font-size="${size}" font-weight="800" fill="#3A3A41">${line}</text>`).join("")}
      <text x="${x}" y="${below - size * 0.2}" font-size="13" fill="#565466">${subtitle[language]}</text>
    </g>
  </svg>`;
}

const drawn = new Map<string, Uint8Array<ArrayBuffer>>();

/** Draws a banner once. */
export function bannerPicture(banner: Banner, language: "es" | "ca", shape: Shape) {
  const name = [banner.key, language, shape].join();
  const held = drawn.get(name);
  if (held) return held;
  const Resvg = loadResvg();
  const image = new Resvg(bannerDrawing(banner, language, shape), {
    fitTo: { mode: "zoom", value: DENSITY },
    font: {
      fontFiles: FONTS.map((file) => require.resolve(`@expo-google-fonts/nunito-sans/${file}.ttf`)),
      loadSystemFonts: false,
    },
  });
  const picture = new Uint8Array(image.render().asPng());
  drawn.set(name, picture);
  return picture;
}
