import { fireEvent, render, screen } from "@testing-library/react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { OBToolbar } from "./OBToolbar";

jest.mock("#/core/navigation/navigationRef", () => ({ goBack: jest.fn() }));

const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));

it("turns its title into a search field and back", () => {
  const onSearchTextChange = jest.fn();
  const onSubmitSearchText = jest.fn();
  render(<OBToolbar title="Tiendas" searchModeEnabled {...{ onSearchTextChange, onSubmitSearchText }} />);

  press("Buscar");
  expect(screen.queryByText("Tiendas")).toBeNull();
  fireEvent.changeText(screen.getByPlaceholderText("Localidad"), "Xàtiva");
  fireEvent(screen.getByPlaceholderText("Localidad"), "submitEditing");
  expect(onSubmitSearchText).toHaveBeenCalledWith("Xàtiva");

  press("Volver");
  expect(screen.getByText("Tiendas")).toBeVisible();
  expect(onSearchTextChange.mock.calls).toEqual([["Xàtiva"]]);
  expect(goBack).not.toHaveBeenCalled();

  press("Buscar");
  expect(screen.getByPlaceholderText("Localidad").props.value).toBe("");
  press("Volver");
  press("Volver");
  expect(goBack).toHaveBeenCalledTimes(1);
});
