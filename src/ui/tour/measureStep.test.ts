import { measureStep } from "./measureStep";

it("points at where the step stands after a scroll, which a phone tells two frames later", async () => {
  let offset = 0;
  const screen = { measureInWindow: (tell: (...rect: number[]) => void) => tell(0, 0, 360, 640) };
  const scroll = {
    ...screen,
    getInnerViewRef: () => ({}),
    async scrollTo({ y }: { y: number }) {
      for (const _ of [1, 2]) await new Promise(requestAnimationFrame);
      offset = y;
    },
  };
  const step = {
    measureInWindow: (tell: (...rect: number[]) => void) => tell(0, 900 - offset, 100, 50),
    measureLayout: (_content: object, tell: (...rect: number[]) => void) => tell(0, 900, 100, 50),
  };
  expect(await measureStep(step as never, screen as never, scroll as never)).toMatchObject({ y: 100, height: 50 });
});
