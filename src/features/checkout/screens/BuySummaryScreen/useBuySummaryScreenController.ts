/*
 * Loads what the purchase summary shows, keeps its switches and starts the order. The cards and
 * payment methods load together, and a single suitable card is chosen at once. Separately, an
 * update of the user's data decides whether the invoice section appears. The chosen card and
 * payment type live in the store, whereas the conditions, the invoice switch and the deleted cards
 * are local state. Leaving the screen resets the store's choices and loads the cart again.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore, useAppSelector } from "#/core/state/AppStore";
import { useSelectedProducts } from "#/features/cart/hooks/cartSelectors";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { TaskTolGetPaymentMethods, TaskTolGetUserCards } from "../../api/paymentCalls";
import { useIsContactAllowInPurchase, useUserTolPhone } from "../../hooks/checkoutChoices";
import { ETolCardMethod, type TolPaymentMethod, type TolUserCard } from "../../model/payment";
import { asUserPlaceOrder } from "../../use-cases/asUserPlaceOrder";
import { asUserUpdateOnlineStoreUserInfo } from "../../use-cases/asUserUpdateOnlineStoreUserInfo";
import { userHasInvoiceAvailable } from "../../use-cases/invoices";

const { onChangeBuyType, onChangeCreditCard, resetBuyOptions } = ShoppingCarReducerSliceActions;

/** Chooses the member's bank card if it is their only stored card: they most likely pay with it. */
function preselect(userCards: TolUserCard[], paymentsMethods: TolPaymentMethod[]) {
  const [card, ...others] = userCards;
  const paymentType = paymentsMethods.find(({ type }) => type === "REDSYS_CARD");
  // With no card, card is undefined and the comparison already ends the function. With two cards,
  // others has length 1 and nothing is chosen, so the member decides.
  if (card?.method !== ETolCardMethod.REDSYS || others.length || !paymentType) return;
  // The card and the payment type are set as a pair, and only after all checks, so neither is
  // preselected without the other.
  AppStore.dispatch(onChangeCreditCard({ card }));
  AppStore.dispatch(onChangeBuyType({ paymentType }));
}

async function loadPaymentData() {
  // The two calls run side by side. If either fails the whole load fails, so there is never an
  // answer with only one of the lists.
  const [userCards, paymentsMethods] = await Promise.all([
    new TaskTolGetUserCards().makeCallWithTokenControl(),
    new TaskTolGetPaymentMethods().makeCallWithTokenControl(),
  ]);
  return { userCards, paymentsMethods };
}

export function useBuySummaryScreenController() {
  const [isConditionsAccepted, setIsConditionsAccepted] = useState(false);
  const [isInvoiceActive, setIsInvoiceActive] = useState(true);
  const [showInvoiceSection, setShowInvoiceSection] = useState(false);
  const { answer, isLoading } = useLoad(loadPaymentData);
  // Cards deleted here are left out of the list without loading it again. They are matched by
  // identity, so onDeleteCard needs the very object that came from userCards.
  const [deletedCards, setDeletedCards] = useState<TolUserCard[]>([]);
  useEffect(() => {
    if (answer) preselect(answer.userCards, answer.paymentsMethods);
  }, [answer]);
  const isContactAllow = useIsContactAllowInPurchase();
  const phone = useUserTolPhone();

  const open = useEffectEvent(() => {
    // A failed update counts as no user: userHasInvoiceAvailable then gets undefined and decides
    // on that.
    asUserUpdateOnlineStoreUserInfo()
      .catch(() => undefined)
      .then((user) => setShowInvoiceSection(userHasInvoiceAvailable(user)));
  });
  useEffect(() => {
    open();
    // Runs when the screen goes away. Without the reset, the options chosen for this purchase
    // would still be in the store at the next one.
    return () => {
      AppStore.dispatch(resetBuyOptions());
      refreshShoppingCart().catch(() => {});
    };
  }, []);

  return {
    selectedProducts: useSelectedProducts(),
    userCards: (answer?.userCards ?? []).filter((card) => !deletedCards.includes(card)),
    onDeleteCard: (card: TolUserCard) => setDeletedCards((last) => [...last, card]),
    paymentsMethods: answer?.paymentsMethods ?? [],
    showInvoiceSection,
    isInvoiceActive,
    setIsInvoiceActive,
    isConditionsAccepted,
    setIsConditionsAccepted,
    isLoading,
    isLoadingCheckout: useAppSelector((state) => state.CheckoutReducer.isPlacingOrder),

    /** Places the order, or first asks for the phone or the conditions if these are missing. */
    checkout() {
      // The phone is asked for first, then the conditions. Each check ends the press, so the
      // member has to press again after putting it right.
      if (isContactAllow && !phone) return navigate(EModalConstants.CONTACT_DATA_FOR_SHOPPING_MODAL);
      if (!isConditionsAccepted) {
        return DialogUtils.showDialog(
          TR(I18nConstants.TR_TIENES_QUE_ACEPTAR_LAS_CONDICIONDE_DE_USO_PARA_EFECTUAR_LA_COMPRA),
        );
      }
      // Nothing waits for the order here. Its progress reaches the screen through isPlacingOrder
      // in the store, as isLoadingCheckout.
      void asUserPlaceOrder(isInvoiceActive);
    },
  };
}
