import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render, screen, userEvent } from "@testing-library/react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider } from "react-redux";
import { navigate, navigationRef } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { openProductList } from "#/features/catalogue/services/openCatalogue";
import { HomeTabStack } from "./HomeTabStack";

jest.mock("#/shell/prompts/runStartPrompts", () => ({ runStartPrompts: async () => {} }));
jest.mock("./homeTabs", () => {
  const open = () => () => null;
  return { homeTabs: { HomeScreen: open, STORE_IN_TAB_STACK: () => StoreStack, ProfileScreen: open } };
});

const Stack = createNativeStackNavigator();
const Nothing = () => null;
const StoreStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="StoreMainShowcaseScreen" component={Nothing} />
    <Stack.Screen name="SearchProductsScreen" component={Nothing} />
    <Stack.Screen name="ShoppingCarScreen" component={Nothing} />
    <Stack.Screen name="CategorySearchResultListScreen" component={Nothing} />
  </Stack.Navigator>
);
const MainStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="HomeTabStack" component={HomeTabStack} />
    <Stack.Screen name="CategorySearchResultListScreen" component={Nothing} />
  </Stack.Navigator>
);

const frame = { x: 0, y: 0, width: 390, height: 844 };
const mainScreens = () => navigationRef.getRootState()?.routes[0].state?.routes ?? [];
const storeScreens = () => mainScreens()[0].state?.routes[1].state?.routes.map(({ name }) => name);
const pressStore = () => userEvent.press(screen.getByRole("tab", { name: "Tienda" }));

beforeEach(async () => {
  render(
    <Provider store={AppStore}>
      <SafeAreaProvider initialMetrics={{ frame, insets: { top: 0, left: 0, right: 0, bottom: 0 } }}>
        <NavigationContainer ref={navigationRef} navigationInChildEnabled>
          <Stack.Navigator>
            <Stack.Screen name="MainStack" component={MainStack} />
          </Stack.Navigator>
        </NavigationContainer>
      </SafeAreaProvider>
    </Provider>,
  );
  await pressStore();
  act(() => navigate("SearchProductsScreen"));
  act(() => navigate("ShoppingCarScreen"));
});

it("goes back to the showcase on a second press of the store's tab", async () => {
  expect(storeScreens()).toHaveLength(3);
  await pressStore();
  expect(storeScreens()).toEqual(["StoreMainShowcaseScreen"]);
});

it("keeps the open screens of the store when the language changes", () => {
  act(() => {
    AppStore.dispatch(UserSliceActions.updateUserLanguage({ lang: "ca" }));
  });
  expect(storeScreens()).toHaveLength(3);
});

it("leaves the store for a list that is opened from the home", () => {
  act(() => openProductList({ title: "Para compartir" }, { fromHome: true }));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: "CategorySearchResultListScreen",
    params: { title: "Para compartir" },
  });
  expect(mainScreens().map(({ name }) => name)).toEqual(["HomeTabStack", "CategorySearchResultListScreen"]);
  expect(mainScreens()[0].state?.index).toBe(0);
});
