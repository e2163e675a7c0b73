import { DefaultTheme, NavigationContainer } from "@react-navigation/native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigationRef } from "#/core/navigation/navigationRef";
import { AppColors } from "#/ui/theme/AppColors";
import { RootStack } from "./RootStack";
import type { startScreens } from "./startScreens";
import { useAppNavigationContainer } from "./useAppNavigationContainer";
import { useBrowserBack } from "./useBrowserBack";
import { useResetAppIfBackground } from "./useResetAppIfBackground";

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: AppColors.WHITE_FFF } };

export type FirstScreen = keyof typeof startScreens;

const stateOf = (screen: FirstScreen) => ({
  routes: [{ name: EScreenConstants.MAIN_STACK, state: { routes: [{ name: screen }] } }],
});

/** All screens and modals, or only the maintenance screen while the app is closed for this device. */
export function AppNavigationContainer({ firstScreen }: { firstScreen: FirstScreen }) {
  useResetAppIfBackground();
  useBrowserBack();
  const { onStateChange } = useAppNavigationContainer();
  /** An app that opens without the splash has not navigated yet, but its first screen has to be reported too. */
  function tellFirstScreen() {
    if (firstScreen !== EScreenConstants.OBSPLASH_SCREEN) onStateChange(navigationRef.getRootState());
  }

  return (
    <NavigationContainer
      ref={navigationRef}
      initialState={stateOf(firstScreen)}
      theme={theme}
      onReady={tellFirstScreen}
      onStateChange={onStateChange}
      documentTitle={{ enabled: false }}
      navigationInChildEnabled
    >
      <RootStack />
    </NavigationContainer>
  );
}
