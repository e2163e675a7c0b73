import { waitFor } from "@testing-library/react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { navigationRef } from "#/core/navigation/navigationRef";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { followRefusal } from "./followRefusal";

const Nothing = () => null;

it.each([
  [
    "a device that the chain refuses",
    EServiceErrorCodes.PANEL_RUVIZI_LOGIN_SECURITY_CHECK_ERROR,
    "ErrorDialogModal",
    { hiddenId: true },
  ],
  [
    "a login that needs a second factor",
    { type: EServiceErrorCodes.LOGIN_NEED_DOBLE_FACTOR_CODE, emailTo: "e@example.com" },
    "DobleFactorModal",
    { userIdentification: "12345678Z", pass: "digest", emailTo: "e@example.com" },
  ],
])("leads to the login after %s, even before the first screen is there", async (_, failure, modal, params) => {
  await followRefusal(failure, { login: "12345678Z", password: "digest" });
  renderRoutes({ HomeTabStack: Nothing, LoginScreen: Nothing }, { [modal]: Nothing });
  await waitFor(() => expect(openRoutes()).toEqual(["HomeTabStack", "LoginScreen", modal]));
  expect(navigationRef.getRootState()?.routes.at(-1)?.params).toMatchObject(params);
});
