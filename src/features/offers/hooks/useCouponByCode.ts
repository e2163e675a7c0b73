import { useAppSelector } from "#/core/state/AppStore";

export const useCouponByCode = (code?: string) =>
  useAppSelector(({ CouponsReducer, MisFavoritosReducer }) =>
    code ? (CouponsReducer.coupons[code] ?? MisFavoritosReducer.favoritesList[code]) : undefined,
  );
