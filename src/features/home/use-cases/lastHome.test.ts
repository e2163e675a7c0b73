import { startSession } from "#/core/requests/testing/startSession";
import { AppStore } from "#/core/state/AppStore";
import { UserSliceActions } from "#/core/state/UserReducer";
import { resetMemberState } from "#/features/account/services/resetMemberState";
import { asUserGetHomeBanners } from "#/features/banners/use-cases/asUserGetBanners";
import { asUserGetMyCoupons } from "#/features/offers/use-cases/asUserGetMyCoupons";
import { asUserGetMyFavourites } from "#/features/offers/use-cases/asUserGetMyFavourites";
import { useDevBackend } from "../../../../dev-backend/testing/useDevBackend";
import { keepLastHome, showLastHome } from "./lastHome";

const home = () => {
  const { BannersReducer, CouponsReducer, MisFavoritosReducer } = AppStore.getState();
  return [BannersReducer.homeBanner, CouponsReducer.coupons, MisFavoritosReducer.favoritesList];
};

describe("the home at the next start", () => {
  const backend = useDevBackend();

  it("begins with what it showed last, for the same member only", async () => {
    await startSession(backend);
    await Promise.all([asUserGetHomeBanners(), asUserGetMyCoupons(), asUserGetMyFavourites()]);
    const before = home();
    await keepLastHome();

    const { userData } = AppStore.getState().UserReducer;
    resetMemberState();
    await showLastHome();
    expect(home()).toEqual([[], {}, {}]);
    AppStore.dispatch(UserSliceActions.updateUserData({ values: userData }));
    await showLastHome();
    expect(home()).toEqual(before);
    const [coupon] = Object.values(AppStore.getState().CouponsReducer.coupons);
    expect(coupon.validity.toDate.isAfter(coupon.validity.fromDate)).toBe(true);
  });
});
