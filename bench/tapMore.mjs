import { median } from "./page.mjs";

const MORE = '[aria-label="Más cantidad"]';
/** How long a finger stays on the screen. */
const TOUCH_MS = 80;
/** Short enough for the next tap to come before the last one is sent to the online store. */
const PAUSE_MS = 100;
/** A place at the top of the screen where there is nothing to tap. */
const NOTHING = { x: 195, y: 10 };

/**
 * Notes the milliseconds from lifting the finger to the next frame, and how many frames that took. For "+" it is the
 * frame that shows the new quantity.
 */
function noteTaps() {
  window.taps = [];
  window.frames = [];
  let left = 0;
  addEventListener("pointerup", ({ timeStamp }) => (left = timeStamp), true);
  const note = ({ target }) => {
    const start = left;
    const selector = target.closest('[aria-label="Más cantidad"]')?.parentElement;
    const before = selector?.textContent;
    let frames = 0;
    const look = () =>
      requestAnimationFrame(() => {
        frames++;
        const { port1, port2 } = new MessageChannel();
        // The message arrives once the frame has been drawn.
        port1.onmessage = () => {
          if (selector && selector.textContent === before) look();
          else {
            window.taps.push(performance.now() - start);
            window.frames.push(frames);
          }
        };
        port2.postMessage("");
      });
    look();
  };
  addEventListener("click", note, true);
}

/** The centres of all "+" buttons that are not covered. */
const findMore = (more) =>
  [...document.querySelectorAll(more)].flatMap((button) => {
    const { x, y, width, height } = button.getBoundingClientRect();
    const middle = { x: x + width / 2, y: y + height / 2 };
    return button.contains(document.elementFromPoint(middle.x, middle.y)) ? [middle] : [];
  });

/**
 * Taps alternately on the "+" of a product and on nothing. Returns the time of the first tap, which is slower as much
 * code runs for the first time, the medians of the other taps and of those on nothing, and the highest number of frames
 * that a tap took.
 */
export async function tapMore(page, taps) {
  const finger = await page.context().newCDPSession(page);
  const places = await page.evaluate(findMore, MORE);
  await page.evaluate(noteTaps);
  for (let tap = 0; tap < taps; tap++) {
    for (const place of [places[tap % places.length], NOTHING]) {
      await finger.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [place] });
      await page.waitForTimeout(TOUCH_MS);
      await finger.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
      await page.waitForTimeout(PAUSE_MS);
    }
  }
  const [times, frames] = await page.evaluate(() => [window.taps, window.frames]);
  if (times.length !== 2 * taps) throw new Error(`${times.length} of ${2 * taps} taps were seen.`);
  const [first, ...others] = times.filter((_, index) => index % 2 === 0);
  return {
    first,
    tap: median(others),
    nothing: median(times.filter((_, index) => index % 2)),
    frames: Math.max(...frames),
  };
}
