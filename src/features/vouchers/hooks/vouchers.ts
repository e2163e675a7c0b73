import { dayjs } from "#/core/model/dayjs";
import { useAppSelector } from "#/core/state/AppStore";

/** False for a member who refuses commercial communications. */
export const useIsRestringirInfoDisabled = () =>
  useAppSelector(({ UserReducer }) => !UserReducer.userData?.configuracion.restringirInfo);

/** How the member gets the vouchers. */
export const useUserCanalCode = () =>
  useAppSelector(({ UserReducer }) => UserReducer.userData?.configuracion.codigoCanal);

/** The least amount that makes a voucher, in euros. */
const SMALLEST_VOUCHER = 2;

/** Whether last month's purchases have earned a voucher that is not issued yet. */
export const useShowPassMonthMessage = () =>
  useAppSelector(({ UserReducer, ChequesReducer }) => {
    const { lastMonth_CR = 0 } = UserReducer.userData?.cheque_diario ?? {};
    const [newest] = ChequesReducer.chequesList;
    const lastMonth = dayjs().subtract(1, "month");
    return lastMonth_CR >= SMALLEST_VOUCHER && Boolean(newest) && !dayjs(newest.dateFrom).isSame(lastMonth, "month");
  });

/** This month's voucher, as the history knows it where it is there. */
export const useLastCheque = () =>
  useAppSelector(
    ({ ChequesReducer: { chequesList, lastCheque } }) =>
      chequesList.findLast(({ ncorof }) => ncorof === lastCheque?.ncorof) ?? lastCheque,
  );
