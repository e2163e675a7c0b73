import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { render } from "@testing-library/react-native";
import type { ComponentType } from "react";
import { Provider } from "react-redux";
import { endBackPause, navigationRef } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";

// Routes differ in their parameters.
// biome-ignore lint/suspicious/noExplicitAny: see above
type Routes = Record<string, ComponentType<any>>;

const Stack = createNativeStackNavigator();

const toScreens = (routes: Routes) =>
  Object.entries(routes).map(([name, component]) => <Stack.Screen key={name} name={name} component={component} />);

/**
 * Renders the first of the screens with the app's state. The others and the modals open by their names, as in the app:
 * the screens in its main stack, the modals above it.
 */
export function renderRoutes(screens: Routes, modals: Routes = {}) {
  endBackPause();
  render(
    <Provider store={AppStore}>
      <NavigationContainer ref={navigationRef} navigationInChildEnabled>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="MainStack">
            {() => <Stack.Navigator screenOptions={{ headerShown: false }}>{toScreens(screens)}</Stack.Navigator>}
          </Stack.Screen>
          <Stack.Group screenOptions={{ presentation: "transparentModal" }}>{toScreens(modals)}</Stack.Group>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
}

/** The names of the open screens, followed by those of the modals above them. */
export function openRoutes() {
  const [main, ...above] = navigationRef.getRootState()?.routes ?? [];
  return [...(main?.state?.routes ?? []), ...above].map(({ name }) => name);
}
