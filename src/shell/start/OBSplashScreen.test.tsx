import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { navigationRef } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { LoginUtils } from "#/features/account/services/LoginUtils";
import * as secureStore from "#/platform/secureStore";
import { DecisionModal } from "#/ui/modals/DecisionModal";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { initializeApp, VERSION_ERROR } from "./initializeApp";
import { OBSplashScreen } from "./OBSplashScreen";

jest.mock("./initializeApp", () => ({ ...jest.requireActual("./initializeApp"), initializeApp: jest.fn() }));
jest.mock("#/ui/theme/fonts", () => ({ loadFonts: async () => {} }));

const start = jest.mocked(initializeApp);
const Nothing = () => null;

const openParams = () => navigationRef.getRootState()?.routes.at(-1)?.params;
const press = (name: string) => userEvent.press(screen.getByRole("button", { name }));

const startApp = () =>
  renderRoutes(
    { OBSplashScreen, HomeTabStack: Nothing, LoginScreen: Nothing },
    { DecisionModal, NeedUpdateModal: Nothing, ErrorDialogModal: Nothing, DobleFactorModal: Nothing },
  );

beforeEach(async () => {
  start.mockReset().mockResolvedValue();
  // No first start, so nothing stands between the splash and the home.
  await OriginalStorageModel.NewsShowed.saveIntoStorage({ V10DialogShowed: true });
  await OriginalStorageModel.UserLogin.saveIntoStorage({ login: "12345678Z", password: "digest" });
  jest.spyOn(LoginUtils, "logOutUser").mockImplementation(async () => {
    await OriginalStorageModel.UserLogin.saveIntoStorage({ password: "" });
  });
});

it.each([
  ["a version that is too old", VERSION_ERROR, ["OBSplashScreen", "NeedUpdateModal"], {}],
  [
    "a device that the chain refuses",
    EServiceErrorCodes.PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR,
    ["HomeTabStack", "LoginScreen", "ErrorDialogModal"],
    { hiddenId: true },
  ],
  [
    "a login that needs a second factor",
    { type: EServiceErrorCodes.LOGIN_NEED_DOBLE_FACTOR_CODE, emailTo: "e@example.com" },
    ["HomeTabStack", "LoginScreen", "DobleFactorModal"],
    { userIdentification: "12345678Z", pass: "digest", emailTo: "e@example.com" },
  ],
])("leads on from %s", async (_, failure, routes, params) => {
  start.mockRejectedValue(failure);
  startApp();
  await waitFor(() => expect(openRoutes()).toEqual(routes));
  expect(openParams() ?? {}).toMatchObject(params);
});

it("offers another try after any other failure, until it is answered", async () => {
  start.mockRejectedValueOnce(new Error());
  startApp();
  await screen.findByText("Reintentar");
  // Android's back button closes the question.
  act(() => navigationRef.goBack());
  await screen.findByText("Reintentar");
  expect(start).toHaveBeenCalledTimes(1);

  await press("Reintentar");
  await waitFor(() => expect(openRoutes()).toEqual(["HomeTabStack"]));
});

it("gives records up that the phone does not open, once two more tries have been in vain", async () => {
  const giveUp = jest.spyOn(secureStore, "startEmptyIfShut");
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
