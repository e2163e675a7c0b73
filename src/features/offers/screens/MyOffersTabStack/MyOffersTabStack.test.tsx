import { act, screen } from "@testing-library/react-native";
import { ActivityIndicator } from "react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { asUserGetMyCoupons } from "../../use-cases/asUserGetMyCoupons";
import { asUserGetMyFavourites } from "../../use-cases/asUserGetMyFavourites";
import { MyOffersTabStack } from "./MyOffersTabStack";

jest.mock("#/ui/layout/reducedMotion", () => ({ isMotionReduced: () => true, useReducedMotion: () => true }));
jest.mock("../../use-cases/asUserGetMyCoupons");
jest.mock("../../use-cases/asUserGetMyFavourites");

const FAVOURITES = "Zod Azudezeru";
const COUPONS = "Mis Cupones Ahorro";
const found = { code: {} } as never;

beforeEach(() => jest.useFakeTimers());

const open = (favourites: Promise<never>) => {
  jest.mocked(asUserGetMyFavourites).mockReturnValue(favourites);
  jest.mocked(asUserGetMyCoupons).mockResolvedValue(found);
  renderRoutes({ MyOffersTabStack });
};
const shownTab = () => screen.getByRole("tab", { selected: true }).props.accessibilityLabel;

it.each([
  ["favourites", "there are some", () => Promise.resolve(found), FAVOURITES],
  ["coupons", "there are no favourites", () => Promise.resolve({} as never), COUPONS],
  ["favourites", "they could not be had", () => Promise.reject(), FAVOURITES],
])("the offers begin with the %s when %s", async (_, __, load, tab) => {
  open(load());
  await act(async () => {});
  await act(async () => jest.advanceTimersByTime(1100));
  expect(shownTab()).toBe(tab);
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull();
});

it("leaves the tab that somebody has opened meanwhile", async () => {
  let answer = (_: never) => {};
  open(new Promise((resolve) => (answer = resolve)));
  await act(async () => navigate("MyOffersTabStack", { screen: "MisFavoritosScreen" }));
  await act(async () => answer({} as never));
  expect(shownTab()).toBe(FAVOURITES);
});
