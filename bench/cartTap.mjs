import { readFileSync } from "node:fs";

const LINES = 100;
const TAPS = 15;

/** From the very first start to the store's tab. */
async function enterStore(page) {
  // Members are invited at any time.
  await page.addLocatorHandler(page.getByText("Elige hasta 9 productos favoritos"), () =>
    page.keyboard.press("Escape"),
  );
  await page.getByText("Salir", { exact: true }).click();
  await page.getByRole("tab", { name: "Perfil" }).click();
  await page.getByRole("button", { name: "Iniciar sesión" }).click();
  await page.getByLabel("DNI o Nº Socio").fill("12345678Z");
  await page.getByLabel(/^Contraseña/).fill("Compra2027!");
  const cartCall = page.waitForRequest(/shopping\/cart\?/);
  await page.getByRole("button", { name: "Acceder" }).click();
  const request = await cartCall;
  await page.getByRole("tab", { name: "Tienda" }).click();
  return request;
}

/** Puts many products into the cart, as the app itself would. */
async function fillCart(request, servicesPort) {
  const url = new URL("../dev-backend/data/products.json", import.meta.url);
  const products = JSON.parse(readFileSync(url, "utf8")).filter(({ notDeliveredTo }) => !notDeliveredTo);
  const lines = products.slice(0, LINES).map(({ id, min }) => ({ id, quantity: min, remarks: "" }));
  const address = new URL(request.url());
  address.port = servicesPort;
  address.pathname += "/products";
  const { "content-length": _, host: __, ...headers } = await request.allHeaders();
  const answer = await fetch(address, { method: "POST", headers, body: JSON.stringify(lines) });
  if (!answer.ok) throw new Error(`The cart was not filled: ${await answer.text()}`);
}

/** Milliseconds from a tap on "+" to the frame that shows it, and from a tap on nothing to the next frame. */
async function tapInPage(taps) {
  const nextFrame = () =>
    new Promise((resolve) => {
      // The message comes once the frame has been drawn.
      requestAnimationFrame(() => {
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = resolve;
        port2.postMessage("");
      });
    });
  const pause = () => new Promise((resolve) => setTimeout(resolve, 100));
  const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];
  // Other products in the cart stand on the screens below.
  const lines = [...document.querySelectorAll('[aria-label="Más cantidad"]')].filter((it) => it.checkVisibility());
  const isInView = (button) => {
    const { x, y, width, height } = button.getBoundingClientRect();
    return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  };
  const more = lines.filter(isInView);
  const tapped = [];
  const idle = [];
  for (let tap = 0; tap < taps; tap++) {
    const button = more[tap % more.length];
    const before = button.parentElement.textContent;
    let start = performance.now();
    button.click();
    do await nextFrame();
    while (button.parentElement.textContent === before);
    tapped.push(performance.now() - start);
    await pause();
    start = performance.now();
    document.body.click();
    await nextFrame();
    idle.push(performance.now() - start);
    await pause();
  }
  return { tap: median(tapped), frame: median(idle), lines: lines.length };
}

/**
 * Times a tap on "+" in a cart of 100 lines, on a page that has just opened the app for the first time. `lines` is how
 * many of them are drawn at all.
 */
export async function measureCartTap(page, { slower, servicesPort }) {
  await fillCart(await enterStore(page), servicesPort);
  await page.getByRole("button", { name: /^Carrito/ }).click();
  await page.getByRole("button", { name: "Más cantidad" }).nth(3).waitFor();
  await page.waitForTimeout(2000);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: slower });
  return page.evaluate(tapInPage, TAPS);
}
