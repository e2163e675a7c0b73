import type { Page } from "playwright-core";

type Fiber = { child?: Fiber; sibling?: Fiber; memoizedProps?: { navigation?: { navigate(route: string): void } } };

/** Opens a screen by the name of its route, where no other screen leads to it. */
export const openRoute = (page: Page, name: string) =>
  page.evaluate((route) => {
    const root = Object.entries(document.getElementById("root") ?? {}).find(([key]) => key.startsWith("__reactCont"));
    const fibers: (Fiber | undefined)[] = [root?.[1]];
    while (fibers.length) {
      const fiber = fibers.pop();
      const navigation = fiber?.memoizedProps?.navigation;
      if (navigation) return navigation.navigate(route);
      if (fiber) fibers.push(fiber.sibling, fiber.child);
    }
  }, name);
