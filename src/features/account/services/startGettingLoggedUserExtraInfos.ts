import { CouponsSavedService } from "#/features/offers/services/CouponsSavedService";
import { FavoritesService } from "#/features/offers/services/FavoritesService";

let loading: Promise<unknown> = Promise.resolve();

/** Loads what the app keeps ready for every member, whose record may still be loading. No login waits for this. */
export function startGettingLoggedUserExtraInfos(member?: Promise<unknown>) {
  loading = Promise.all([
    member?.catch(() => {}),
    FavoritesService.checkFavoritesPeriod().catch(() => {}),
    CouponsSavedService.loadSavedCoupons().catch(() => {}),
  ]);
}

/** Settles when that has been loaded, or has failed. */
export const loggedUserExtraInfos = () => loading;
