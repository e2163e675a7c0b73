import { join } from "node:path";
import { buildSync } from "esbuild";
import type { Page } from "playwright-core";

const [{ text: script }] = buildSync({
  entryPoints: [join(__dirname, "../../src/platform/secureStore.web.ts")],
  bundle: true,
  format: "iife",
  globalName: "secureStore",
  write: false,
}).outputFiles;

declare const secureStore: typeof import("../../src/platform/secureStore.web");

/** Stores a record as the app itself does. */
export async function writeRecord(page: Page, name: string, fields: object) {
  await page.addScriptTag({ content: script });
  await page.evaluate(([key, text]) => secureStore.setItem(key, text), [name, JSON.stringify(fields)]);
}

/** All that the app keeps on the device, by name, readable. */
export async function readRecords(page: Page): Promise<Record<string, string>> {
  await page.addScriptTag({ content: script });
  return page.evaluate(async () => {
    const names = await secureStore.getAllKeys();
    const texts = await Promise.all(names.map((name) => secureStore.getItem(name)));
    return Object.fromEntries(names.map((name, index) => [name, texts[index] ?? ""]));
  });
}
