/*
 * Checks which tab the offers open with, and what is on screen while the first load runs, succeeds
 * or fails. The real navigator is rendered with its two use cases mocked, so each test steers the
 * outcome through the favourites promise. Coupons resolve with one entry throughout. Fake timers
 * make the delay of the cover controllable.
 */
import { act, screen } from "@testing-library/react-native";
import { ActivityIndicator } from "react-native";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { MisFavoritosSliceActions } from "../../model/MisFavoritosReducer";
import { asUserGetMyCoupons } from "../../use-cases/asUserGetMyCoupons";
import { asUserGetMyFavourites } from "../../use-cases/asUserGetMyFavourites";
import { MyOffersTabStack } from "./MyOffersTabStack";

// Reduced motion turns the animated changes into immediate ones, so no test waits for them.
jest.mock("#/ui/layout/reducedMotion", () => ({ isMotionReduced: () => true, useReducedMotion: () => true }));
jest.mock("../../use-cases/asUserGetMyCoupons");
jest.mock("../../use-cases/asUserGetMyFavourites");

const FAVOURITES = "Zod Azudezeru";
const COUPONS = "Mis Cupones Ahorro";
/**
 * One key is enough, since the code under test counts keys. The cast spares a full response.
 */
const found = { code: {} } as never;

// The store is shared by the tests of this file, so favourites left by one would uncover the next
// from the start.
beforeEach(() => {
  jest.useFakeTimers();
  AppStore.dispatch(MisFavoritosSliceActions.resetReducer());
});

/**
 * The mocks need their answers before rendering, because the load starts on mount.
 */
const open = (favourites: Promise<never>) => {
  jest.mocked(asUserGetMyFavourites).mockReturnValue(favourites);
  jest.mocked(asUserGetMyCoupons).mockResolvedValue(found);
  renderRoutes({ MyOffersTabStack });
};
const shownTab = () => screen.getByRole("tab", { selected: true }).props.accessibilityLabel;

// Loads are functions so that the rejected promise is created inside its own test, where it is
// handled.
it.each([
  ["favourites", "there are some", () => Promise.resolve(found), FAVOURITES],
  ["coupons", "there are no favourites", () => Promise.resolve({} as never), COUPONS],
  ["favourites", "they could not be loaded", () => Promise.reject(), FAVOURITES],
])("the offers open with the %s when %s", async (_, __, load, tab) => {
  open(load());
  // Lets the settled promises run first; the timer that lifts the cover is set after them.
  await act(async () => {});
  // Matches the 1100 ms for which the cover outlasts the change to the coupons.
  await act(async () => jest.advanceTimersByTime(1100));
  expect(shownTab()).toBe(tab);
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull();
});

it("shows the known favourites while they are loaded again", async () => {
  // Has to be in the store before rendering, as the cover is decided on the first render.
  const response = { known: { couponCode: "known", name: { es: "Fresas" }, import: {} } } as never;
  AppStore.dispatch(MisFavoritosSliceActions.addCoupons({ response }));
  // A promise that never settles: whatever shows now cannot come from the answer.
  open(new Promise(() => {}));
  expect(screen.UNSAFE_queryByType(ActivityIndicator)).toBeNull();
  expect(shownTab()).toBe(FAVOURITES);
});

it("does not leave a tab that was opened meanwhile", async () => {
  let answer = (_: never) => {};
  open(new Promise((resolve) => (answer = resolve)));
  // Opens the tab that is already in front. Its index stays 0, so the new route parameters are the
  // one sign that somebody chose it.
  await act(async () => navigate("MyOffersTabStack", { screen: "MisFavoritosScreen" }));
  // No favourites but one coupon would normally switch to the coupons.
  await act(async () => answer({} as never));
  expect(shownTab()).toBe(FAVOURITES);
});

it("says in an empty tab that it is still loading, or that loading has failed", async () => {
  let fail = () => {};
  open(new Promise((_, reject) => (fail = reject)));
  act(() => navigate("MyOffersTabStack", { screen: "MisCuponesAhorroScreen" }));
  expect(screen.queryByText(/no dispones/)).toBeNull();
  expect(screen.getAllByText("Cargando tu información")).not.toHaveLength(0);
  await act(async () => fail());
  // A failed load must not pass for an empty answer.
  expect(screen.queryByText(/no dispones/)).toBeNull();
  expect(screen.getAllByText(/Hubo un problema al cargar/)).not.toHaveLength(0);
});
