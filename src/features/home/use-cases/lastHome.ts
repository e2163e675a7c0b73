import { type Dayjs, dayjs } from "#/core/model/dayjs";
import { within } from "#/core/model/within";
import { CacheUtils } from "#/core/requests/CacheUtils";
import { AppStore } from "#/core/state/AppStore";
import { memberCode } from "#/core/state/heldMember";
import { unlessMemberLeaves } from "#/core/state/session";
import type { BannerContentEntity } from "#/features/banners/model/BannerContentEntity";
import { BannersSliceActions } from "#/features/banners/model/BannersReducer";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { CouponsSliceActions } from "#/features/offers/model/CouponsReducer";
import { MisFavoritosSliceActions } from "#/features/offers/model/MisFavoritosReducer";
import { userChequesRepository } from "#/features/vouchers/data/userChequesRepository";
import { ChequesSliceActions } from "#/features/vouchers/model/ChequesReducer";
import { BuildConfig } from "#/platform/buildConfig";

type Coupons = Record<string, CouponEntity>;

interface LastHome {
  banner: BannerContentEntity[];
  favourites: Coupons;
  coupons: Coupons;
}

const NAME = "LAST_HOME";
const LIMIT_MS = 1000;

/** Whom the stored home is for. It holds for one version of the app only, as the next one may know other records. */
const owner = () => `${BuildConfig.APP_BUNDLE_VERSION_NAME} ${memberCode()}`;

/** Stores on the device what the home shows. */
export async function keepLastHome() {
  const { BannersReducer, MisFavoritosReducer, CouponsReducer } = AppStore.getState();
  const home: LastHome = {
    banner: BannersReducer.homeBanner,
    favourites: MisFavoritosReducer.favoritesList,
    coupons: CouponsReducer.coupons,
  };
  await CacheUtils.storeCache(NAME, JSON.stringify({ ...home, owner: owner() })).catch(() => {});
}

/** Dates come back as texts. */
function withDates(coupons: Coupons): Coupons {
  const toDate = (text: Dayjs) => dayjs(text);
  return Object.fromEntries(
    Object.entries(coupons).map(([code, { validity, ...coupon }]) => [
      code,
      { ...coupon, validity: { ...validity, fromDate: toDate(validity.fromDate), toDate: toDate(validity.toDate) } },
    ]),
  );
}

/** Shows the home as it was last, at the start, so that nothing moves when the answers come. */
export async function showLastHome() {
  const reading = Promise.all([
    CacheUtils.loadFromCache(NAME) as Promise<(LastHome & { owner: string }) | undefined>,
    userChequesRepository.getStoredCheque(),
  ]);
  const [home, lastCheque] = (await unlessMemberLeaves(within(LIMIT_MS, reading))) ?? [];
  if (lastCheque) {
    const { isProcessing } = lastCheque;
    AppStore.dispatch(ChequesSliceActions.onSetProcessingCheques({ isProcessing, lastCheque }));
  }
  if (home?.owner !== owner()) return;
  AppStore.dispatch(BannersSliceActions.setHomeBanner({ banner: home.banner }));
  AppStore.dispatch(MisFavoritosSliceActions.addCoupons({ response: withDates(home.favourites) }));
  AppStore.dispatch(CouponsSliceActions.addCoupons({ coupons: withDates(home.coupons) }));
}
