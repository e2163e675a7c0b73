export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Goes from the first start of the app to a member's login. */
export async function logIn(page) {
  await page.getByText("Salir", { exact: true }).click();
  await page.getByRole("tab", { name: "Perfil" }).click();
  await page.getByRole("button", { name: "Iniciar sesión" }).click();
  await page.getByLabel("DNI o Nº Socio").fill("12345678Z");
  await page.getByLabel(/^Contraseña/).fill("Compra2027!");
  await page.getByRole("button", { name: "Acceder" }).click();
}

/** The invitation to choose favourites, which can appear at any time. */
export const invitation = (page) => page.getByText("Elige hasta 9 productos favoritos");

export const refuseInvitation = (page) => page.addLocatorHandler(invitation(page), () => page.keyboard.press("Escape"));

/** Slows the page's processor down. Returns a session of the browser's developer tools. */
export async function slowDown(page, rate) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate });
  return devtools;
}
