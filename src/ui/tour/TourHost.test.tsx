import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { useTourStart } from "./TourContext";
import { TourHost } from "./TourHost";
import { TourStep } from "./TourStep";

jest.mock("./measureStep", () => ({
  measureStep: async () => ({ x: 0, y: 0, width: 9, height: 9, screenWidth: 390, screenHeight: 844 }),
}));

function Start() {
  return <Text onPress={useTourStart()}>start</Text>;
}

it("goes through its steps in order and ends with the last one", async () => {
  render(
    <TourHost>
      <Start />
      <TourStep order={2} textKey="TR_EL_IMPORTE_ACUMULADO_POR_LAS_COMPRAS_DEL_MES">
        <Text>12 €</Text>
      </TourStep>
      <TourStep order={1} textKey="TR_EL_IMPORTE_QUE_LLEVAS_ACUMULADO">
        <Text>2 €</Text>
      </TourStep>
    </TourHost>,
  );
  fireEvent.press(screen.getByText("start"));
  await screen.findByText(/^El importe que llevas acumulado/);
  fireEvent.press(screen.getByText("Siguiente"));
  // The next step is still being measured.
  fireEvent.press(screen.getByText("Siguiente"));
  await screen.findByText("El importe acumulado por las compras del mes.");
  expect(screen.queryByText("Salir")).toBeNull();
  fireEvent.press(screen.getByText("start", { includeHiddenElements: true }));
  fireEvent.press(screen.getByText("Finalizar"));
  expect(screen.queryByText(/^El importe/)).toBeNull();
});
