import { AppStore } from "#/core/state/AppStore";
import { AvatarSliceActions } from "#/core/state/AvatarReducer";
import { BannersSliceActions } from "#/core/state/BannersReducer";
import { ChequesSliceActions } from "#/core/state/ChequesReducer";
import { CouponsSliceActions } from "#/core/state/CouponsReducer";
import { CouponsSavedSliceActions } from "#/core/state/CouponsSavedReducer";
import { GeneralSliceActions } from "#/core/state/GeneralReducer";
import { MasterDataSliceActions } from "#/core/state/MasterDataReducer";
import { MisFavoritosSliceActions } from "#/core/state/MisFavoritosReducer";
import { MyOnlineShoppingsApModeSliceActions } from "#/core/state/MyOnlineShoppingsApModeReducer";
import { MyOnlineShoppingsSliceActions } from "#/core/state/MyOnlineShoppingsReducer";
import { NotificationsSliceActions } from "#/core/state/NotificationsReducer";
import { OrderTypeSliceActions } from "#/core/state/OrderTypeReducer";
import { NextMonthSelectedFavoritesSliceActions } from "#/core/state/SelectFavoritesReducer";
import { ShoppingCarReducerSliceActions } from "#/core/state/ShoppingCarReducer";
import { ShoppingListReducerSliceActions } from "#/core/state/ShoppingListReducer";
import { SmartListSliceActions } from "#/core/state/SmartListReducer";
import { TolMasterdataSliceActions } from "#/core/state/TolMasterDataReducer";
import { TolUserDataReducerSliceActions } from "#/core/state/TolUserDataReducer";
import { TolUserTokenSliceActions } from "#/core/state/TolUserTokenReducer";
import { UserSliceActions } from "#/core/state/UserReducer";
import { showLanguageToState } from "#/i18n/locale";

const RESETS = [
  MasterDataSliceActions.resetReducerLogOut,
  UserSliceActions.resetReducer,
  TolUserTokenSliceActions.onResetReducer,
  TolUserDataReducerSliceActions.onResetReducer,
  ChequesSliceActions.onResetReducer,
  // The reset above leaves this month's voucher.
  () => ChequesSliceActions.onSetProcessingCheques({}),
  MisFavoritosSliceActions.resetReducer,
  NextMonthSelectedFavoritesSliceActions.onResetReducer,
  TolMasterdataSliceActions.onResetReducer,
  ShoppingListReducerSliceActions.onResetReducer,
  SmartListSliceActions.onResetReducer,
  ShoppingCarReducerSliceActions.onResetReducer,
  CouponsSliceActions.onResetReducer,
  CouponsSavedSliceActions.resetReducer,
  OrderTypeSliceActions.onResetReducer,
  MyOnlineShoppingsSliceActions.resetReducer,
  MyOnlineShoppingsApModeSliceActions.resetReducer,
  NotificationsSliceActions.onResetReducer,
  GeneralSliceActions.onResetReducer,
  AvatarSliceActions.onResetReducer,
  BannersSliceActions.onResetReducer,
];

/** Closes the login in the state and takes out everything else that is the member's. */
export function resetMemberState() {
  for (const reset of RESETS) AppStore.dispatch(reset());
  // The language was chosen for the device, and its texts stay on screen.
  showLanguageToState();
}
