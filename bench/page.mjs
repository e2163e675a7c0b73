export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** From the very first start to a member's login. */
export async function logIn(page) {
  await page.getByText("Salir", { exact: true }).click();
  await page.getByRole("tab", { name: "Perfil" }).click();
  await page.getByRole("button", { name: "Iniciar sesión" }).click();
  await page.getByLabel("DNI o Nº Socio").fill("12345678Z");
  await page.getByLabel(/^Contraseña/).fill("Compra2027!");
  await page.getByRole("button", { name: "Acceder" }).click();
}

/** Members are invited at any time to choose their favourites. */
export const invitation = (page) => page.getByText("Elige hasta 9 productos favoritos");

export const refuseInvitation = (page) => page.addLocatorHandler(invitation(page), () => page.keyboard.press("Escape"));

/** Slows the page's processor down. Gives the way to its developer tools. */
export async function slowDown(page, rate) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send("Emulation.setCPUThrottlingRate", { rate });
  return devtools;
}
