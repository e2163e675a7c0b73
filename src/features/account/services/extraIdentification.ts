import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { whileLoading } from "#/core/state/whileLoading";
import { asUserLogInWithRefreshToken } from "../use-cases/asUserLogInWithRefreshToken";

/** Offers a member once to log in by the phone's sensor from now on. Resolves when the offer has been answered. */
export async function openExtraIdentificationModalIfNeeded(): Promise<void> {
  const { MasterDataReducer, UserReducer } = AppStore.getState();
  const { deviceBiometryType, settingsExtraIdentificationHasBeenShown } = MasterDataReducer;
  const isDue =
    isUserLogged() &&
    deviceBiometryType !== "" &&
    !UserReducer.userLogin.extraIdentification &&
    !settingsExtraIdentificationHasBeenShown;
  if (!isDue) return;
  await new Promise<void>((onClose) => {
    const params = { forActivation: true, extraIdentificationType: deviceBiometryType, onClose };
    navigate(EModalConstants.ADD_EXTRA_IDENTIFICATION_MODAL, params);
  });
}

let wasReLoginOffered = false;

/**
 * Lets a member of the new member service back in by the sensor, at most once while the app runs. Resolves when the
 * member is in or has declined.
 */
export async function openExtraIdentificationV2IfNeeded(): Promise<void> {
  if (wasReLoginOffered) return;
  wasReLoginOffered = true;
  const { refresh_token, extraIdentification, userLogged } = await OriginalStorageModel.UserLogin.loadFromStorage();
  if (!refresh_token || !extraIdentification || userLogged) return;

  const logIn = (refreshToken: string) =>
    whileLoading(() =>
      asUserLogInWithRefreshToken(refreshToken).then(
        () => navigate(EScreenConstants.HOME_TAB_STACK),
        () => navigate(EScreenConstants.LOGIN_SCREEN),
      ),
    );
  await new Promise<void>((onClose) => {
    navigate(EModalConstants.ADD_EXTRA_IDENTIFICATION_MODAL, {
      extraIdentificationType: extraIdentification,
      onActivatePressed: () => logIn(refresh_token),
      onClose,
    });
  });
}
