import { act, waitFor } from "@testing-library/react-native";
import { resetToLogin } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { navigateToHomeSequence } from "./navigateToHomeSequence";

const Nothing = () => null;

it("keeps the login in front when a refused member was led there meanwhile", async () => {
  renderRoutes({ NewVersionViewerScreen: Nothing, HomeTabStack: Nothing, LoginScreen: Nothing });
  act(resetToLogin);
  await act(navigateToHomeSequence);
  expect(openRoutes()).toEqual(["HomeTabStack", "LoginScreen"]);
});

it("remembers a tap on the first screen until the navigation is ready", async () => {
  await OriginalStorageModel.NewsShowed.saveIntoStorage({ V10DialogShowed: true });
  await navigateToHomeSequence();
  renderRoutes({
    NewVersionViewerScreen: Nothing,
    RequestNotificationPermissionScreen: Nothing,
    HomeTabStack: Nothing,
  });
  await waitFor(() => expect(openRoutes()).not.toContain("NewVersionViewerScreen"));
});
