/*
 * Connects the ports of `core` to the login, cart and delivery features, which has to happen
 * before a request needs to renew the session or log into the online store.
 */
import { fillSessionPort } from "#/core/ports/sessionPort";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { TaskLogin } from "#/features/account/api/TaskLogin";
import { LoginUtils } from "#/features/account/services/LoginUtils";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { setUserSelectedAddress } from "#/features/delivery/data/deliveryZone";

/** Gives `core` the functions of features that it needs but cannot import. */
export function fillPorts() {
  fillSessionPort({
    refreshToken: LoginUtils.refreshToken,
    // A login that answers with nothing becomes an empty object, so the port always resolves to
    // one.
    logIn: async (login, password) => (await new TaskLogin(login, password).executeAsPromise()) ?? {},
    updateUserLogInToken: LoginUtils.updateUserLogInToken,
    logOutUser: LoginUtils.logOutUser,
  });
  fillStoreLoginPort({ setUserSelectedAddress, refreshShoppingCart });
}
