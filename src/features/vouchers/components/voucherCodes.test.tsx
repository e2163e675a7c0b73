/*
 * Checks what a member gets to see of a voucher's code, and how saving a voucher for NFC plays out
 * in the history list. Both tests use the real AppStore, so member settings, NFC state and
 * vouchers are set by dispatching actions before rendering. That store is shared by the tests, and
 * what one leaves behind is still there for the next.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { Provider } from "react-redux";
import { dayjs } from "#/core/model/dayjs";
import { AppStore } from "#/core/state/AppStore";
import { MasterDataSliceActions, NFCStatus } from "#/core/state/MasterDataReducer";
import { UserSliceActions } from "#/core/state/UserReducer";
import { EChanelCode } from "#/features/account/model/ChannelOption";
import type { UserEntity } from "#/features/account/model/UserEntity";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { ChequesSliceActions } from "../model/ChequesReducer";
import type { UserChequeEntity } from "../model/UserChequeEntity";
import { ChequeShortCodeBox } from "./ChequeShortCodeBox";
import { VoucherHistoryList } from "./VoucherHistoryList";

/**
 * An open voucher of May 2026 unless the given fields say otherwise.
 */
const cheque = (fields: Partial<UserChequeEntity> = {}): UserChequeEntity => ({
  ncorof: "123",
  vale: "",
  isRedeemed: false,
  dateFrom: dayjs("2026-05-01"),
  ...fields,
});
const spent = { isRedeemed: true, redemptionDate: dayjs("2026-06-09") };

function beMember(configuracion: object) {
  AppStore.dispatch(UserSliceActions.updateUserData({ values: { configuracion } as UserEntity }));
}

/**
 * The number "123" as the box is expected to show it, filled up with zeros to six digits.
 */
const CODE = "000123";
const DAY = "09/06/2026";
const SAVE = "Canjear por NFC";
/**
 * Anchored at the end only, so the words before the link may vary.
 */
const LINK = /cámbiate al canal online$/;

/**
 * Registered below under the route name ActivateNFCModal, so its text proves that the list
 * navigated there.
 */
const Notice = () => <Text>NFC is off</Text>;

// Needed before each test because the last one ends with NFC switched off.
beforeEach(() => {
  AppStore.dispatch(MasterDataSliceActions.updateNfcSupport({ supports: true }));
  AppStore.dispatch(MasterDataSliceActions.manageNfcStatus({ status: NFCStatus.ON }));
});

// Each row gives a name, the member's settings, the voucher's fields and the texts expected. A
// last day in the past does not hide the code; a redemption does. By post the link stays even when
// the voucher is spent.
it.each([
  ["online", { codigoCanal: EChanelCode.ONLINE }, {}, [CODE, SAVE]],
  ["online, past its date", { codigoCanal: EChanelCode.ONLINE }, { expirationDate: dayjs("2020-01-01") }, [CODE, SAVE]],
  ["online, spent", { codigoCanal: EChanelCode.ONLINE }, spent, [DAY]],
  ["by post", { codigoCanal: EChanelCode.ORDINARY }, {}, [LINK]],
  ["by post, spent", { codigoCanal: EChanelCode.ORDINARY }, spent, [LINK, DAY]],
  ["online without communications", { codigoCanal: EChanelCode.ONLINE, restringirInfo: true }, {}, [LINK]],
])("a voucher shows its code or how to get it: %s", (_, configuration, fields, expected) => {
  beMember(configuration);
  render(
    <Provider store={AppStore}>
      <ChequeShortCodeBox cheque={cheque(fields)} />
    </Provider>,
  );
  const shown = [CODE, SAVE, LINK, DAY].filter((text) => screen.queryByText(text));
  // The length check rules out extra texts, which arrayContaining alone would let through.
  // Together they ask for exactly the expected set in whatever order.
  expect(shown).toHaveLength(expected.length);
  expect(shown).toEqual(expect.arrayContaining(expected));
});

it("a voucher can be saved for the next purchase, and removed again, while NFC is on", () => {
  beMember({ codigoCanal: EChanelCode.ONLINE });
  const cheques = [cheque({ ncorof: "9", dateFrom: dayjs("2026-06-01") }), cheque()];
  AppStore.dispatch(ChequesSliceActions.addChequesRegalo({ data: { cheques, procesando: false, totalSaved: 0 } }));
  // Makes the June voucher this month's, which the list skips. Only the May one keeps a save
  // button, and getByLabelText needs exactly one match.
  AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({ lastCheque: cheques[0] }));
  renderRoutes({ VoucherHistoryList, ActivateNFCModal: Notice });
  // This month's voucher is shown above the list, not in it.
  expect(screen.queryByText("Jun '26")).toBeNull();

  fireEvent.press(screen.getByLabelText(SAVE));
  screen.getByText("Se canjeará en tu próxima compra");
  fireEvent.press(screen.getByLabelText("Guardado para canjear por NFC"));
  screen.getByText("Canjéalo");

  // The dispatch happens outside an event, so act is needed to let the components render before
  // the next press. The void keeps the action from being returned to act.
  act(() => void AppStore.dispatch(MasterDataSliceActions.manageNfcStatus({ status: NFCStatus.OFF })));
  fireEvent.press(screen.getByLabelText(SAVE));
  screen.getByText("NFC is off");
  // With NFC off the press led to the notice and saved nothing.
  expect(AppStore.getState().UserReducer.chequesGuardados).toEqual({});
});
