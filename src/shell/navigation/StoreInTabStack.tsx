import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { ByLanguage } from "./ByLanguage";
import { createStack } from "./createStack";
import { storeScreens } from "./storeScreens";

const Stack = createStack();

/** With the tab bar below them, these screens need no safe area at the bottom. */
const inStoreTab = { isInStoreTab: true };

const getShowcase = () =>
  require("#/features/home/screens/StoreMainShowcaseScreen/StoreMainShowcaseScreen").StoreMainShowcaseScreen;

/** The online store's tab. What is opened from here stays above the tab bar; the main stack has the same screens. */
export function StoreInTabStack() {
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false }}
      screenLayout={({ children }) => <ByLanguage>{children}</ByLanguage>}
    >
      <Stack.Screen name={EScreenConstants.STORE_MAIN_SHOWCASE_SCREEN} getComponent={getShowcase} />
      {Object.entries(storeScreens).map(([name, getComponent]) => (
        <Stack.Screen key={name} name={name} getComponent={getComponent} initialParams={inStoreTab} />
      ))}
    </Stack.Navigator>
  );
}
