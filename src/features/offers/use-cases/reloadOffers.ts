import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { asUserGetHomeBanners, asUserGetStoreBanners } from "#/features/banners/use-cases/asUserGetBanners";
import { TaskTOLGetUserCouponsCache } from "../api/TaskTOLGetUserCoupons";
import { CouponsService } from "../services/CouponsService";
import { FavoritesService } from "../services/FavoritesService";
import { asUserGetMyCoupons } from "./asUserGetMyCoupons";
import { asUserGetMyFavourites } from "./asUserGetMyFavourites";

/**
 * Loads the offers and banners again, which depend on the delivery zone and the language. Never fails. In another zone
 * the old offers are not valid: they are removed if the new ones cannot be loaded.
 */
export async function reloadOffers({ isOtherZone = false } = {}): Promise<void> {
  const drop = (offers: () => void) => (failure: unknown) => {
    if (isOtherZone && failure !== EServiceErrorCodes.MEMBER_HAS_LEFT) offers();
  };
  // The store's last answer was for the old zone and language.
  TaskTOLGetUserCouponsCache.forget();
  await Promise.allSettled([
    asUserGetMyCoupons().catch(drop(CouponsService.removeCoupons)),
    asUserGetMyFavourites().catch(drop(FavoritesService.removeFavoritos)),
    asUserGetHomeBanners(),
    asUserGetStoreBanners(),
  ]);
}
