import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, render } from "@testing-library/react-native";
import { isMeantForLastRoute } from "./doublePress";
import { closeEverywhere, goBackAtOnce, navigate, navigatePush, navigationRef, routeInFront } from "./navigationRef";

const Stack = createNativeStackNavigator();
const Nothing = () => null;

const ShopStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="StoreMainShowcaseScreen" component={Nothing} />
    <Stack.Screen name="SearchProductsScreen" component={Nothing} />
  </Stack.Navigator>
);

const MainStack = () => (
  <Stack.Navigator>
    <Stack.Screen name="STORE_IN_TAB_STACK" component={ShopStack} />
    <Stack.Screen name="HelpScreen" component={Nothing} />
  </Stack.Navigator>
);

type State = { routes: { name: string; state?: State }[] };

/** The open routes, each with those inside it. */
const namesIn = (state: State): unknown[] =>
  state.routes.flatMap(({ name, state }) => (state ? [name, namesIn(state)] : [name]));
const openRoutes = () => namesIn(navigationRef.getRootState() as State);

beforeEach(() => {
  render(
    <NavigationContainer ref={navigationRef} navigationInChildEnabled>
      <Stack.Navigator>
        <Stack.Screen name="MainStack" component={MainStack} />
        <Stack.Screen name="TextModal" component={Nothing} options={{ presentation: "transparentModal" }} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

it("goes back to a nested screen that is open already", () => {
  const openShowcase = () => navigate("STORE_IN_TAB_STACK", { screen: "StoreMainShowcaseScreen" });
  act(() => navigate("SearchProductsScreen"));
  act(openShowcase);
  expect(openRoutes()).toEqual(["MainStack", ["STORE_IN_TAB_STACK", ["StoreMainShowcaseScreen"]]]);
});

it("closes a screen that lies under others", () => {
  act(() => navigate("SearchProductsScreen"));
  act(() => navigate("HelpScreen"));
  act(() => closeEverywhere(["SearchProductsScreen"]));
  expect(openRoutes()).toEqual(["MainStack", ["STORE_IN_TAB_STACK", ["StoreMainShowcaseScreen"], "HelpScreen"]]);
  expect(routeInFront()?.name).toBe("HelpScreen");
});

it("pushes a screen once for a double tap, closes the modals in front and keeps its earlier copy", () => {
  const push = () => navigatePush("HelpScreen");
  act(push);
  act(() => navigate("TextModal", { text: "" }));
  // Stop the clock, so that this counts as a double tap even on a busy machine.
  const now = performance.now();
  const clock = jest.spyOn(performance, "now").mockReturnValue(now);
  act(push);
  act(push);
  clock.mockRestore();
  const shop = ["STORE_IN_TAB_STACK", ["StoreMainShowcaseScreen"]];
  expect(openRoutes()).toEqual(["MainStack", [...shop, "HelpScreen", "HelpScreen"]]);
});

it("ignores the second press of a double tap when the first one has closed a screen", () => {
  const isMeant = (timeStamp: number, pageY: number) =>
    !isMeantForLastRoute({ timeStamp, nativeEvent: { pageX: 100, pageY } });
  act(() => navigate("TextModal", { text: "" }));
  expect([isMeant(1000, 700), isMeant(1100, 700)]).toEqual([true, true]);
  act(() => void goBackAtOnce());
  expect([isMeant(1200, 705), isMeant(1250, 600), isMeant(1900, 700)]).toEqual([false, true, true]);
});
