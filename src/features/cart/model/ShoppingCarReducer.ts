import { createSlice, original, type PayloadAction } from "@reduxjs/toolkit";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import type { EPayType, TolPaymentMethod, TolUserCard } from "#/features/checkout/model/payment";
import type { DeliveryTimeSlot } from "#/features/delivery/model/DeliverySchedule";
import {
  keepUnchangedLines,
  type SelectedProductInfo,
  type TolShoppingCart,
  transformShoppingCartProducts,
} from "./TolShoppingCart";

/** The cart, and the choices for its checkout. */
interface ShoppingCarState {
  /** The cart as the online store answered last. */
  selectedProducts?: TolShoppingCart;
  /** The quantities on the screens, by product id: ahead of the online store's cart while changes wait to be sent. */
  selectedProductsInfo: Record<number, SelectedProductInfo>;
  /** The cart could not be loaded after the online store's login. */
  haveErrorOnInitialRefreshProducts: boolean;
  isContactAllow: boolean;
  deliveryScheduleSlotSelected?: DeliveryTimeSlot;
  paymentType?: TolPaymentMethod;
  payType?: EPayType;
  /** Keep the card that is paid with for later purchases. */
  storeCard: boolean;
  userSelectedCreditCard: TolUserCard | null;
}

export const ShoppingCarReducerInitialState: ShoppingCarState = {
  selectedProducts: undefined,
  selectedProductsInfo: {},
  haveErrorOnInitialRefreshProducts: false,
  isContactAllow: true,
  deliveryScheduleSlotSelected: undefined,
  paymentType: undefined,
  payType: undefined,
  storeCard: false,
  userSelectedCreditCard: null,
};

const slice = createSlice({
  name: "ShoppingCarReducer",
  initialState: ShoppingCarReducerInitialState,
  reducers: {
    refreshProducts(state, { payload }: PayloadAction<{ listProducts: TolShoppingCart }>) {
      const held = original(state);
      const cart = keepUnchangedLines(payload.listProducts, held?.selectedProducts);
      state.selectedProducts = cart;
      state.selectedProductsInfo = transformShoppingCartProducts(cart, held?.selectedProductsInfo);
      state.haveErrorOnInitialRefreshProducts = false;
    },
    /** Leaves the quantities on the screens as they are: the user may have changed them meanwhile. */
    silentRefreshProducts(state, { payload }: PayloadAction<{ listProducts: TolShoppingCart }>) {
      state.selectedProducts = keepUnchangedLines(payload.listProducts, original(state)?.selectedProducts);
      state.haveErrorOnInitialRefreshProducts = false;
    },
    onRestoreShoppingCardInfo(state) {
      const held = original(state);
      state.selectedProductsInfo = transformShoppingCartProducts(held?.selectedProducts, held?.selectedProductsInfo);
    },
    onChangeLocalQuantity(
      { selectedProductsInfo },
      {
        payload: { product, quantity, remarks },
      }: PayloadAction<{ product: Pick<TolProduct, "id" | "priceData">; quantity: number; remarks?: string }>,
    ) {
      if (quantity === 0) {
        delete selectedProductsInfo[product.id];
        return;
      }
      selectedProductsInfo[product.id] = {
        quantity,
        remarks: remarks ?? selectedProductsInfo[product.id]?.remarks ?? "",
        priceData: product.priceData,
      };
    },
    setInitialErrorState(state, { payload }: PayloadAction<{ error: boolean }>) {
      state.haveErrorOnInitialRefreshProducts = payload.error;
    },
    onChangeContactPermissionState(state, { payload }: PayloadAction<{ isActive: boolean }>) {
      state.isContactAllow = payload.isActive;
    },
    onChangeDeliverySchedule(state, { payload }: PayloadAction<{ timeSlot?: DeliveryTimeSlot }>) {
      state.deliveryScheduleSlotSelected = payload.timeSlot;
    },
    onChangeBuyType(
      state,
      { payload }: PayloadAction<{ paymentType?: TolPaymentMethod; payType?: EPayType; storeCard?: boolean }>,
    ) {
      state.paymentType = payload.paymentType;
      state.payType = payload.payType;
      state.storeCard = payload.storeCard ?? state.storeCard;
    },
    onChangeCreditCard(state, { payload }: PayloadAction<{ card: TolUserCard | null }>) {
      state.userSelectedCreditCard = payload.card;
    },
    /** Ends the choices of one checkout. */
    resetBuyOptions(state) {
      state.deliveryScheduleSlotSelected = undefined;
      state.paymentType = undefined;
      state.payType = undefined;
      state.isContactAllow = true;
      state.userSelectedCreditCard = null;
    },
    onResetReducer: () => ShoppingCarReducerInitialState,
  },
});

export const ShoppingCarReducerSliceActions = slice.actions;
export const ShoppingCarReducer = slice.reducer;
