import { FavoritesService } from "#/features/offers/services/FavoritesService";

/** Loads what the app keeps at hand for every member. No login depends on its success. */
export async function startGettingLoggedUserExtraInfos() {
  await FavoritesService.checkFavoritesPeriod().catch(() => {});
}
