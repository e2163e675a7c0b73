import { useAppSelector } from "#/core/state/AppStore";
import { EApplicationTargetType } from "#/features/catalogue/model/EApplicationTargetType";
import { EProductType } from "#/features/catalogue/model/EProductType";
import type { TolProductPromotion } from "#/features/catalogue/model/TolProduct";
import type { TolShoppingCartLine } from "../model/TolShoppingCart";

const WEIGHED = [EProductType.PESO, EProductType.PESO_UNIDAD];

/** The cart as the online store answered last. */
export const useSelectedProducts = () => useAppSelector((state) => state.ShoppingCarReducer.selectedProducts);

/** The quantity and the note of one product, as the screens show them; undefined when it is not in the cart. */
export const useSelectedProductInfoById = (id?: number) =>
  useAppSelector((state) => (id ? state.ShoppingCarReducer.selectedProductsInfo[id] : undefined));

export const useHaveProductsInShoppingCar = () =>
  useAppSelector((state) => Object.keys(state.ShoppingCarReducer.selectedProductsInfo).length > 0);

const useCartData = () => useSelectedProducts()?.productsData;

/** The amounts of the whole cart. */
export const useSelectedProductsSummary = () => useSelectedProducts()?.summary;

/** The cart could not be loaded. */
export const useHaveShoppingCarError = () =>
  useAppSelector((state) => state.ShoppingCarReducer.haveErrorOnInitialRefreshProducts);

export const useHaveSomeQuantityForAProductInShoppingCar = (productId: number) =>
  useAppSelector((state) => Boolean(state.ShoppingCarReducer.selectedProductsInfo[productId]?.quantity));

/** How many products of the cart can no longer be bought. */
export const useNotPurchasableProductsAmount = () => useCartData()?.notPurchasable?.length;

/** Whether the cart has products sold by weight, whose price is only known once they are weighed. */
export const useHaveWeightProductsInShoppingCar = () =>
  useCartData()?.products?.some(({ product }) => WEIGHED.includes(product.productType)) ?? false;

/** Lines for which the counter has not been told how to prepare them. */
export const useProductsNeedNotesInCar = (): TolShoppingCartLine[] =>
  useCartData()?.products?.filter(({ product }) => product.purchaseData?.allowComments && !product.remarks) ?? [];

/** The savings bundles that the cart completes. */
export function usePromotionDiscountsLoteAdded(): TolProductPromotion[] {
  const { coupons = [], offers = [], appliedCoupons = [], appliedOffers = [] } = useCartData() ?? {};
  const isBundle = ({ applicationTargetType }: TolProductPromotion) =>
    applicationTargetType === EApplicationTargetType.PACKS_LOTE_AHORRO;
  return [
    ...appliedCoupons.map(({ couponId }) => coupons.find((coupon) => coupon.id === couponId && isBundle(coupon))),
    ...appliedOffers.map(({ offerId }) => offers.find((offer) => offer.id === offerId && isBundle(offer))),
  ].filter((bundle) => !!bundle);
}

/** Whether delivery slots can be booked for the member's address. */
export const useUserCanBookingShoppingSlot = () =>
  useAppSelector((state) => state.TolUserDataReducer.canBookingShoppingSlot);
