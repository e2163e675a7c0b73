import { act } from "@testing-library/react-native";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { navigateToHomeSequence } from "./navigateToHomeSequence";

const Nothing = () => null;

it("leads on from a first screen that was tapped before the navigation was ready", async () => {
  await OriginalStorageModel.NewsShowed.saveIntoStorage({ V10DialogShowed: true });
  const leading = navigateToHomeSequence();
  // Long enough to find out where to.
  await new Promise(setImmediate);
  renderRoutes({ NewVersionViewerScreen: Nothing, HomeTabStack: Nothing });
  await act(() => leading);
  expect(openRoutes()).toEqual(["HomeTabStack"]);
});
