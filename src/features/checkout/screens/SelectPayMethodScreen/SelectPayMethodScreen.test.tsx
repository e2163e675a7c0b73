import { act, screen, userEvent } from "@testing-library/react-native";
import { Text } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { removeLocalItems } from "#/features/cart/services/unsentEdits";
import { renderRoutes } from "#/ui/testing/renderRoutes";
import { SelectRuviziPaymentMethodModal } from "../../modals/SelectRuviziPaymentMethodModal";
import { ETolCardMethod, type TolUserCard } from "../../model/payment";
import { SelectPayMethodScreen } from "./SelectPayMethodScreen";

const BANK = { id: ETolCardMethod.REDSYS, type: "REDSYS_CARD", storageCardEnabled: true };
const OWN = { id: ETolCardMethod.CLIENT_VISA, type: "RUVIZI_VISA_CARD", storageCardEnabled: true };
const cardOf = (id: number, method: ETolCardMethod): TolUserCard => ({
  id,
  method,
  type: "VISA",
  number: `************${id}`,
  expMonth: "09",
  expYear: "29",
});
const [bankCard, ownCard] = [cardOf(7301, BANK.id), cardOf(7302, OWN.id)];

const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
/** Waits after each press, as two quick ones would count as a double press. */
const press = async (role: "radio" | "checkbox" | "button", name: RegExp, place = 0) => {
  await user.press(screen.getAllByRole(role, { name })[place]);
  act(() => jest.advanceTimersByTime(600));
};

type Step = Parameters<typeof press>;
const accept: Step = ["button", /^Aceptar$/];
const nextMonth: Step[] = [["radio", /^Próximo mes/], accept];
const newBankCard: Step = ["radio", /^Tarjeta bancaria/];
const newOwnCard: Step = ["radio", /^Tarjeta de pago/];
const keepBankCard: Step = ["checkbox", /^Añadir a Mis tarjetas/, 0];
const keepOwnCard: Step = ["checkbox", /^Añadir a Mis tarjetas/, 1];
const storedBankCard: Step = ["radio", /7301$/];
const storedOwnCard: Step = ["radio", /7302$/];

describe("the choice of how to pay", () => {
  beforeEach(async () => {
    jest.useFakeTimers();
    removeLocalItems();
    renderRoutes(
      {
        [EScreenConstants.BUY_SUMMARY_SCREEN]: () => <Text>Resumen</Text>,
        [EScreenConstants.SELECT_PAY_METHOD_SCREEN]: SelectPayMethodScreen,
      },
      { [EModalConstants.SELECT_RUVIZI_PAYMENT_METHOD_MODAL]: SelectRuviziPaymentMethodModal },
    );
    const lists = { userCards: [bankCard, ownCard], paymentsMethods: [BANK, OWN] };
    await act(async () => navigate(EScreenConstants.SELECT_PAY_METHOD_SCREEN, lists));
  });
  afterEach(() => {
    act(() => jest.runOnlyPendingTimers());
    jest.useRealTimers();
  });

  it.each<[string, Step[], object]>([
    ["a new bank card to keep", [keepBankCard], { paymentType: BANK, storeCard: true }],
    ["a new bank card, not kept after all", [keepBankCard, keepBankCard], { paymentType: BANK, storeCard: false }],
    ["a new bank card to keep, pressed again", [keepBankCard, newBankCard], { paymentType: BANK, storeCard: true }],
    ["the chain's own card", [newOwnCard, ...nextMonth], { paymentType: OWN, payType: "0001", storeCard: false }],
    [
      "the chain's own card to keep",
      [keepOwnCard, ...nextMonth],
      { paymentType: OWN, payType: "0001", storeCard: true },
    ],
    [
      "a stored bank card, chosen after a new one to keep",
      [keepBankCard, storedBankCard],
      { paymentType: BANK, storeCard: false, userSelectedCreditCard: bankCard },
    ],
    [
      "a stored card of the chain",
      [storedOwnCard, ...nextMonth],
      { paymentType: OWN, payType: "0001", userSelectedCreditCard: ownCard },
    ],
    [
      "a stored card of the chain whose way of charging is changed",
      [storedOwnCard, ...nextMonth, ["button", /^Elegir forma/], ["radio", /^Pago inmediato/], accept],
      { payType: "0099", userSelectedCreditCard: ownCard },
    ],
    [
      "a bank card, after the question about the chain's own one was cancelled",
      [keepBankCard, newOwnCard, ["button", /^Cancelar/]],
      { paymentType: BANK, storeCard: true },
    ],
  ])("can be %s", async (_, steps, choice) => {
    for (const step of [...steps, accept]) await press(...step);
    expect(screen.getByText("Resumen")).toBeOnTheScreen();
    expect(AppStore.getState().ShoppingCarReducer).toMatchObject({
      payType: undefined,
      userSelectedCreditCard: null,
      ...choice,
    });
  });
});
