import { TaskTolGetUser } from "#/core/requests/storeUserCalls";
import { AppStore } from "#/core/state/AppStore";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TaskTolPutUser } from "../api/TaskTolPutUser";

/** The online store's user from the state, or from the store if it has not been loaded yet. */
async function loadUser() {
  const held = AppStore.getState().TolUserDataReducer;
  return held.userId ? held : { ...held, ...(await new TaskTolGetUser().makeCallWithTokenControl()) };
}

const service = {
  /** Changes the phone on which the online store reaches the member. Fails with a `TolServiceError`. */
  async updatePhone(phone1: string) {
    const user = await loadUser();
    const userData = { ...user, personalInfo: { ...user.personalInfo, phone1 } };
    await new TaskTolPutUser().makeCallWithTokenControl(userData);
    AppStore.dispatch(TolUserDataReducerSliceActions.onSetUserData({ userData }));
  },
};

export const TolUserServices = { getInstance: () => service };
