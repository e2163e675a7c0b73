import { useSyncExternalStore } from "react";
import { dayjs } from "#/core/model/dayjs";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { useAppSelector } from "#/core/state/AppStore";
import { onAppStateChange } from "#/platform/appState";

/** All that the state knows of the member's gift vouchers. */
export const useChequesReducer = () => useAppSelector((state) => state.ChequesReducer);

const today = () => dayjs().format("YYYY-MM-DD");

/** Whether the member has a voucher whose last day comes before the month is over. */
export function useUserAreSomeChequeEarlyToExpire() {
  const { chequesList } = useChequesReducer();
  const day = useSyncExternalStore(onAppStateChange, today);
  return chequesList.some(
    ({ isRedeemed, expirationDate }) =>
      !isRedeemed && !!expirationDate?.isSame(day, "month") && !expirationDate.isBefore(day, "day"),
  );
}

/** Whether the month's first purchases are still being counted. Follows the calendar, also while the home stands. */
export const useIsNextVoucherBlocked = () =>
  useSyncExternalStore(onAppStateChange, RemoteConfig.isNextVoucherDaysBlocked);
