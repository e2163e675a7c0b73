import { fillBookingCountdownPort } from "#/core/ports/bookingCountdownPort";
import { fillSessionPort } from "#/core/ports/sessionPort";
import { fillShellPort } from "#/core/ports/shellPort";
import { fillStoreLoginPort } from "#/core/ports/storeLoginPort";
import { TaskLogin } from "#/features/account/api/TaskLogin";
import { LoginUtils } from "#/features/account/services/LoginUtils";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { BookingTimer } from "#/features/delivery/services/BookingTimer";
import { setUserSelectedAddress } from "#/features/delivery/services/setUserSelectedAddress";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

/** Gives the lower floors what they need of the ones above. */
export function fillPorts() {
  fillSessionPort({
    refreshToken: LoginUtils.refreshToken,
    logIn: async (login, password) => (await new TaskLogin(login, password).executeAsPromise()) ?? {},
    updateUserLogInToken: LoginUtils.updateUserLogInToken,
    logOutUser: LoginUtils.logOutUser,
  });
  fillShellPort({ showLogoutForTokenDialog: DialogUtils.showLogoutForTokenDialog });
  fillStoreLoginPort({ setUserSelectedAddress, refreshShoppingCart });
  fillBookingCountdownPort(BookingTimer);
}
