import { readFileSync } from "node:fs";
import { TextDecoder } from "node:util";
import { prepareZXingModule, readBarcodes } from "zxing-wasm/reader";
import { toEan13Bars } from "./toEan13Bars";

// The `TextDecoder` of the test environment supports fewer encodings.
Object.assign(globalThis, { TextDecoder });

const { buffer } = readFileSync(require.resolve("zxing-wasm/reader/zxing_reader.wasm"));
prepareZXingModule({ overrides: { wasmBinary: buffer as ArrayBuffer } });

const QUIET = "0".repeat(9);
const HEIGHT = 40;
const MODULE = 3;

/** What a barcode reader finds in a picture of the bars. */
async function read(bars: string) {
  const row = [...`${QUIET}${bars}${QUIET}`].flatMap((module) => Array(MODULE).fill(module === "1" ? 0 : 255));
  const pixels = row.flatMap((grey) => [grey, grey, grey, 255]);
  const data = new Uint8ClampedArray(Array(HEIGHT).fill(pixels).flat());
  const [code] = await readBarcodes({ data, width: row.length, height: HEIGHT, colorSpace: "srgb" } as ImageData);
  return code?.text;
}

/** One code for each first digit, as that changes how the others are drawn. */
const CODES = [
  "0987654320008",
  "1987654321370",
  "2987654322741",
  "3987654324119",
  "4987654325481",
  "5987654326852",
  "6987654328220",
  "7987654329592",
  "8987654320963",
  "9987654322331",
];

it("writes bars that scanners can read", async () => {
  const found = await Promise.all(CODES.map((code) => read(toEan13Bars(code) ?? "")));
  expect(found).toEqual(CODES);
});

it.each(["2987654322742", "298765432274", "29876543227410", "29876543227A1", ""])("has no bars for %p", (code) => {
  expect(toEan13Bars(code)).toBeUndefined();
});
