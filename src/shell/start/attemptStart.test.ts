import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { USER_NOT_LOGGED } from "#/features/account/services/restoreLogin";
import { attemptStart, findFirstScreen } from "./attemptStart";
import { initializeApp, VERSION_ERROR } from "./initializeApp";

jest.mock("./initializeApp", () => ({ ...jest.requireActual("./initializeApp"), initializeApp: jest.fn() }));
jest.mock("#/ui/theme/fonts", () => ({ loadFonts: async () => {} }));

it.each([
  ["the home for a member who is ready at once", async () => {}, "HomeTabStack"],
  ["the home for a visitor who is ready at once", () => Promise.reject(USER_NOT_LOGGED), "HomeTabStack"],
  ["the splash while a service is slow", () => new Promise<void>(() => {}), "OBSplashScreen"],
  ["the splash beneath the message about a failure", () => Promise.reject(VERSION_ERROR), "OBSplashScreen"],
])("shows first %s", async (_, outcome, screen) => {
  await OriginalStorageModel.NewsShowed.saveIntoStorage({ V10DialogShowed: true });
  const start = jest.mocked(initializeApp).mockReset().mockImplementation(outcome);
  expect(await findFirstScreen()).toBe(screen);
  // The splash continues this attempt. After the home, the next attempt is a new start.
  attemptStart().catch(() => {});
  expect(start).toHaveBeenCalledTimes(screen === "OBSplashScreen" ? 1 : 2);
});
