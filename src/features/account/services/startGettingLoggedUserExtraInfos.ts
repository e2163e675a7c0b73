import { CouponsSavedService } from "#/features/offers/services/CouponsSavedService";
import { FavoritesService } from "#/features/offers/services/FavoritesService";

const ignoreFailure = () => {};

/** Loads what the app keeps at hand for every member. No login depends on its success. */
export async function startGettingLoggedUserExtraInfos() {
  await Promise.all([
    FavoritesService.checkFavoritesPeriod().catch(ignoreFailure),
    CouponsSavedService.loadSavedCoupons().catch(ignoreFailure),
  ]);
}
