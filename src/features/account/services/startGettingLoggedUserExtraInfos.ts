import { CouponsSavedService } from "#/features/offers/services/CouponsSavedService";
import { FavoritesService } from "#/features/offers/services/FavoritesService";

let loading: Promise<unknown> = Promise.resolve();

/** Loads what the app keeps at hand for every member, whose record may be on its way. No login waits for it. */
export function startGettingLoggedUserExtraInfos(member?: Promise<unknown>) {
  loading = Promise.all([
    member?.catch(() => {}),
    FavoritesService.checkFavoritesPeriod().catch(() => {}),
    CouponsSavedService.loadSavedCoupons().catch(() => {}),
  ]);
}

/** For what needs it: whether it was loaded or could not be. */
export const loggedUserExtraInfos = () => loading;
