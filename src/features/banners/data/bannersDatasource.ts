import { within } from "#/core/model/within";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { oneAtATimeForMember } from "#/core/requests/oneAtATime";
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

/** How long banners wait for the member's segments. After that they are loaded without them. */
const SEGMENTS_LIMIT_MS = 1500;

let known = { userId: "", segments: "" };

/** Shared, as several places may load their banners at once. */
const askSegments = oneAtATimeForMember(async (userId: string) => {
  const answer = await new TaskGetUserSegmentation().makeCallWithTokenControl({ userId }).catch(() => []);
  known = { userId, segments: bannerUserSegmentsMapper(answer ?? []) };
  return known.segments;
});

/** Loads the segments once. As long as the member has none, it asks again each time. */
async function getSegments(): Promise<string> {
  const userId = storeUserId();
  if (!userId) return "";
  if (known.segments && known.userId === userId) return known.segments;
  return (await within(SEGMENTS_LIMIT_MS, askSegments(userId))) ?? "";
}

async function getAudience() {
  const login = isUserLogged();
  const [{ zip, zoneId }, userSegments] = await Promise.all([
    OriginalStorageModel.lastStoreSelected.loadFromStorage(),
    getSegments(),
  ]);
  return { zip, zoneId, login, partner: login, userSegments };
}

/** The banners that the chain edits in its content service. */
export const bannersDatasource = {
  getHomeBanner: async () => bannerMapper(await new TaskGetHomeBanners(await getAudience()).executeAsPromise()),

  getStoreBanner: async () => bannerMapper(await new TaskGetStoreBanner(await getAudience()).executeAsPromise()),

  async getCategoryBanner(category: number) {
    return bannerMapper(await new TaskGetCategoryBanner({ ...(await getAudience()), category }).executeAsPromise());
  },

  async getGroupBanner(groupCode: string) {
    return bannerMapper(await new TaskGetGroupBanner({ ...(await getAudience()), groupCode }).executeAsPromise());
  },

  async getLandingBanner(landingCode: string) {
    return bannerMapper(await new TaskGetLandingBanner({ ...(await getAudience()), landingCode }).executeAsPromise());
  },

  /** Savings bundles have none so far. */
  getBoundlesBanner: async (): Promise<BannerContentEntity[]> => [],

  /** The banners between the products of a list; all of them have the entry's place there. */
  async getProductListBanner({ group, category, landingCode }: ProductListFilters): Promise<BannerEntity[]> {
    const place = { group, category, landingCode: landingCode?.key };
    const answer = await new TaskGetProductListBanner({ ...(await getAudience()), ...place }).executeAsPromise();
    const entry = (Array.isArray(answer) ? bannerMapper(answer) : []).find(
      ({ code }) => code === EBannerCodeTypeEntity.PRODUCT_SUBSTITUTION_APP_GRID,
    );
    return entry?.components.find(({ type }) => type === EBannerGroupTypeEntity.SLIDER)?.components ?? [];
  },
};
