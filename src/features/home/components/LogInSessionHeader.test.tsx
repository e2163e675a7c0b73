/*
 * Checks that the two nested press areas of the visitor's header stay apart: the link calls only
 * the login callback, while the mark switches the generation. The switch is judged by what is left
 * in storage and by the request to restart.
 */
import { screen, userEvent, waitFor } from "@testing-library/react-native";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { restartApp } from "#/platform/appControl";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { LogInSessionHeader } from "./LogInSessionHeader";

// Replaces the restart with a resolved stub, so that the test can go on to read the storage.
jest.mock("#/platform/appControl", () => ({ restartApp: jest.fn(async () => {}) }));

const logIn = jest.fn();
const Header = () => <LogInSessionHeader onPressLogIn={logIn} />;

it("leads to the login, and in test builds to the other member service", async () => {
  // Starts from a filled version, so the empty one expected at the end proves that the switch
  // cleared it.
  await OriginalStorageModel.VersionCheck.saveIntoStorage({ lastVersion: "9" });
  renderRoutes({ Header });
  await userEvent.press(screen.getByText("Inicia sesión"));
  expect(logIn).toHaveBeenCalledTimes(1);
  expect(restartApp).not.toHaveBeenCalled();

  await userEvent.press(screen.getByText("V1"));
  await waitFor(() => expect(restartApp).toHaveBeenCalledTimes(1));
  await expect(OriginalStorageModel.EnvText.loadFromStorage()).resolves.toMatchObject({ useV2: true });
  await expect(OriginalStorageModel.VersionCheck.loadFromStorage()).resolves.toMatchObject({ lastVersion: "" });
});
