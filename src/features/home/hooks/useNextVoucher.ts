import { useAppSelector } from "#/core/state/AppStore";
import { useIsUserLogged } from "#/core/state/isUserLogged";

/** How far the month's purchases have come towards the member's next voucher, when that is known. */
export function useNextVoucher() {
  const isLogged = useIsUserLogged();
  const figures = useAppSelector((state) => state.UserReducer.userData?.cheque_diario);
  return isLogged ? figures : undefined;
}
