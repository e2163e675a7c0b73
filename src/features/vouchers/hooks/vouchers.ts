import { useSyncExternalStore } from "react";
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { useAppSelector } from "#/core/state/AppStore";
import { useIsUserLogged } from "#/core/state/isUserLogged";
import { onAppStateChange } from "#/platform/appState";

/** False for a member who refuses commercial communications. */
export const useIsRestringirInfoDisabled = () =>
  useAppSelector(({ UserReducer }) => !UserReducer.userData?.configuracion.restringirInfo);

/** How the member gets the vouchers. */
export const useUserCanalCode = () =>
  useAppSelector(({ UserReducer }) => UserReducer.userData?.configuracion.codigoCanal);

/** The least amount that makes a voucher, in euros. */
export const SMALLEST_VOUCHER = 2;

/** Whether last month's purchases have earned a voucher that is not issued yet. */
export const useShowPassMonthMessage = () =>
  useAppSelector(({ UserReducer, ChequesReducer }) => {
    const { lastMonth_CR = 0 } = UserReducer.userData?.cheque_diario ?? {};
    const [newest] = ChequesReducer.chequesList;
    const lastMonth = dayjs().subtract(1, "month");
    return lastMonth_CR >= SMALLEST_VOUCHER && Boolean(newest) && !dayjs(newest.dateFrom).isSame(lastMonth, "month");
  });

/** This month's voucher: from the history, if it is there already. */
export const useLastCheque = () =>
  useAppSelector(
    ({ ChequesReducer: { chequesList, lastCheque } }) =>
      chequesList.findLast(({ ncorof }) => ncorof === lastCheque?.ncorof) ?? lastCheque,
  );

/** How far the month's purchases have come towards the member's next voucher, when that is known. */
export function useNextVoucher() {
  const isLogged = useIsUserLogged();
  const figures = useAppSelector((state) => state.UserReducer.userData?.cheque_diario);
  return isLogged ? figures : undefined;
}

/** All that the state knows of the member's gift vouchers. */
export const useChequesReducer = () => useAppSelector((state) => state.ChequesReducer);

const today = () => dayjs().format(DateFormats.YYYY_MM_DD);

/** Whether the member has a voucher whose last day comes before the month is over. */
export function useUserAreSomeChequeEarlyToExpire() {
  const { chequesList } = useChequesReducer();
  const day = useSyncExternalStore(onAppStateChange, today);
  return chequesList.some(
    ({ isRedeemed, expirationDate }) =>
      !isRedeemed && !!expirationDate?.isSame(day, "month") && !expirationDate.isBefore(day, "day"),
  );
}

/** Whether the month's first purchases are still being counted. Follows the calendar while the home stays open. */
export const useIsNextVoucherBlocked = () =>
  useSyncExternalStore(onAppStateChange, RemoteConfig.isNextVoucherDaysBlocked);
