import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { asUserGetHomeBanners, asUserGetStoreBanners } from "#/features/banners/use-cases/asUserGetBanners";
import { TaskTOLGetUserCouponsCache } from "../api/TaskTOLGetUserCoupons";
import { CouponsService } from "../services/CouponsService";
import { FavoritesService } from "../services/FavoritesService";
import { asUserGetMyCoupons } from "./asUserGetMyCoupons";
import { asUserGetMyFavourites } from "./asUserGetMyFavourites";

/**
 * Loads anew what the chain offers by delivery zone and language. Never fails. In another zone the old offers do not
 * hold: there they go when the new ones cannot be had.
 */
export async function reloadOffers({ isOtherZone = false } = {}): Promise<void> {
  const drop = (offers: () => void) => (failure: unknown) => {
    if (isOtherZone && failure !== EServiceErrorCodes.MEMBER_HAS_LEFT) offers();
  };
  // The store's last answer speaks of the former zone, in the former language.
  TaskTOLGetUserCouponsCache.forget();
  await Promise.allSettled([
    asUserGetMyCoupons().catch(drop(CouponsService.removeCoupons)),
    asUserGetMyFavourites().catch(drop(FavoritesService.removeFavoritos)),
    asUserGetHomeBanners(),
    asUserGetStoreBanners(),
  ]);
}
