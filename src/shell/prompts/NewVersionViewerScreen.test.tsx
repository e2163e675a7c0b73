import { fireEvent, render, screen, userEvent, waitFor } from "@testing-library/react-native";
import { Dimensions, ScrollView } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { navigateReplace } from "#/core/navigation/navigationRef";
import { navigateToHomeSequence } from "../start/navigateToHomeSequence";
import { NewVersionViewerScreen } from "./NewVersionViewerScreen";

jest.mock("#/core/navigation/navigationRef", () => ({ navigateReplace: jest.fn() }));
jest.mock("../start/navigateToHomeSequence", () => ({ navigateToHomeSequence: jest.fn() }));
const goOn = jest.mocked(navigateToHomeSequence);

const frame = { x: 0, y: 0, width: 390, height: 844 };
const insets = { top: 47, right: 0, bottom: 34, left: 0 };
const draw = () =>
  render(
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <NewVersionViewerScreen />
    </SafeAreaProvider>,
  );

const EXTRA = "¡Ruvizi es ahorro!";

it("shows the text of each page, and closes only once", async () => {
  goOn.mockResolvedValue();
  draw();
  expect(screen.getByText(EXTRA)).toBeOnTheScreen();
  expect(screen.queryByText("¡Vamos allá!")).toBeNull();

  const x = 3 * Dimensions.get("window").width;
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { x } } });
  expect(screen.getByText("Tu lista, en un momento")).toBeOnTheScreen();
  expect(screen.queryByText(EXTRA)).toBeNull();

  await userEvent.press(screen.getByRole("button", { name: "¡Vamos allá!" }));
  await userEvent.press(screen.getByRole("button", { name: "Salir" }));
  expect(goOn).toHaveBeenCalledTimes(1);
});

it("leads to the home tabs when the next screen cannot be determined", async () => {
  goOn.mockRejectedValue(new Error());
  draw();
  await userEvent.press(screen.getByRole("button", { name: "Salir" }));
  await waitFor(() => expect(navigateReplace).toHaveBeenCalledWith("HomeTabStack"));
});
