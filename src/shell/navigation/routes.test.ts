import { homeTabs } from "./homeTabs";
import { laterScreens } from "./laterScreens";
import { startScreens } from "./startScreens";

it("finds the screen of every route", () => {
  const routes = Object.entries({ ...laterScreens, ...startScreens, ...homeTabs });
  expect(routes.filter(([, load]) => !load()).map(([name]) => name)).toEqual([]);
});
