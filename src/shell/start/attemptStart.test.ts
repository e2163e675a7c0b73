import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { USER_NOT_LOGGED } from "#/features/account/services/restoreLogin";
import { attemptStart, findFirstScreen } from "./attemptStart";
import { initializeApp, VERSION_ERROR } from "./initializeApp";

jest.mock("./initializeApp", () => ({ ...jest.requireActual("./initializeApp"), initializeApp: jest.fn() }));
jest.mock("#/ui/theme/fonts", () => ({ loadFonts: async () => {} }));

const member = { userLogged: true, loginDate: new Date() };
const leaveVisitor = () => Promise.reject(USER_NOT_LOGGED);

it.each([
  ["the home for a visitor who is ready at once", {}, leaveVisitor, "HomeTabStack"],
  ["the splash while a service is slow", {}, () => new Promise<void>(() => {}), "OBSplashScreen"],
  ["the splash below what a failure opens", {}, () => Promise.reject(VERSION_ERROR), "OBSplashScreen"],
  ["the splash for a member, whose login may be refused", member, leaveVisitor, "OBSplashScreen"],
])("draws first %s", async (_, login, outcome, screen) => {
  await OriginalStorageModel.NewsShowed.saveIntoStorage({ V10DialogShowed: true });
  await OriginalStorageModel.UserLogin.replaceInStorage(login);
  const start = jest.mocked(initializeApp).mockReset().mockImplementation(outcome);
  expect(await findFirstScreen()).toBe(screen);
  // The splash goes on with this attempt; one that follows the home is another start.
  attemptStart().end.catch(() => {});
  expect(start).toHaveBeenCalledTimes(screen === "OBSplashScreen" ? 1 : 2);
});
