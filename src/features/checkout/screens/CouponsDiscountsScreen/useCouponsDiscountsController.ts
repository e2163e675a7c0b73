/*
 * Loads the vouchers and coupons, applies or removes discounts and takes the member on to the next
 * step. Vouchers and offers go through one helper that marks their row as loading, runs the cart
 * call and reports a failure. The lists themselves come from store hooks, so they change when the
 * store does and not through a result returned here. Continuing needs a delivery address, then
 * sends the unsent cart changes, loads the cart and only then chooses the next screen.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { within } from "#/core/model/within";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { whileLoading } from "#/core/state/whileLoading";
import { useSelectedProducts } from "#/features/cart/hooks/cartSelectors";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { ERROR_EDITS_NOT_SENT, sendAllEdits } from "#/features/cart/services/cartEdits";
import { refreshShoppingCart } from "#/features/cart/services/storedCart";
import {
  asUserAddCouponByIdToShoppingCart,
  asUserAddCouponToShoppingCart,
  asUserRemoveCouponByIdFromShoppingCart,
  asUserRemoveCouponFromShoppingCart,
} from "#/features/cart/use-cases/cartCoupons";
import { VisualizationListTypeOffersAndFavoritesList } from "#/features/catalogue/model/VisualizationListType";
import { useFavoritesList, useOffersList } from "#/features/offers/hooks/coupons";
import { type CouponEntity, ECouponGroup } from "#/features/offers/model/CouponEntity";
import type { TolUserCoupon } from "#/features/offers/model/TolUserCoupon";
import { openOffer } from "#/features/offers/services/openOffer";
import type { UserChequeEntity } from "#/features/vouchers/model/UserChequeEntity";
import { ChequesService } from "#/features/vouchers/services/ChequesService";
import { asUserUpdateMyCheques } from "#/features/vouchers/use-cases/userCheques";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBToast } from "#/ui/toast/OBToast";
import { useOffersAndFavoritesList, useVerezoableChequesAndOffers } from "./couponLists";

const { CARRITO, CHECKOUT } = AnalyticsEvents;
const { COUPON_NOT_ADDED_FOR_QUANTITY, MEMBER_HAS_LEFT } = EServiceErrorCodes;

/** How long the spinner waits for the vouchers. They still appear if they come later. */
const VOUCHERS_PATIENCE_MS = 5000;

/**
 * Either list is enough to count as having vouchers. It reads the store directly, since one look
 * at the start is all that is needed.
 */
const hasVouchers = () => {
  const { chequesList, tolCheques } = AppStore.getState().ChequesReducer;
  return chequesList.length > 0 || Object.keys(tolCheques).length > 0;
};

/**
 * Picks the message by the kind of failure: silence if the member has left, a short hint to add
 * more products if the cart is too small, and a dialog for the rest.
 */
function tellOfCheque(failure: unknown) {
  if (failure === MEMBER_HAS_LEFT) return;
  if (failure === COUPON_NOT_ADDED_FOR_QUANTITY) {
    OBToast.show(TR(I18nConstants.TR_ANYADE_MAS_PRODUCTOS_AL_CARRITO_PARA_APLICAR_EL_CHEQUE));
  } else DialogUtils.showDialog(TR(I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_APLICAR_EL_CHEQUE));
}

/** Leads to the summary with the slot that the member has booked, or else to the choice of a slot. */
function goOn() {
  const { actualBooking } = AppStore.getState().BookingReducer;
  if (!actualBooking) return navigate(EScreenConstants.DELIVERY_SCHEDULES_SCREEN, {});
  // idSlot stands beside the slot in the booking, so it is copied in as text. It comes after the
  // spread and so wins over an idSlot in the slot itself.
  const timeSlot = { ...actualBooking.slot, idSlot: String(actualBooking.idSlot) };
  // Stored before the summary opens, so that the summary finds the slot in its first render.
  AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeDeliverySchedule({ timeSlot }));
  navigate(EScreenConstants.BUY_SUMMARY_SCREEN);
}

/** Sends all unsent changes and loads the cart, so that the next screens show what will be ordered. */
async function validateCart() {
  // The sending starts first and is awaited only after the event is tracked, so the event counts
  // even if the sending fails.
  const sent = sendAllEdits();
  CARRITO.VALIDAR_CARRITO.eventTrack();
  await sent;
  // Must follow the sending. Loaded earlier, the cart could lack the member's last changes.
  const { summary, productsData } = await refreshShoppingCart();
  // Looks at the store after the loading, not before: if the cart has turned out empty, the member
  // stays here and no checkout is logged.
  if (!Object.keys(AppStore.getState().ShoppingCarReducer.selectedProductsInfo).length) return;
  goOn();
  const products = productsData?.products?.map(({ product }) => product) ?? [];
  AnalyticsUtils.logBeginCheckout(summary?.totals?.totalOrderAmount, products);
}

