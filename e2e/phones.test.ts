import { execFileSync } from "node:child_process";
import { createBackend } from "../dev-backend/createBackend";
import { PASSWORD } from "../dev-backend/world/members";
import { eventually } from "./support/eventually";
import { openPhone, scriptOf } from "./support/openPhone";

const COFFEE = 70745;
const COMPILERS: Record<string, string> = { darwin: "osx-bin", win32: "win64-bin" };

describe.each(["android", "ios"] as const)("the script for %s", (os) => {
  const backend = createBackend();
  let phone: ReturnType<typeof openPhone> | undefined;

  function open(keys?: Parameters<typeof openPhone>[2]) {
    backend.reset();
    phone = openPhone(os, backend, keys);
    return phone;
  }

  async function logIn({ press, fill, see }: ReturnType<typeof openPhone>) {
    await press("Salir");
    await press("Inicia sesión");
    await fill("DNI o Nº Socio", backend.world.members[0].document);
    await fill("Contraseña", PASSWORD);
    await press("Acceder");
    await see("Elige hasta 9 productos favoritos");
    await press("Cerrar");
  }

  afterEach(() => {
    phone?.close();
    expect(phone?.errors ?? []).toEqual([]);
    phone = undefined;
  });

  it("compiles to the bytecode that phones run", () => {
    const compiler = `node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform] ?? "linux64-bin"}/hermesc`;
    const script = scriptOf(os);
    execFileSync(compiler, ["-emit-binary", "-O0", "-w", "-out", `${script}.hbc`, script]);
  });

  it("logs a member in and places an order", async () => {
    const opened = open();
    const { press, see, reach, moveKeyboard, spaceBelow } = opened;
    const cart = backend.world.carts[backend.world.members[0].id];
    cart.lines.push({ productId: COFFEE, quantity: 4, remarks: "" });

    await logIn(opened);
    await press(/^Tienda/);
    await press(/^Carrito, [1-9]/);
    await press("Validar carrito");
    await see("Te puede interesar...");
    await press("Continuar pedido");
    await see("Cupones y descuentos");
    await press("Continuar pedido");
    await press(/^\d\d:\d\d - \d\d:\d\d$/);
    await press(/^Método de pago/);
    await press("Tarjeta bancaria");
    await press("Aceptar");
    await press(/^He leído/);
    await press("Autorizar pago");
    await reach("http://localhost:8090/payment/card");
    moveKeyboard(true);
    // An iPhone scrolls the bank's page to its field by itself.
    if (os === "android") await eventually(() => expect(spaceBelow()).toBeGreaterThan(300));
    await reach("http://localhost:8090/payment/ok?order=1");
    await see("Hemos recibido tu compra correctamente");
    await eventually(() => expect(cart.lines).toEqual([]));
    // Whatever a phone's own cache kept would stay readable after a log-out.
    expect(backend.calls.filter(({ headers }) => !headers.get("Cache-Control")?.includes("no-store"))).toEqual([]);
  });

  it("goes on working when the system replaces its window", async () => {
    const { press, see, replaceWindow } = open();
    await press("Salir");
    await see("¡Hola!");
    await replaceWindow();
    await press("Inicia sesión");
    await see("Acceder");
  });

  it("restarts after a day away, and follows the link that led back to it only then", async () => {
    const lastRun = open();
    await logIn(lastRun);
    await lastRun.returnByLink("https://www.ruvizi.example/qr/?code=DESAYUNO");
    lastRun.close();
    phone = openPhone(os, backend, {}, lastRun.stores);
    // A second time, the coupon would be refused.
    await phone.see("Ya tienes el descuento disponible en Mis Cupones Ahorro");
  });

  it("opens what a tapped notification is about", async () => {
    const { press, see, tapNotification } = open({ ONE_SIGNAL_APP_ID: "played" });
    await press("Salir");
    await see("¡Hola!");
    tapNotification({ tp: "coupons" });
    await press("Aceptar");
    await see("Mis ofertas");
  });

  it("uses the whole screen again once the keyboard has closed", async () => {
    const { press, see, moveKeyboard, spaceBelow } = open();
    await press("Salir");
    await press("Inicia sesión");
    await see("Acceder");
    const before = spaceBelow();
    moveKeyboard(true);
    await eventually(() => expect(spaceBelow()).toBeGreaterThan(300));
    moveKeyboard(false);
    await eventually(() => expect(spaceBelow()).toBe(before));
  });
});
