import type { Page } from "playwright-core";
import { eventually } from "./support/eventually";
import { useApp } from "./support/openApp";

/** Describes everything that is wrong with the elements on the page. */
const findFaults = (page: Page) =>
  page.evaluate(() => {
    const faults: string[] = [];
    const controls = "button, a, input, [role=link], [role=radio], [role=checkbox], [role=switch], [role=tab]";
    for (const control of document.querySelectorAll<HTMLElement>(controls)) {
      const name = control.ariaLabel || control.textContent || control.getAttribute("placeholder");
      if (!name?.trim()) faults.push(`without a name: ${control.outerHTML.slice(0, 200)}`);
    }
    for (const element of document.querySelectorAll<HTMLElement>("#root *")) {
      const { right, width } = element.getBoundingClientRect();
      if (width > 0 && right > document.documentElement.clientWidth + 1) {
        faults.push(`wider than the screen: ${element.textContent?.slice(0, 60)}`);
      }
    }
    return faults;
  });

describe("the elements of the interface", () => {
  const app = useApp(process.env.DEVELOPMENT_BUILD);

  it.each([
    { language: "Castellano", width: 390 },
    { language: "Castellano", width: 320 },
    { language: "Valencià", width: 320 },
  ])("have names and fit on the screen: $language, $width wide", async ({ language, width }) => {
    const page = await app.open({ query: "?gallery", width });
    await page.getByText(language, { exact: true }).click();
    await page.getByText("OBRadioButton").first().waitFor();
    expect(await findFaults(page)).toEqual([]);
  });

  it("are as high as their text, as in Safari before version 26.2, if they cannot be edited", async () => {
    const page = await app.open({ query: "?gallery" });
    await page.addStyleTag({ content: "textarea { field-sizing: fixed !important }" });
    await page.evaluate(() => {
      CSS.supports = () => false;
    });
    await page.setViewportSize({ width: 360, height: 844 });
    const heights = (name: string) =>
      page.getByLabel(name, { exact: true }).evaluate((text) => [text.clientHeight, text.scrollHeight]);
    await eventually(async () => {
      const [long, whole] = await heights("Nombre");
      const [short] = await heights("Provincia");
      expect(long).toBe(whole);
      expect(short).toBeLessThan(long - 15);
    });
  });

  it("get a new image when their colour changes, as Safari would go on showing the first one", async () => {
    const page = await app.open({ query: "?gallery" });
    const box = page.getByRole("checkbox", { name: "Acepto las condiciones" });
    const image = await box.locator("[style*='#tint-']").elementHandle();
    const wasChecked = await box.isChecked();
    await box.press("Space");
    await box.and(page.getByRole("checkbox", { checked: !wasChecked })).waitFor();
    expect(await image?.evaluate((element) => element.isConnected)).toBe(false);
  });

  it("can be used by keyboard, whose focus stays in a dialog until Escape", async () => {
    const page = await app.open({ query: "?gallery" });
    await page.getByRole("radio", { name: "Postal" }).press("Space");
    await page.getByRole("radio", { name: "Postal", checked: true }).waitFor();

    const opener = page.getByRole("button", { name: "showDialog", exact: true });
    await opener.press("Enter");
    const dialog = page.getByRole("dialog");
    await dialog.waitFor();
    for (let step = 0; step < 5; step++) {
      await page.keyboard.press("Tab");
      expect(await dialog.evaluate((element) => element.contains(document.activeElement))).toBe(true);
    }
    await page.keyboard.press("Escape");
    await dialog.waitFor({ state: "detached" });
    await opener.and(page.locator(":focus")).waitFor();
  });

  it("uncover the buttons behind a row when the keyboard reaches them", async () => {
    const page = await app.open({ query: "?gallery" });
    const row = page.getByRole("link", { name: "Leche entera", exact: true });
    await row.focus();
    await page.keyboard.press("Shift+Tab");
    await page.locator("[aria-label='Eliminar, Leche entera']:focus").waitFor();
    await page.waitForFunction((card) => Number(card?.getBoundingClientRect().x) < 0, await row.elementHandle());
  });
});
