import { DefaultTheme, NavigationContainer } from "@react-navigation/native";
import { navigationRef } from "#/core/navigation/navigationRef";
import { useAppSelector } from "#/core/state/AppStore";
import { AppColors } from "#/ui/theme/AppColors";
import { MaintenanceStack } from "./MaintenanceStack";
import { RootStack } from "./RootStack";
import { useAppNavigationContainer } from "./useAppNavigationContainer";
import { useBrowserBack } from "./useBrowserBack";
import { useResetAppIfBackground } from "./useResetAppIfBackground";

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: AppColors.WHITE_FFF } };

/** All screens and modals, or only the maintenance screen while the app is closed for this device. */
export function AppNavigationContainer() {
  useResetAppIfBackground();
  useBrowserBack();
  const { onStateChange } = useAppNavigationContainer();
  const isInMaintenance = useAppSelector(({ GeneralReducer }) => GeneralReducer.maintenanceData.maintenance);

  return (
    <NavigationContainer
      ref={navigationRef}
      theme={theme}
      onStateChange={onStateChange}
      documentTitle={{ enabled: false }}
      navigationInChildEnabled
    >
      {isInMaintenance ? <MaintenanceStack /> : <RootStack />}
    </NavigationContainer>
  );
}
