import { readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import sharp from "sharp";
import { prepareZXingModule, writeBarcode } from "zxing-wasm/writer";

const [WIDTH, HEIGHT] = [640, 480];
const film = join(tmpdir(), `camera-${process.pid}.y4m`);

afterAll(() => rmSync(film, { force: true }));

/** A film of one picture takes the place of the browser's camera, and nobody is asked whether it may be used. */
export const cameraArguments = [
  "--use-fake-ui-for-media-stream",
  "--use-fake-device-for-media-stream",
  `--use-file-for-fake-video-capture=${film}`,
];

const writer = require.resolve("zxing-wasm/writer/zxing_writer.wasm");

/** Holds a code before the camera. The browser looks each time the camera is opened. */
export async function holdBeforeCamera(text: string) {
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(readFileSync(writer)).buffer } });
  const { svg } = await writeBarcode(text, { format: /^\d{13}$/.test(text) ? "EAN13" : "QRCode" });
  const code = await sharp(Buffer.from(svg), { density: 300 })
    .resize(WIDTH / 2, HEIGHT / 2, { fit: "contain", kernel: "nearest", background: "white" })
    .toBuffer();
  const light = await sharp({ create: { width: WIDTH, height: HEIGHT, channels: 3, background: "white" } })
    .composite([{ input: code }])
    .greyscale()
    .raw()
    .toBuffer();
  const colour = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  writeFileSync(film, Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1\nFRAME\n`), light, colour]));
}
