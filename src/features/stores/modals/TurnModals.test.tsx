import { act, fireEvent, screen } from "@testing-library/react-native";
import { goBackAtOnce, navigate } from "#/core/navigation/navigationRef";
import { openRoutes, renderRoutes } from "#/ui/testing/renderRoutes";
import type { Section } from "../model/Turn";
import { takeTurn } from "../services/turns";
import { ConfirmTurnModal, InfoTurnModal } from "./TurnModals";

jest.mock("../services/turns");

const Screen = () => null;

it.each([
  ["on the question", () => {}, ["TurnRequestScreen", "InfoTurnModal"]],
  ["on the counters", goBackAtOnce, ["TurnRequestScreen", "InfoTurnModal"]],
  ["elsewhere", () => navigate("MyRuviziCardScreen"), ["TurnRequestScreen", "MyRuviziCardScreen"]],
])("a turn that arrives late is reported only to somebody who still waits for it: %s", async (_, goOn, open) => {
  let answer = (_waiting: number) => {};
  jest.mocked(takeTurn).mockReturnValue(new Promise((resolve) => (answer = resolve)));
  renderRoutes({ TurnRequestScreen: Screen, MyRuviziCardScreen: Screen }, { ConfirmTurnModal, InfoTurnModal });
  const section = { id: "PES", name: "Pescadería" } as Section;
  await act(async () => navigate("ConfirmTurnModal", { device: "a", shop: "0017", section, action: "add" }));
  fireEvent.press(screen.getByRole("button", { name: "Aceptar" }));
  act(() => void goOn());
  await act(async () => answer(3));
  expect(openRoutes()).toEqual(open);
});
