import type { Page } from "playwright-core";

/** Pulls the list on the screen down to load it anew. */
export async function pull(page: Page) {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove", y: number) =>
    finger.send("Input.dispatchTouchEvent", { type, touchPoints: [{ x: 195, y }] });
  await touch("touchStart", 300);
  for (let y = 320; y <= 600; y += 40) await touch("touchMove", y);
  await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
}
