import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { MaintenanceScreen } from "../maintenance/MaintenanceScreen";
import { createStack } from "./createStack";

const Stack = createStack();

/** Takes the place of all screens and modals while the app is closed for this device. */
export const MaintenanceStack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name={EScreenConstants.MAINTENANCE_SCREEN} component={MaintenanceScreen} />
  </Stack.Navigator>
);