export function useCouponsDiscountsController() {
  // The function makes the list type once, so that the cards and openOffer share the same object
  // through all renders.
  const [listType] = useState(() => new VisualizationListTypeOffersAndFavoritesList());
  // Vouchers already in the store are shown at once, and the spinner is only for the first time.
  const [isInitialChequesLoading, setIsInitialChequesLoading] = useState(() => !hasVouchers());
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [isLoadingContinueAction, setIsLoadingContinueAction] = useState(false);
  /** Which rows show a spinner, by the number of their voucher or offer. */
  const [loadingChecks, setLoadingChecks] = useState<Record<string, boolean>>({});
  const favourites = useFavoritesList();
  const { allOffers } = useOffersList();

  // Used on opening and on pulling down. Whether the vouchers come, fail or take longer than 5000
  // ms, the first wait ends. The coupons load alongside, and their time does not hold up that
  // flag.
  async function load() {
    const vouchers = within(VOUCHERS_PATIENCE_MS, asUserUpdateMyCheques())
      .catch(() => {})
      .then(() => setIsInitialChequesLoading(false));
    await Promise.all([vouchers, ChequesService.getInstance().loadTolCoupons()]);
  }
  const open = useEffectEvent(load);
  // The effect runs once. The void drops the promise, because React would take a returned value
  // for a cleanup function.
  useEffect(() => void open(), []);

  // Marks one row as loading while run works. A failure goes to tell and no further, so the row is
  // freed in both cases. Each update copies the latest record, so with rows A and B under way the
  // end of A leaves B true.
  async function change(row: string, run: () => Promise<unknown>, tell: (failure: unknown) => void) {
    setLoadingChecks((last) => ({ ...last, [row]: true }));
    await run().catch(tell);
    setLoadingChecks((last) => ({ ...last, [row]: false }));
  }

  return {
    listType,
    isInitialChequesLoading,
    isRefreshing,
    isLoadingContinueAction,
    loadingChecks,
    selectedProducts: useSelectedProducts(),
    verezoibleOffersAndChequesList: useVerezoableChequesAndOffers(),
    offerAndFavouriteList: useOffersAndFavoritesList(),

    async onRefresh() {
      setIsRefreshing(true);
      await load();
      // Follows the vouchers and coupons. If the cart cannot be loaded, the one in the store stays
      // and the refresh still ends.
      await refreshShoppingCart().catch(() => {});
      setIsRefreshing(false);
    },

    // The row is marked by vale, but the cart call needs the id of the online coupon. The event is
    // tracked at the press, before the outcome is known.
    onSelectCheque({ vale }: UserChequeEntity, { id }: TolUserCoupon, select: boolean) {
      const event = select ? CHECKOUT.SELECCIONAR_CHEQUE_AHORRO : CHECKOUT.DESSELECCIONAR_CHEQUE_AHORRO;
      event.eventTrack();
      const run = select ? asUserAddCouponByIdToShoppingCart : asUserRemoveCouponByIdFromShoppingCart;
      return change(vale, () => run(id), tellOfCheque);
    },

    onSelectOffer(offer: CouponEntity, select: boolean) {
      const run = select ? asUserAddCouponToShoppingCart : asUserRemoveCouponFromShoppingCart;
      // The row's name must be built just as ChequeCheckboxSelector reads it: an id of 12 gives
      // "12", and without an id it is empty text.
      return change(String(offer.id ?? ""), () => run(offer), DialogUtils.showNoCouponAddedModal);
    },

    // Passes along the list that the offer came from, favourites or all offers.
    onPressItem: (offer: CouponEntity) =>
      openOffer(offer, offer.source === ECouponGroup.FAVOURITES ? favourites : allOffers, listType),

    async onPressDropdownButton() {
      // Read at the moment of the press, so an address chosen since the last render counts.
      if (!AppStore.getState().TolUserDataReducer.selectedAddress) {
        return DialogUtils.showDialog(TR(I18nConstants.TR_SELECCIONE_UNA_DIRECCION_DE_ENTREGA));
      }
      setIsLoadingContinueAction(true);
      // Unsent changes raise no dialog here, while other failures do. As the catch takes them all,
      // the button's spinner ends either way.
      await whileLoading(validateCart, false).catch((failure) => {
        if (failure !== ERROR_EDITS_NOT_SENT) DialogUtils.showGeneralConnectionErrorModal(failure);
      });
      setIsLoadingContinueAction(false);
    },
  };
}

/**
 * Derived from the hook, so the props of ChequeCheckboxSelector follow each change to what it
 * returns.
 */
export type CouponsDiscountsController = ReturnType<typeof useCouponsDiscountsController>;
