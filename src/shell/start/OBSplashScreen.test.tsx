import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { navigationRef } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import * as secureStore from "#/platform/secureStore";
import { DecisionModal } from "#/ui/modals/DecisionModal";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { initializeApp, VERSION_ERROR } from "./initializeApp";
import { OBSplashScreen } from "./OBSplashScreen";

jest.mock("./initializeApp", () => ({ ...jest.requireActual("./initializeApp"), initializeApp: jest.fn() }));
jest.mock("#/ui/theme/fonts", () => ({ loadFonts: async () => {} }));

const start = jest.mocked(initializeApp);
const Nothing = () => null;

const press = (name: string) => userEvent.press(screen.getByRole("button", { name }));

const startApp = () =>
  renderRoutes(
    { OBSplashScreen, HomeTabStack: Nothing, LoginScreen: Nothing },
    { DecisionModal, NeedUpdateModal: Nothing },
  );

beforeEach(async () => {
  start.mockReset().mockResolvedValue();
  // Not the first start, so that no other screen comes between the splash and the home.
  await OriginalStorageModel.NewsShowed.saveIntoStorage({ V10DialogShowed: true });
});

it("stays beneath the link to the app store when the version is too old", async () => {
  start.mockRejectedValue(VERSION_ERROR);
  startApp();
  await waitFor(() => expect(openRoutes()).toEqual(["OBSplashScreen", "NeedUpdateModal"]));
});

it("asks whether to try again after any other failure, until it is answered", async () => {
  start.mockRejectedValueOnce(new Error());
  startApp();
  await screen.findByText("Reintentar");
  // Android's back button closes the question, which then returns.
  act(() => navigationRef.goBack());
  await screen.findByText("Reintentar");
  expect(start).toHaveBeenCalledTimes(1);

  await press("Reintentar");
  await waitFor(() => expect(openRoutes()).toEqual(["HomeTabStack"]));
});

it("gives up records that the phone cannot open once two attempts have failed", async () => {
  const giveUp = jest.spyOn(secureStore, "startEmptyIfLocked");
  start.mockRejectedValueOnce(new Error()).mockRejectedValueOnce(new Error());
  startApp();
  await screen.findByText("Reintentar");
  await press("Reintentar");
  await screen.findByText("Reintentar");
  expect(giveUp).not.toHaveBeenCalled();
  await press("Reintentar");
  await waitFor(() => expect(openRoutes()).toEqual(["HomeTabStack"]));
  expect(giveUp).toHaveBeenCalledTimes(1);
});
