import { act, screen, userEvent } from "@testing-library/react-native";
import { Text } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { DecisionModal } from "#/ui/modals/DecisionModal";
import { ErrorDialogModal } from "#/ui/modals/ErrorDialogModal";
import { GeneralConnectionErrorModal } from "#/ui/modals/GeneralConnectionErrorModal";
import { InfoTextModal } from "#/ui/modals/InfoTextModal";
import { TextModal } from "#/ui/modals/TextModal";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import { DialogUtils } from "./DialogUtils";

const Start = () => <Text>Inicio</Text>;
const Vouchers = () => <Text>Mis cheques</Text>;
const Schedules = () => <Text>Horarios</Text>;
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

beforeEach(() => {
  jest.useFakeTimers();
  renderRoutes(
    {
      [EScreenConstants.HOME_TAB_STACK]: Start,
      [EScreenConstants.MIS_CHEQUES_SCREEN]: Vouchers,
      [EScreenConstants.DELIVERY_SCHEDULES_SCREEN]: Schedules,
    },
    {
      [EModalConstants.TEXT_MODAL]: TextModal,
      [EModalConstants.DECISION_MODAL]: DecisionModal,
      [EModalConstants.INFO_TEXT_MODAL]: InfoTextModal,
      [EModalConstants.ERROR_DIALOG_MODAL]: ErrorDialogModal,
      [EModalConstants.GENERAL_CONNECTION_ERROR_MODAL]: GeneralConnectionErrorModal,
    },
  );
});
afterEach(() => {
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
});

const press = (name: string) => user.press(screen.getByRole("button", { name }));
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it.each([
  ["showDialog", () => DialogUtils.showDialog("Hola"), "Devivoz", ["Cerrar", "Aceptar"]],
  ["showDialog, not cancelable", () => DialogUtils.showDialog("Hola", undefined, "Vale", false), "Devivoz", ["Vale"]],
  ["showCompleteDialog", () => DialogUtils.showCompleteDialog("Hola"), "Devivoz", ["Cerrar", "Cancelar", "Aceptar"]],
  [
    "showNotificationDialog",
    () => DialogUtils.showNotificationDialog("Cheque", "Hola"),
    "Cheque",
    ["Cerrar", "Aceptar"],
  ],
  ["showErrorDialog without a title", () => DialogUtils.showErrorDialog("Hola", ""), "Devivoz", ["Cerrar", "Aceptar"]],
  ["showApErrorMaxLines", () => DialogUtils.showApErrorMaxLines(), "Lo sentimos", ["Aceptar"]],
])("%s has its title and its buttons, of which the last one closes it", async (_, open, title, buttons) => {
  act(open);
  expect(screen.getByRole("header", { name: title })).toBeOnTheScreen();
  expect(screen.getAllByRole("button").map((button) => button.props.accessibilityLabel)).toEqual(buttons);
  await press(buttons.at(-1) as string);
  expect(openRoutes()).toEqual([EScreenConstants.HOME_TAB_STACK]);
});

it("stays open when the caller gives an action of its own", async () => {
  const onAccept = jest.fn();
  act(() => DialogUtils.showCompleteDialog("¿Vaciar el carrito?", onAccept));
  await press("Aceptar");
  expect(onAccept).toHaveBeenCalledTimes(1);
  expect(openRoutes()).toContain(EModalConstants.DECISION_MODAL);
});

it("shows a second message in place of the first", () => {
  act(() => DialogUtils.showDialog("Uno"));
  act(() => DialogUtils.showDialog("Dos"));
  expect(screen.queryByText("Uno")).toBeNull();
  expect(screen.getByText("Dos")).toBeOnTheScreen();
  expect(openRoutes()).toHaveLength(2);
});

it("closes the screen that could not load after the connection error has been closed", async () => {
  act(() => navigate(EScreenConstants.MIS_CHEQUES_SCREEN));
  act(() => DialogUtils.showGeneralConnectionErrorModal(new Error(), undefined, goBack));
  // A second call of the same screen fails as well.
  act(() => DialogUtils.showGeneralConnectionErrorModal(new Error()));
  await press("OK");
  expect(openRoutes()).toEqual([EScreenConstants.HOME_TAB_STACK, EScreenConstants.MIS_CHEQUES_SCREEN]);
  pass(150);
  expect(openRoutes()).toEqual([EScreenConstants.HOME_TAB_STACK]);
});

it("leads from a full delivery slot to the choice of another one", async () => {
  act(() => DialogUtils.showApErrorDeliveryDateFull());
  await press("Cambiar");
  expect(openRoutes()).toEqual([EScreenConstants.HOME_TAB_STACK, EScreenConstants.DELIVERY_SCHEDULES_SCREEN]);
});

it("shows the device's id after ten taps on an error, if the caller allows it", async () => {
  act(() => DialogUtils.showErrorDialog("Usuario bloqueado", undefined, true));
  for (let tap = 0; tap < 9; tap++) await user.press(screen.getByText("Usuario bloqueado"));
  expect(screen.queryByText(/^ID:/)).toBeNull();
  await user.press(screen.getByText("Usuario bloqueado"));
  expect(screen.getByText(/^ID:/)).toBeOnTheScreen();
});

it.each([
  ["has voucher data on a free day", false, {}, false],
  ["has voucher data on a blocked day", true, {}, true],
  ["has none", true, undefined, false],
])("says that the month is still being counted when the member %s: %s", (_, isShown, voucher, isBlocked) => {
  jest.spyOn(RemoteConfig.getInstance(), "isNextVoucherDaysBlocked").mockReturnValue(isBlocked);
  let answer: boolean | undefined;
  act(() => {
    answer = DialogUtils.showMounthShoopingsNotUpdatedModal(voucher);
  });
  expect(answer).toBe(isShown);
  expect(openRoutes().includes(EModalConstants.TEXT_MODAL)).toBe(isShown);
});
