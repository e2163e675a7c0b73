import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { ExtraIdentificationType } from "../model/UserLogin";

const { UserLogin } = OriginalStorageModel;

/** Chooses the sensor that opens the login from now on; empty for none. */
export async function updateUserExtraIdentificationType(type: ExtraIdentificationType | "") {
  await UserLogin.saveIntoStorage({ extraIdentification: type });
  AppStore.dispatch(UserSliceActions.updateExtraIdentification({ newEI: type }));
}

/** Opens the stored login after the sensor's check. The state changes once the member has been loaded. */
export async function userLoggedUsingExtraIdentification() {
  await UserLogin.saveIntoStorage({ userLogged: true });
}

/** Logs a member in again after the sensor's check. The login closes again if the services refuse it. */
export async function reopenLogin(logIn: () => Promise<void>) {
  try {
    await logIn();
  } catch (failure) {
    AppStore.dispatch(UserSliceActions.updateUserAsLogged({ loggedIn: false }));
    // If the token stayed, a visitor's calls would go out in the member's name.
    AppStore.dispatch(UserSliceActions.updateUserToken({ token: "", newDate: new Date() }));
    AppStore.dispatch(UserSliceActions.updateUserData({}));
    const { userLogged } = await UserLogin.loadFromStorage();
    if (userLogged) await UserLogin.saveIntoStorage({ userLogged: false, token: "" });
    throw failure;
  }
}

/** Keeps a renewed token, unless the member has left meanwhile. */
export function updateUserLogInToken(token: string, date = new Date()) {
  if (!isUserLogged()) return;
  AppStore.dispatch(UserSliceActions.updateUserToken({ token, newDate: date }));
  UserLogin.saveIntoStorage({ token, loginDate: date }).catch(() => {});
}
