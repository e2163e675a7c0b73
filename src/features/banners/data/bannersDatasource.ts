import { SIDE_SERVICE_MS, within } from "#/core/model/within";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { oneAtATimeForMember } from "#/core/requests/oneAtATime";
import { logIntoStore } from "#/core/requests/storeLogin";
import { storeUserId } from "#/core/state/heldMember";
import { isUserLogged } from "#/core/state/isUserLogged";
import type { ProductListFilters } from "#/features/catalogue/model/ProductListFilters";
import {
  TaskGetCategoryBanner,
  TaskGetGroupBanner,
  TaskGetHomeBanners,
  TaskGetLandingBanner,
  TaskGetProductListBanner,
  TaskGetStoreBanner,
  TaskGetUserSegmentation,
} from "../api/bannerCalls";
import {
  type BannerContentEntity,
  type BannerEntity,
  EBannerCodeTypeEntity,
  EBannerGroupTypeEntity,
} from "../model/BannerContentEntity";
import { bannerMapper, bannerUserSegmentsMapper } from "./bannerMapper";

let known = { userId: "", segments: "" };

/** Asks again while the member has no segments. Several places may ask for banners at once. */
const getSegments = oneAtATimeForMember(async () => {
  // The first login at the store tells who the member is there.
  if (!storeUserId()) await logIntoStore().catch(() => {});
  const userId = storeUserId();
  if (userId && !(known.segments && known.userId === userId)) {
    const answer = await new TaskGetUserSegmentation().makeCallWithTokenControl({ userId }).catch(() => []);
    known = { userId, segments: bannerUserSegmentsMapper(answer ?? []) };
  }
  return userId && known.segments;
});

/** For whom the banners are. The zone is read last, as the login for the segments may have stored it. */
async function getAudience(patienceMs = SIDE_SERVICE_MS) {
  const login = isUserLogged();
  const userSegments = login ? await within(patienceMs, getSegments()) : "";
  const { zip, zoneId } = await OriginalStorageModel.lastStoreSelected.loadFromStorage();
  return { zip, zoneId, login, partner: login, userSegments };
}

/** A list does without banners that take longer than `SIDE_SERVICE_MS`. Half of that is left for their own request. */
const getListAudience = () => getAudience(SIDE_SERVICE_MS / 2);

/** The banners that the chain edits in its content service. */
export const bannersDatasource = {
  getHomeBanner: async () => bannerMapper(await new TaskGetHomeBanners(await getAudience()).executeAsPromise()),

  getStoreBanner: async () => bannerMapper(await new TaskGetStoreBanner(await getAudience()).executeAsPromise()),

  async getCategoryBanner(category: number) {
    return bannerMapper(await new TaskGetCategoryBanner({ ...(await getListAudience()), category }).executeAsPromise());
  },

  async getGroupBanner(groupCode: string) {
    return bannerMapper(await new TaskGetGroupBanner({ ...(await getListAudience()), groupCode }).executeAsPromise());
  },

  async getLandingBanner(landingCode: string) {
    return bannerMapper(
      await new TaskGetLandingBanner({ ...(await getListAudience()), landingCode }).executeAsPromise(),
    );
  },

  /** Savings bundles have none so far. */
  getBoundlesBanner: async (): Promise<BannerContentEntity[]> => [],

  /** The banners between the products of a list; all of them have the entry's place there. */
  async getProductListBanner({ group, category, landingCode }: ProductListFilters): Promise<BannerEntity[]> {
    const place = { group, category, landingCode: landingCode?.key };
    const answer = await new TaskGetProductListBanner({ ...(await getListAudience()), ...place }).executeAsPromise();
    const entry = (Array.isArray(answer) ? bannerMapper(answer) : []).find(
      ({ code }) => code === EBannerCodeTypeEntity.PRODUCT_SUBSTITUTION_APP_GRID,
    );
    return entry?.components.find(({ type }) => type === EBannerGroupTypeEntity.SLIDER)?.components ?? [];
  },
};
