import { render, screen, userEvent } from "@testing-library/react-native";
import { BackHandler, Text } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { OBBaseModal } from "./OBBaseModal";

class Notice extends OBBaseModal {
  override renderContent() {
    return (
      <>
        {this.getCloseViewComponent()}
        <Text>Wi-Fi</Text>
      </>
    );
  }
}

class BusyNotice extends Notice {
  override backHandler = () => false;
  override onBackPressed() {}
}

const goBack = jest.fn();
const navigation = { goBack, isFocused: () => true, addListener: () => () => {} };
const route = { key: "Notice", name: "Notice", params: undefined };
const noInsets = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };
const show = (Modal: typeof OBBaseModal) =>
  render(
    <SafeAreaProvider initialMetrics={noInsets}>
      <Modal navigation={navigation} route={route} />
    </SafeAreaProvider>,
  );

afterEach(() => goBack.mockClear());

it("closes with its cross and with a tap beside the card, not with a tap on it", async () => {
  show(Notice);
  await userEvent.press(screen.getByText("Wi-Fi"));
  expect(goBack).not.toHaveBeenCalled();
  await userEvent.press(screen.getByRole("button", { name: "Cerrar" }));
  expect(goBack).toHaveBeenCalledTimes(1);
  await userEvent.press(screen.UNSAFE_getByType("RCTScrollView" as never));
  expect(goBack).toHaveBeenCalledTimes(2);
});

it("stays open when a subclass prevents closing", async () => {
  show(BusyNotice);
  await userEvent.press(screen.getByRole("button", { name: "Cerrar" }));
  expect(goBack).not.toHaveBeenCalled();
});

it.each([
  ["takes Android's back button", Notice, true],
  ["leaves Android's back button to the navigator when a subclass says so", BusyNotice, false],
])("%s, and stops listening when it closes", (_, Modal, isTaken) => {
  const remove = jest.fn();
  const listen = jest.spyOn(BackHandler, "addEventListener").mockReturnValue({ remove });
  const { unmount } = show(Modal);
  expect(listen.mock.lastCall?.[1]({ type: "hardwareBackPress", timeStamp: 0 })).toBe(isTaken);
  unmount();
  expect(remove).toHaveBeenCalledTimes(1);
});
