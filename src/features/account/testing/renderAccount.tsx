import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render } from "@testing-library/react-native";
import { Text } from "react-native";
import { Provider } from "react-redux";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { endBackPause, navigationRef } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { ErrorDialogModal } from "#/ui/modals/ErrorDialogModal";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { TextModal } from "#/ui/modals/TextModal";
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

const Root = createNativeStackNavigator();
const Main = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

const HomeTabs = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    <Tabs.Screen name={EScreenConstants.HOME_SCREEN}>{() => <Text>Inicio</Text>}</Tabs.Screen>
  </Tabs.Navigator>
);

const MainStack = () => (
  <Main.Navigator screenOptions={{ headerShown: false }}>
    <Main.Screen name={EScreenConstants.HOME_TAB_STACK} component={HomeTabs} />
    <Main.Screen name={EScreenConstants.LOGIN_SCREEN} component={LoginRoute} />
  </Main.Navigator>
);

/** The home tabs with the login and its modals as the app has them, without the rest of the app. */
export function renderAccount() {
  endBackPause();
  render(
    <Provider store={AppStore}>
      <NavigationContainer ref={navigationRef} navigationInChildEnabled>
        <Root.Navigator screenOptions={{ headerShown: false }}>
          <Root.Screen name={EScreenConstants.MAIN_STACK} component={MainStack} />
          <Root.Group screenOptions={{ presentation: "transparentModal" }}>
            {Object.entries(modals).map(([name, modal]) => (
              <Root.Screen key={name} name={name} component={modal as never} />
            ))}
          </Root.Group>
        </Root.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}
