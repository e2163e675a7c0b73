import type { Id } from "#/core/model/Id";

/** Where in the app a set of banners belongs. */
export enum EBannerCodeTypeEntity {
  APP_HOME_BANNER = "appHomeBanner",
  HOME_APP_BUY_ZONE = "homeAppBuyZone",
  CATEGORY_APP_GRID = "categoryAppGrid",
  GROUP_APP_GRID = "groupAppGrid",
  LANDING_APP_GRID = "landingAppGrid",
  BUNDLES_APP = "bundlesApp",
  PRODUCT_SUBSTITUTION_APP_GRID = "productSubstitutionAppGrid",
}

export enum EBannerGroupTypeEntity {
  SLIDER = "slider",
}

export enum EBannerActionLinkTypeEntity {
  PRODUCT = "product",
  GROUP = "group",
  CATEGORY = "category",
  PAGE = "page",
}

export enum EBannerTypeEntity {
  PRODUCT = "product",
  GROUP = "group",
  CATEGORY = "category",
  PAGE = "page",
  BANNER = "banner",
}

export interface BannerEntity {
  type: EBannerTypeEntity;
  title: { text?: string; color?: string; size?: string };
  subtitle?: unknown;
  image: { src: string };
  action: {
    text?: string;
    link: { type: EBannerActionLinkTypeEntity; value: string; fallbackUrl?: string };
  };
  /** What a tap opens, the first one set. */
  redirects: {
    mktCode?: string;
    bundle?: string;
    product?: Id | null;
    landing?: string;
    category?: string;
    externalUrl?: string;
    shopProducts?: { product: Id; quantity: number }[];
    group?: string;
  };
  /** In a product grid, the product before which the banner stands. */
  startPosition?: number;
  analytics?: { id?: string; promotion?: string };
}

/** Banners shown together. */
export interface BannerGroupEntity {
  type: EBannerGroupTypeEntity;
  title?: unknown;
  components: BannerEntity[];
}

/** A content entry of the banner service. */
export interface BannerContentEntity {
  code: EBannerCodeTypeEntity;
  languageId?: unknown;
  content?: unknown;
  components: BannerGroupEntity[];
}
