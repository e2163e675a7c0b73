import type { ScrollView, View } from "react-native";

/** Where a step stands in its screen. */
export type StepPlace = {
  x: number;
  y: number;
  width: number;
  height: number;
  screenWidth: number;
  screenHeight: number;
};

/** Room left above a step that had to be scrolled into sight. */
const ROOM_ABOVE = 100;
/** How many frames a scroll may take to show. At the end of its content a scroll view does not move at all. */
const MOST_FRAMES = 10;

/** What a scroll view also has, though its type does not say so. */
type MeasurableScrollView = ScrollView & Pick<View, "measureInWindow"> & { getInnerViewRef: () => View };

type Rect = { x: number; y: number; width: number; height: number };

const measure = (view: Pick<View, "measureInWindow">) =>
  new Promise<Rect>((done) => view.measureInWindow((x, y, width, height) => done({ x, y, width, height })));

const nextFrame = () => new Promise((done) => requestAnimationFrame(done));

/** Phones scroll beside the script, and go on telling it the former place for a frame or two. */
async function awaitMove(view: View, formerY: number) {
  for (let frame = 0; frame < MOST_FRAMES; frame++) {
    await nextFrame();
    if ((await measure(view)).y !== formerY) return;
  }
}

async function bringIntoSight(view: View, scroll: MeasurableScrollView) {
  const [step, frame] = await Promise.all([measure(view), measure(scroll)]);
  if (step.y >= frame.y && step.y + step.height <= frame.y + frame.height) return;
  await new Promise<void>((done) => {
    const scrollTo = (_x: number, y: number) => {
      scroll.scrollTo({ y: Math.max(0, y - ROOM_ABOVE), animated: false });
      awaitMove(view, step.y).then(done);
    };
    view.measureLayout(scroll.getInnerViewRef(), scrollTo, done);
  });
}

export async function measureStep(view: View, screen: View, scroll?: ScrollView | null): Promise<StepPlace> {
  if (scroll) await bringIntoSight(view, scroll as MeasurableScrollView);
  const [step, around] = await Promise.all([measure(view), measure(screen)]);
  return {
    ...step,
    x: step.x - around.x,
    y: step.y - around.y,
    screenWidth: around.width,
    screenHeight: around.height,
  };
}
