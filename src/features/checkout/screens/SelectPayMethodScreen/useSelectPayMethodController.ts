import { useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { TaskTolGetPaymentMethods, TaskTolGetUserCards } from "../../api/paymentCalls";
import { type EPayType, ETolCardMethod, type TolPaymentMethod, type TolUserCard } from "../../model/payment";
import { asUserDeleteACreditCard } from "../../use-cases/asUserDeleteACreditCard";

const { CLIENT_VISA, REDSYS } = ETolCardMethod;
const { onChangeBuyType, onChangeCreditCard } = ShoppingCarReducerSliceActions;

type Choice = {
  paymentType?: TolPaymentMethod;
  /** When the chain's own card is charged. */
  payType?: EPayType;
  /** Keep the new card for later purchases. */
  storeCard: boolean;
  card: TolUserCard | null;
};

function choiceInForce(): Choice {
  const { paymentType, payType, storeCard, userSelectedCreditCard } = AppStore.getState().ShoppingCarReducer;
  return { paymentType, payType, storeCard, card: userSelectedCreditCard };
}

/** Loads the lists that are empty. One that fails stays empty. The member is told of the first failure only. */
async function loadLists(userCards: TolUserCard[], paymentsMethods: TolPaymentMethod[]) {
  let isTold = false;
  const goOnWithout = (text: TextKey) => (failure: unknown) => {
    if (!isTold && failure !== EServiceErrorCodes.MEMBER_HAS_LEFT) DialogUtils.showErrorDialog(TR(text));
    isTold = true;
    return [];
  };
  const loadCards = () =>
    new TaskTolGetUserCards()
      .makeCallWithTokenControl()
      .catch(goOnWithout("TR_NO_SE_HAN_PODIDO_RECUPERAR_LAS_TARJETAS_BANCARIAS_GUARDADAS"));
  const loadMethods = () =>
    new TaskTolGetPaymentMethods()
      .makeCallWithTokenControl()
      .catch(goOnWithout("TR_NO_SE_HA_PODIDO_RECUPERAR_LOS_TIPOS_DE_PAGO"));
  const [cards, methods] = await Promise.all([
    userCards.length ? userCards : loadCards(),
    paymentsMethods.length ? paymentsMethods : loadMethods(),
  ]);
  return { cards, methods };
}

function askPayType(selectedType: EPayType | undefined, onSelectPayType: (payType: EPayType) => void) {
  navigate(EModalConstants.SELECT_RUVIZI_PAYMENT_METHOD_MODAL, { selectedType, onSelectPayType });
}

/** The choice of how to pay. It counts for the order only once the member accepts it. */
export function useSelectPayMethodController(
  userCards: TolUserCard[],
  paymentsMethods: TolPaymentMethod[],
  onDeleteCard?: (card: TolUserCard) => void,
) {
  const isGiven = userCards.length > 0 && paymentsMethods.length > 0;
  const { answer, isLoading } = useLoad(() => loadLists(userCards, paymentsMethods));
  const { cards, methods } = answer ?? { cards: userCards, methods: paymentsMethods };
  const [deletedCards, setDeletedCards] = useState<TolUserCard["id"][]>([]);
  const [choice, setChoice] = useState(choiceInForce);
  const { paymentType, payType, storeCard, card: selectedCreditCart } = choice;

  const type1RedSys = methods.findLast(({ id }) => id === REDSYS);
  const type4ClientVisa = methods.findLast(({ id }) => id === CLIENT_VISA);

  const change = (changes: Partial<Choice>) => setChoice((last) => ({ ...last, ...changes }));
  const isPaidBy = (method: ETolCardMethod) => paymentType?.id === method;
  const chooseNewRedsysCard = (isStored: boolean) =>
    change({ paymentType: type1RedSys, payType: undefined, card: null, storeCard: isStored });
  const chooseNewRuviziCard = (changes: Partial<Choice>) =>
    change({ paymentType: type4ClientVisa, card: null, ...changes });
  const selectRuviziTypePayment = (code: EPayType) => chooseNewRuviziCard({ payType: code });

  return {
    cardList: cards.filter(({ id }) => !deletedCards.includes(id)),
    paymentType,
    payType,
    storeCard,
    selectedCreditCart,
    type1RedSys,
    type4ClientVisa,
    isFormValid:
      paymentType?.type === "REDSYS_CARD" || (paymentType?.type === "RUVIZI_VISA_CARD" && payType !== undefined),
    isLoading: isLoading && !isGiven,

    selectRedsysType: () => chooseNewRedsysCard(isPaidBy(REDSYS) && storeCard),
    selectStoreRedsysType: () => chooseNewRedsysCard(!isPaidBy(REDSYS) || !storeCard),

    selectRuviziTypePayment,
    selectRuviziType() {
      const isStored = isPaidBy(CLIENT_VISA) && storeCard;
      if (payType) return chooseNewRuviziCard({ storeCard: isStored });
      askPayType(undefined, (code) => chooseNewRuviziCard({ payType: code, storeCard: isStored }));
    },
    selectStoreRuviziType() {
      if (payType) return chooseNewRuviziCard({ storeCard: !isPaidBy(CLIENT_VISA) || !storeCard });
      askPayType(undefined, (code) => chooseNewRuviziCard({ payType: code, storeCard: true }));
    },

    setSelectedCreditCard(card: TolUserCard) {
      if (card.method === REDSYS && type1RedSys) {
        change({ card, storeCard: false, paymentType: type1RedSys, payType: undefined });
      } else if (card.method === CLIENT_VISA && type4ClientVisa && card.id !== selectedCreditCart?.id) {
        askPayType(payType, (code) => change({ card, payType: code, storeCard: false, paymentType: type4ClientVisa }));
      }
    },
    /** For the stored card that is chosen. `selectRuviziTypePayment` would choose a new card in its place. */
    changePayType: (code: EPayType) => change({ payType: code }),

    /** Rejects when the card could not be deleted. */
    async onDelete(card: TolUserCard) {
      const { id } = card;
      await asUserDeleteACreditCard(id);
      onDeleteCard?.(card);
      setDeletedCards((last) => [...last, id]);
      setChoice((last) =>
        last.card?.id === id ? { ...last, card: null, paymentType: undefined, payType: undefined } : last,
      );
    },

    onPress() {
      if (!paymentType) return;
      const name = selectedCreditCart ? "Store credit card" : paymentType.type;
      const label = payType ? `${name}-${payType}` : name;
      AnalyticsEvents.CHECKOUT.CAMBIAR_METODO_DE_PAGO.eventTrack({ label });
      AppStore.dispatch(onChangeBuyType({ payType, storeCard, paymentType }));
      AppStore.dispatch(onChangeCreditCard({ card: selectedCreditCart }));
      goBack();
    },
  };
}

export type SelectPayMethodController = ReturnType<typeof useSelectPayMethodController>;
