import { NavigationContainer } from "@react-navigation/native";
import { act, render, screen } from "@testing-library/react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { navigate, navigationRef } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { GeneralSliceActions } from "#/core/state/GeneralReducer";
import { InStore } from "#/ui/testing/InStore";
import { RootStack } from "./RootStack";

jest.mock("./MainStack", () => ({ MainStack: () => null }));

const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 0, left: 0, right: 0, bottom: 0 };

function setMaintenance(maintenance: boolean) {
  const list = { maintenance, maintenanceEs: "Volvemos a las diez.", maintenanceVa: "", maintenanceWhitelist: [] };
  act(() => void AppStore.dispatch(GeneralSliceActions.updateMaintenanceMode({ list })));
}

it("stays when maintenance closes all modals: iPhones would keep one of them", () => {
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <NavigationContainer ref={navigationRef}>
        <RootStack />
      </NavigationContainer>
    </SafeAreaProvider>,
    { wrapper: InStore },
  );
  act(() => navigate("TextModal", { text: "Lower" }));
  act(() => navigate("ErrorDialogModal", { body: "Upper" }));
  const opened = navigationRef.getRootState();
  expect(opened?.routes).toHaveLength(3);

  setMaintenance(true);
  expect(screen.getByText("Volvemos a las diez.")).toBeTruthy();
  expect(navigationRef.getRootState()).toMatchObject({ key: opened?.key, routes: [{ name: "MaintenanceScreen" }] });

  setMaintenance(false);
  expect(navigationRef.getRootState()).toMatchObject({ key: opened?.key, routes: [{ name: "MainStack" }] });
});
