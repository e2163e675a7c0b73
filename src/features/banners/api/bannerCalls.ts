import type { Id } from "#/core/model/Id";
import { get } from "#/core/requests/call";
import { plainCall } from "#/core/requests/plainCall";
import { storeCall } from "#/core/requests/storeCall";
import { ApiUrls } from "#/core/urls/ApiUrls";

/** Where in the app a set of banners belongs, by the words of the content service. */
export enum EBannerCodeType {
  APP_HOME_BANNER = "appHomeBanner",
  HOME_APP_BUY_ZONE = "homeAppBuyZone",
  CATEGORY_APP_GRID = "categoryAppGrid",
  GROUP_APP_GRID = "groupAppGrid",
  LANDING_APP_GRID = "landingAppGrid",
  BUNDLES_APP = "bundlesApp",
  PRODUCT_SUBSTITUTION_APP_GRID = "ProductSubstitutionAppGrid",
}

export enum EBannerGroupType {
  SLIDER = "slider",
}

export enum EBannerActionLinkType {
  PRODUCT = "product",
  GROUP = "group",
  CATEGORY = "category",
  PAGE = "page",
  BANNER = "banner",
}

export interface BannerAnswer {
  type: string;
  title: { text?: string; color?: string; size?: string };
  subtitle?: unknown;
  image: { src: string };
  action: {
    text?: string;
    link: { type: EBannerActionLinkType | (string & {}); value: string; fallbackUrl?: string };
  };
}

/** An entry of the content service. Its redirects, place and analytics are those of all its banners. */
export interface BannerContentAnswer {
  code: EBannerCodeType | (string & {});
  languageId?: unknown;
  content?: unknown;
  components: { type: EBannerGroupType | (string & {}); title?: unknown; components: BannerAnswer[] }[];
  redirects: {
    mktCode?: string | null;
    bundle?: string | null;
    product?: Id | null;
    /** The landing and the category are ignored unless they are texts. */
    landing?: unknown;
    category?: unknown;
    externalUrl?: string | null;
    group?: string | null;
  };
  shopProducts: { product: Id; quantity: Id }[];
  analytics?: { id?: string; promotion?: string };
  startPosition?: number;
}

const bannerCall = <Audience>(urlFor: (audience: Audience) => string) =>
  plainCall((audience: Audience) => get<BannerContentAnswer[]>(urlFor(audience)));

export const TaskGetHomeBanners = bannerCall(ApiUrls.URL_GET_HOME_BANNERS);
export const TaskGetStoreBanner = bannerCall(ApiUrls.URL_GET_STORE_BANNER);
export const TaskGetCategoryBanner = bannerCall(ApiUrls.URL_GET_CATEGORY_BANNER);
export const TaskGetGroupBanner = bannerCall(ApiUrls.URL_GET_GROUP_BANNER);
export const TaskGetLandingBanner = bannerCall(ApiUrls.URL_GET_LANDING_BANNER);
export const TaskGetProductListBanner = bannerCall(ApiUrls.URL_GET_PRODUCT_LIST_BANNER);

/** The groups of customers to which the online store counts a member. */
export const TaskGetUserSegmentation = storeCall(({ userId }: { userId: string }) =>
  get<{ code: string }[]>(ApiUrls.URL_GET_SEGMENTS_DIMENSIONS(userId)),
);
