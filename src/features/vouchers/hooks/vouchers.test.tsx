/*
 * Tests the voucher hooks and the total box against the real AppStore. Each test dispatches its
 * own member data or vouchers, then reads the result through a component or hook wrapped in
 * InStore.
 */
import { act, render, renderHook, screen } from "@testing-library/react-native";
import { dayjs } from "#/core/model/dayjs";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { InStore } from "#/ui/testing/InStore";
import { WarningBoxChequesCumulativeTotal } from "../components/WarningBoxChequesCumulativeTotal";
import { ChequesSliceActions } from "../model/ChequesReducer";
import type { UserChequeEntity } from "../model/UserChequeEntity";
import { useLastCheque, useShowPassMonthMessage } from "./vouchers";

const cheque = (ncorof: string, more: Partial<UserChequeEntity> = {}): UserChequeEntity => ({
  ncorof,
  vale: "",
  isRedeemed: false,
  dateFrom: dayjs(),
  ...more,
});
/**
 * Replaces the whole history, in the order given; the first one counts as the newest.
 */
function hold(...cheques: UserChequeEntity[]) {
  AppStore.dispatch(ChequesSliceActions.addChequesRegalo({ data: { cheques, procesando: false, totalSaved: 0 } }));
}

// The third column says how many months ago each voucher began. The message needs at least 2
// euros, so 1.99 fails, and a newest voucher that is not last month's. With an empty history it
// stays off.
it.each([
  ["is on its way", 2, [2], true],
  ["was too small", 1.99, [2], false],
  ["is there", 2, [1, 2], false],
  ["would be the first", 2, [], false],
])("last month's voucher %s", (_, lastMonth_CR, monthsAgo, isPending) => {
  const values = { cheque_diario: { lastMonth_CR } } as UserEntity;
  AppStore.dispatch(UserSliceActions.updateUserData({ values }));
  // All share the number "1", since the hook looks only at the first one's date.
  hold(...monthsAgo.map((ago) => cheque("1", { dateFrom: dayjs().startOf("month").subtract(ago, "month") })));
  expect(renderHook(useShowPassMonthMessage, { wrapper: InStore }).result.current).toBe(isPending);
});

it("knows this month's voucher by its entry in the history", () => {
  const lastCheque = cheque("1");
  const inHistory = cheque("1", { vale: "29801" });
  AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({ lastCheque }));
  // The history lacks number "1" for now, so the hook falls back to lastCheque.
  hold(cheque("2"));
  const { result } = renderHook(useLastCheque, { wrapper: InStore });
  expect(result.current).toEqual(lastCheque);
  // Now the entry is there, and its vale shows that it wins over lastCheque.
  act(() => hold(inHistory, cheque("2")));
  expect(result.current).toEqual(inHistory);
});

it("adds up the open vouchers to the cent", () => {
  // The redeemed 5 euros must stay out of both count and total: 431 + 1956 cents make 23,87.
  hold(
    cheque("1", { totalAmount: 4.31 }),
    cheque("2", { totalAmount: 19.56 }),
    cheque("3", { isRedeemed: true, totalAmount: 5 }),
  );
  render(<WarningBoxChequesCumulativeTotal />, { wrapper: InStore });
  expect(screen.getByText("Tienes 2 Cheques pendientes de canjear por valor de 23,87 €")).toBeOnTheScreen();
});
