import { createLatestRequest } from "#/core/model/createLatestRequest";
import { AppStore } from "#/core/state/AppStore";
import { bannersRepository } from "../data/bannersRepository";
import type { BannerContentEntity } from "../model/BannerContentEntity";
import { BannersSliceActions } from "../model/BannersReducer";

type Places = ReturnType<typeof AppStore.getState>["BannersReducer"];
type StoreBanners = (payload: { banner: BannerContentEntity[] }) => Parameters<typeof AppStore.dispatch>[0];

/** Compared as texts: banners that come from the device have lost their fields without a value. */
const areSame = (one: BannerContentEntity[], other: BannerContentEntity[]) =>
  JSON.stringify(one) === JSON.stringify(other);

/**
 * Puts the banners of one place into the state. Only the answer to the latest request counts. Banners that have not
 * changed are left alone, and go on sliding.
 */
function keepIn(place: keyof Places, store: StoreBanners) {
  const latest = createLatestRequest();
  return async (asked: Promise<BannerContentEntity[]>) => {
    const isLatest = latest.ask();
    const banner = await asked;
    const isShown = areSame(AppStore.getState().BannersReducer[place], banner);
    if (isLatest() && !isShown) AppStore.dispatch(store({ banner }));
    return banner;
  };
}

const keepHome = keepIn("homeBanner", BannersSliceActions.setHomeBanner);
const keepStore = keepIn("storeBanner", BannersSliceActions.setStoreBanner);
const keepCategory = keepIn("categoryBanner", BannersSliceActions.setCategoryBanner);
const keepGroup = keepIn("groupBanner", BannersSliceActions.setGroupBanner);
const keepLanding = keepIn("landingBanner", BannersSliceActions.setLandingBanner);
const keepBoundles = keepIn("boundlesBanner", BannersSliceActions.setBoundlesBanner);

const none = (): BannerContentEntity[] => [];

const repositories = { bannersRepository };

/** If the home's or the store's banners cannot be loaded, none are shown. */
export const asUserGetHomeBanners = ({ bannersRepository } = repositories) =>
  keepHome(bannersRepository.getHomeBanner().catch(none));
export const asUserGetStoreBanners = ({ bannersRepository } = repositories) =>
  keepStore(bannersRepository.getStoreBanner().catch(none));

/** The banners above a result list fail like their request. */
export const asUserGetCategoryBanner = (category: number, { bannersRepository } = repositories) =>
  keepCategory(bannersRepository.getCategoryBanner(category));
export const asUserGetGroupBanner = (group: string, { bannersRepository } = repositories) =>
  keepGroup(bannersRepository.getGroupBanner(group));
export const asUserGetLandingBanner = (landing: string, { bannersRepository } = repositories) =>
  keepLanding(bannersRepository.getLandingBanner(landing));
export const asUserGetBoundlesBanner = ({ bannersRepository } = repositories) =>
  keepBoundles(bannersRepository.getBoundlesBanner());
