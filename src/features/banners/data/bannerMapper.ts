/*
 * Turns the answers of the content service into the entities that the app works with. Unknown
 * words for places and types fall back to a default, while a missing object or list throws. What
 * an entry says once, such as its redirects, is put on each of its banners, so that a banner can
 * be opened and logged without its entry.
 */
import { type BannerAnswer, type BannerContentAnswer, EBannerCodeType } from "../api/bannerCalls";
import {
  type BannerContentEntity,
  type BannerEntity,
  EBannerActionLinkTypeEntity,
  EBannerCodeTypeEntity,
  EBannerGroupTypeEntity,
  EBannerTypeEntity,
} from "../model/BannerContentEntity";

/**
 * The two enums are joined by their keys, as their values can differ: "ProductSubstitutionAppGrid"
 * comes in, "productSubstitutionAppGrid" goes out. A key added to one has to be in the other.
 */
const placeNames = Object.keys(EBannerCodeType) as (keyof typeof EBannerCodeType)[];

function placeOf(code: string) {
  const name = placeNames.find((place) => EBannerCodeType[place] === code);
  // An unknown code is counted to the store's first page.
  return EBannerCodeTypeEntity[name ?? "HOME_APP_BUY_ZONE"];
}

/**
 * Compares exactly, with upper and lower case. The link type "banner" has no counterpart among the
 * entities, so it becomes PAGE.
 */
const oneOf = <Value extends string>(values: Record<string, Value>, text: string, fallback: Value) =>
  Object.values(values).find((value) => value === text) ?? fallback;

const textOnly = (value: unknown) => (typeof value === "string" ? value : undefined);

/**
 * Null becomes undefined except for the product, whose type allows null. A quantity is cut to a
 * whole number: "2" gives 2, 2.7 gives 2, and a text without leading digits gives NaN.
 */
const toRedirects = ({ redirects, shopProducts }: BannerContentAnswer): BannerEntity["redirects"] => ({
  mktCode: redirects.mktCode ?? undefined,
  bundle: redirects.bundle ?? undefined,
  product: redirects.product,
  landing: textOnly(redirects.landing),
  category: textOnly(redirects.category),
  externalUrl: redirects.externalUrl ?? undefined,
  shopProducts: shopProducts.map(({ product, quantity }) => ({
    product,
    quantity: Number.parseInt(String(quantity), 10),
  })),
  group: redirects.group ?? undefined,
});

const toBanner = ({ type, title, subtitle, image, action }: BannerAnswer) => ({
  type: oneOf(EBannerTypeEntity, type, EBannerTypeEntity.BANNER),
  title: { text: title.text, color: title.color, size: title.size },
  subtitle,
  image: { src: image.src },
  action: {
    text: action.text,
    link: {
      type: oneOf(EBannerActionLinkTypeEntity, action.link.type, EBannerActionLinkTypeEntity.PAGE),
      value: action.link.value,
      fallbackUrl: action.link.fallbackUrl,
    },
  },
});

/** Fails as a whole when an entry lacks what every entry has. */
export const bannerMapper = (answer: BannerContentAnswer[]): BannerContentEntity[] =>
  answer.map((entry) => {
    // Built once for each entry, so its banners hold the same objects.
    const shared = { redirects: toRedirects(entry), startPosition: entry.startPosition, analytics: entry.analytics };
    // Each group becomes a slider, whatever type the answer names.
    return {
      code: placeOf(entry.code),
      languageId: entry.languageId,
      content: entry.content,
      components: entry.components.map(({ title, components }) => ({
        type: EBannerGroupTypeEntity.SLIDER,
        title,
        components: components.map((banner) => ({ ...toBanner(banner), ...shared })),
      })),
    };
  });

export const bannerUserSegmentsMapper = (segments: { code: string }[]) => segments.map(({ code }) => code).join(",");
