import type { Id } from "#/core/model/Id";
import { AppStore, type RootState } from "#/core/state/AppStore";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import type { CouponEntity } from "../model/CouponEntity";

const hasProduct = ({ products }: CouponEntity, productId: Id) => Boolean(products?.some(({ id }) => id === productId));

/** The member's coupons, and after them the favourites offers. */
export const listCoupons = ({ CouponsReducer, MisFavoritosReducer }: RootState = AppStore.getState()) => [
  ...Object.values(CouponsReducer.coupons),
  ...Object.values(MisFavoritosReducer.favoritesList),
];

/** Finds a coupon by its id in the online store. */
export const getCouponById = (id?: Id, coupons = listCoupons()) =>
  id ? coupons.find((coupon) => coupon.id === id) : undefined;

/** Finds the coupon for a product of the online store. */
export const getCouponByProductId = (productId?: Id, coupons = listCoupons()) =>
  productId ? coupons.find((coupon) => hasProduct(coupon, productId)) : undefined;

export const isProductFavorite = (
  product?: TolProduct,
  favourites = AppStore.getState().MisFavoritosReducer.favoritesList,
) => product !== undefined && Object.values(favourites).some((offer) => hasProduct(offer, product.id));
