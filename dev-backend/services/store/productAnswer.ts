import type { BackendContext } from "../../context.ts";
import { drawingUrl, pictureUrl } from "../../pictures.ts";
import { dayText } from "../../world/days.ts";
import { brandName, promotionsOf } from "../../world/shop.ts";
import { type ShopProduct, type ShopPromotion, shopCatalogue, type Text } from "../../world/shopData.ts";
import { type StoreCoupon, storeCouponsOf } from "../../world/storeCoupons.ts";
import type { Caller, StoreContext } from "./protocol.ts";

export type Language = Caller["language"];

/** The bitmap sizes in the addresses of pictures, which the app learns from `config.json`. */
export const PICTURE_SIZES = { SHORT_IMAGE: "300x300", LARGE_IMAGE: "900x900", SMALL_IMAGE: "150x150" };

/** Name with pack, as cards show it: "Fresas, bandeja 500 g". */
export const cardText = (product: ShopProduct, language: Language) => {
  const format = product.format?.[language];
  return format ? `${product[language]}, ${format[0].toLowerCase()}${format.slice(1)}` : product[language];
};

export const priceDataOf = (
  { price, offerPrice, unitPrice, offerUnitPrice, unit, type, min, max, step }: ShopProduct,
  language: Language,
) => ({
  prices: [
    { id: "PRICE", value: { centAmount: price, centUnitAmount: unitPrice } },
    ...(offerPrice === undefined
      ? []
      : [{ id: "OFFER_PRICE", value: { centAmount: offerPrice, centUnitAmount: offerUnitPrice } }]),
  ],
  unitPriceUnitType: unit[language],
  minimumUnit: min,
  maximumUnit: max,
  intervalUnit: step,
  priceUnitType: type === 2 ? "kg" : "ud",
});

/** The store's numbers for what a coupon applies to. */
const APPLICATION_TARGETS = { product: 1, group: 5, bundle: 11, purchase: 1, voucher: 1 };

/** Writes offers of the shop and coupons of the member in the form that products, carts and orders share. */
export const promotionAnswers = (ctx: BackendContext, language: Language) => ({
  offer: (promotion: ShopPromotion) => ({
    id: promotion.id,
    promotionId: promotion.promotionId,
    promotionType: promotion.promotionType,
    applicationTargetType: promotion.applicationTargetType,
    shortDescription: promotion[language],
    image: drawingUrl(ctx, promotion.picture),
    discount: promotion.discount,
    amount: promotion.amount,
    from: dayText(promotion.fromDay, "YYYYMMDD"),
    to: dayText(promotion.toDay, "YYYYMMDD"),
    sectionUnits: promotion.sectionUnits,
    visibleProductWidget: promotion.visibleProductWidget,
  }),
  coupon: (coupon: StoreCoupon) => ({
    id: coupon.id,
    promotionId: coupon.promotionId,
    promotionType: coupon.isDeferred ? 2 : 0,
    applicationTargetType: APPLICATION_TARGETS[coupon.target],
    shortDescription: coupon.name[language],
    image: drawingUrl(ctx, coupon.isDeferred ? "offer-voucher" : "offer-percent"),
    discount: coupon.percent,
    amount: coupon.euros,
    from: coupon.from.replaceAll("-", ""),
    to: coupon.to.replaceAll("-", ""),
    visibleProductWidget: true,
  }),
});

type Detail = { code: string; name: string; value: string; picture?: string };

const NUTRITION: { key: keyof NonNullable<ShopProduct["nutrition"]>; name: Text; unit: string }[] = [
  { key: "kj", name: { es: "Valor energético", ca: "Valor energètic" }, unit: "kJ" },
  { key: "kcal", name: { es: "Calorías", ca: "Calories" }, unit: "kcal" },
  { key: "fat", name: { es: "Grasas", ca: "Greixos" }, unit: "g" },
  { key: "saturates", name: { es: "de las cuales saturadas", ca: "dels quals saturats" }, unit: "g" },
  { key: "carbohydrate", name: { es: "Hidratos de carbono", ca: "Hidrats de carboni" }, unit: "g" },
  { key: "sugars", name: { es: "de los cuales azúcares", ca: "dels quals sucres" }, unit: "g" },
  { key: "protein", name: { es: "Proteínas", ca: "Proteïnes" }, unit: "g" },
  { key: "salt", name: { es: "Sal", ca: "Sal" }, unit: "g" },
];

const TASTING: Text = { es: "Nota de cata", ca: "Nota de tast" };
const NUTRITION_TITLE: Text = { es: "Información nutricional", ca: "Informació nutricional" };

const numberText = (value: number) => String(value).replace(".", ",");

/** The tabs under a product: tasting notes of wines, nutrition of food. */
function attributeGroups(ctx: BackendContext, { attributes, nutrition, unit }: ShopProduct, language: Language) {
  const textOf = (value: string | Text) => (typeof value === "string" ? value : value[language]);
  const group = (name: string, details: Detail[]) => ({
    name,
    visibility: true,
    attributes: details.map(({ code, name: title, value, picture }) => ({
      code,
      languages: [{ lang: "00", values: [value] }],
      detailProductBottom: { name: title, image: picture && drawingUrl(ctx, picture), showValue: true },
    })),
  });
  const tasting = shopCatalogue.attributes
    .filter(({ code }) => attributes[code])
    .map(({ code, icon, [language]: name }) => ({ code, name, value: textOf(attributes[code]), picture: icon }));
  const per = unit.es === "l" ? "100 ml" : "100 g";
  const values =
    nutrition &&
    NUTRITION.map(({ key, name, unit: measure }) => ({
      code: `nutrition.${key}`,
      name: name[language],
      value: `${numberText(nutrition[key])} ${measure} / ${per}`,
    }));
  return [
    ...(tasting.length ? [group(TASTING[language], tasting)] : []),
    ...(values ? [group(NUTRITION_TITLE[language], values)] : []),
  ];
}

/** Writes products for the caller: in their language, and with their own coupons. */
export function productWriter(ctx: BackendContext, c: StoreContext) {
  const { member, language } = c.get("caller");
  const { offer, coupon } = promotionAnswers(ctx, language);
  const coupons = member ? storeCouponsOf(ctx.world, member) : [];

  return (product: ShopProduct) => ({
    id: product.id,
    code: product.code,
    productType: product.type,
    productData: {
      name: product[language],
      format: product.format?.[language],
      brand: product.brand ? { id: product.brand, name: brandName(product.brand) } : undefined,
      description: cardText(product, language),
      largeDescription: product.description?.[language],
      imageURL: pictureUrl(ctx, product.pictures[0]),
      novelty: !!product.novelty,
      attributes: Object.entries(product.attributes).map(([code, value]) => ({
        code,
        languages: [{ lang: "00", values: [typeof value === "string" ? value : value[language]] }],
      })),
      attributeGroups: attributeGroups(ctx, product, language),
    },
    priceData: priceDataOf(product, language),
    purchaseData: { allowComments: !!product.notes },
    media: product.pictures.map((key) => ({ url: pictureUrl(ctx, key) })),
    categories: product.categories.map((id) => ({ id })),
    coupons: coupons.filter(({ products }) => products.includes(product)).map(coupon),
    offers: promotionsOf(product).map(offer),
  });
}
