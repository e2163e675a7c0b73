/*
 * Covers what the last voucher's card shows in each state, what a press on it reports, and when
 * the advice card warns of a voucher about to expire. State reaches the components through the
 * real AppStore, so each case dispatches first and renders afterwards. The store is shared by the
 * cases, which is why each sets the part it relies on.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { dayjs } from "#/core/model/dayjs";
import { AppStore } from "#/core/state/AppStore";
import { ChequesSliceActions } from "#/features/vouchers/model/ChequesReducer";
import type { UserChequeEntity } from "#/features/vouchers/model/UserChequeEntity";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { ChequesAdviseCardButton } from "./ChequesAdviseCardButton";
import { LastVoucherButton } from "./VoucherCards";

/**
 * Leaves out totalAmount and expirationDate on purpose of each case: without them the card counts
 * the amount as 0, and the advice has no date to go by.
 */
const voucher = (fields: Partial<UserChequeEntity>): UserChequeEntity => ({
  ncorof: "012",
  vale: "",
  isRedeemed: false,
  dateFrom: dayjs(),
  ...fields,
});

const LastVoucher = () => <LastVoucherButton isLoading={false} />;
const LoadingVoucher = () => <LastVoucherButton isLoading />;
const Nothing = () => null;

describe("the last voucher", () => {
  // MisChequesScreen is registered as an empty route, so that a press on the card has somewhere to
  // lead.
  const show = (lastCheque: UserChequeEntity | null, isProcessing = false) => {
    AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({ lastCheque, isProcessing }));
    renderRoutes({ LastVoucher, MisChequesScreen: Nothing });
  };

  // The pair of 1 and 1.01 pins the limit: exactly 1 € is still carried over, and the first cent
  // above it is shown as an amount.
  it.each<[string, UserChequeEntity | null, boolean, string[]]>([
    ["that there is none, as it was too small", null, false, ["¡Te lo acumulamos!"]],
    ["that 1 € is carried over", voucher({ totalAmount: 1 }), false, ["¡Te lo acumulamos!"]],
    ["an amount above 1 €", voucher({ totalAmount: 1.01 }), false, ["1,01 €"]],
    ["that it was spent", voucher({ totalAmount: 5, isRedeemed: true }), false, ["Canjeado", "5,00 €"]],
    ["that it is being worked out", voucher({ totalAmount: 5 }), true, ["En proceso..."]],
  ])("shows %s", (_, cheque, isProcessing, texts) => {
    show(cheque, isProcessing);
    for (const text of texts) screen.getByText(text);
    // Counts the texts that end in a euro sign, so an amount that should be hidden fails the case.
    // While a voucher of 5 € is in process the expected count is 0; for a spent one it is 1.
    expect(screen.queryAllByText(/€$/)).toHaveLength(texts.filter((text) => text.endsWith("€")).length);
  });

  // Without an answer, "no voucher" must not be mistaken for "too small", although lastCheque is
  // null in both.
  it("shows nothing before the first answer", () => {
    AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({ lastCheque: null, isProcessing: false }));
    renderRoutes({ LoadingVoucher });
    expect(screen.queryByText("¡Te lo acumulamos!")).toBeNull();
  });

  // The code "012" is reported both as it is and as the number 12, without its leading zero.
  it("leads to all vouchers, and reports which one was looked at", async () => {
    const report = jest.spyOn(TargetOneManthan, "postEvent").mockReturnValue();
    show(voucher({ ncorof: "012" }));
    await userEvent.press(screen.getByText("Mi Cheque"));
    expect(report).toHaveBeenCalledWith("MOSTRAR_CHEQUE_DESDE_MENU", {
      chequeRegaloCode: "012",
      chequeRegaloShortCode: 12,
    });
  });
});

it.each<[string, boolean, Partial<UserChequeEntity>]>([
  ["on the month's last day", true, { expirationDate: dayjs("2027-03-31") }],
  ["today", true, { expirationDate: dayjs("2027-03-15") }],
  ["before today", false, { expirationDate: dayjs("2027-03-14") }],
  ["next month", false, { expirationDate: dayjs("2027-04-01") }],
  ["this month, but is spent", false, { expirationDate: dayjs("2027-03-31"), isRedeemed: true }],
  ["at no known time", false, {}],
])("warns of a voucher that expires %s: %s", (_, isShown, fields) => {
  // Months count from 0, so this is 15 March 2027 at 23:30. A voucher dated that same day began at
  // midnight, 23.5 hours earlier, yet has to be shown: the warning must compare days, not moments.
  // The late hour is what makes the "today" case meaningful.
  jest.useFakeTimers({ now: new Date(2027, 2, 15, 23, 30), doNotFake: ["performance"] });
  const data = { cheques: [voucher(fields)], totalSaved: 0, procesando: false };
  AppStore.dispatch(ChequesSliceActions.addChequesRegalo({ data }));
  renderRoutes({ Home: ChequesAdviseCardButton });
  expect(screen.queryAllByText(/a punto de caducar/)).toHaveLength(isShown ? 1 : 0);
  jest.useRealTimers();
});
