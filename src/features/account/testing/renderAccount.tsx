import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { Text } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { ErrorDialogModal } from "#/ui/modals/ErrorDialogModal";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { TextModal } from "#/ui/modals/TextModal";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { AddExtraIdentificationModal } from "../modals/AddExtraIdentificationModal";
import { ChangePasswordModal } from "../modals/ChangePasswordModal";
import { DobleFactorErrorModal } from "../modals/DobleFactorErrorModal";
import { DobleFactorModal } from "../modals/DobleFactorModal";
import { RecoverPasswordModal } from "../modals/RecoverPasswordModal";
import { LoginRoute } from "../screens/LoginRoute";

const modals = {
  [EModalConstants.ADD_EXTRA_IDENTIFICATION_MODAL]: AddExtraIdentificationModal,
  [EModalConstants.CHANGE_PASSWORD_MODAL]: ChangePasswordModal,
  [EModalConstants.DOBLE_FACTOR_MODAL]: DobleFactorModal,
  [EModalConstants.DOBLE_FACTOR_ERROR_MODAL]: DobleFactorErrorModal,
  [EModalConstants.RECOVER_PASSWORD_MODAL]: RecoverPasswordModal,
  [EModalConstants.ERROR_DIALOG_MODAL]: ErrorDialogModal,
  [EModalConstants.GENERAL_CONNECTION_ERROR_MODAL]: GeneralConnectionErrorModal,
  [EModalConstants.TEXT_MODAL]: TextModal,
};

const Tabs = createBottomTabNavigator();

const HomeTabs = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name={EScreenConstants.HOME_SCREEN}>{() => <Text>Inicio</Text>}</Tabs.Screen>
  </Tabs.Navigator>
);

const screens = { [EScreenConstants.HOME_TAB_STACK]: HomeTabs, [EScreenConstants.LOGIN_SCREEN]: LoginRoute };

/** Renders the home tabs, the login and its modals as the app has them, without the rest of the app. */
export const renderAccount = () => renderRoutes(screens, modals);
