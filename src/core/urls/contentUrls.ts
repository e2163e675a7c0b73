import { storeLanguage } from "#/i18n/locale";
import { BuildConfig } from "#/platform/buildConfig";
import { addressOn, fieldsText, type UrlValue } from "./addresses";

const content = addressOn(() => BuildConfig.BASE_URL_API_TIENDA_ONLINE_LABELS);

/** For whom banners are chosen: the delivery zone, whether a member is logged in, and the member's segments. */
type BannerAudience = {
  zip?: string;
  zoneId?: UrlValue;
  login: boolean;
  partner: boolean;
  userSegments?: string;
};

type ProductListBanner = BannerAudience & { group?: UrlValue; category?: UrlValue; landingCode?: UrlValue };

/** The banners of one place of the app; `filter` narrows them to what that place shows. */
function banners(place: string, audience: BannerAudience, filter: Record<string, UrlValue> = {}) {
  const { zip = "", zoneId = "", login, partner, userSegments = "" } = audience;
  const fields = { zipCode: zip, zoneId, login, partner, lang: storeLanguage(), ...filter, userSegments };
  return `${content`/site/api/V1.0/cms/static-content/list/${place}`}?${fieldsText(fields)}`;
}

function productListFilter({ group, category, landingCode }: ProductListBanner): Record<string, UrlValue> {
  if (group) return { groupCode: group };
  return category ? { category } : { landingCode: landingCode || undefined };
}

/** What the online store publishes beside its services: managed banners and its own label sets. */
export const contentUrls = {
  URL_GET_HOME_BANNERS: (audience: BannerAudience) => banners("appHomeBanner", audience),
  URL_GET_STORE_BANNER: (audience: BannerAudience) => banners("homeAppBuyZone", audience),
  URL_GET_CATEGORY_BANNER: (audience: BannerAudience & { category: UrlValue }) =>
    banners("categoryAppGrid", audience, { category: audience.category }),
  URL_GET_GROUP_BANNER: (audience: BannerAudience & { groupCode: UrlValue }) =>
    banners("groupAppGrid", audience, { groupCode: audience.groupCode }),
  URL_GET_LANDING_BANNER: (audience: BannerAudience & { landingCode: UrlValue }) =>
    banners("landingAppGrid", audience, { landingCode: audience.landingCode }),
  URL_GET_BOUNDLES_BANNER: (audience: BannerAudience) => banners("bundlesApp", audience),
  URL_GET_PRODUCT_LIST_BANNER: (audience: ProductListBanner) =>
    banners("ProductSubstitutionAppGrid", audience, productListFilter(audience)),

  URL_TOL_TRANSLATIONS_ES: () => content`/labels/es_ES.json`,
  URL_TOL_TRANSLATIONS_VL: () => content`/labels/vl_ES.json`,
};
