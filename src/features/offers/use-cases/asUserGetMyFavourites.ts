import { AppStore } from "#/core/state/AppStore";
import { favouritesRepository } from "../data/offerRepositories";
import { MisFavoritosSliceActions } from "../model/MisFavoritosReducer";

/** Loads the member's favourites offers of this month into the state and gives them by their codes. */
export async function asUserGetMyFavourites(repositories = { favouritesRepository }) {
  const response = await repositories.favouritesRepository.getFavourites();
  AppStore.dispatch(MisFavoritosSliceActions.addCoupons({ response }));
  return response;
}
