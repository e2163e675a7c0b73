import { dayjs } from "#/core/model/dayjs";
import { type CouponEntity, ECouponGroup } from "#/features/offers/model/CouponEntity";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { EPromotionType } from "../model/EPromotionType";
import type { TolProduct, TolProductAttribute, TolProductAttributeGroup } from "../model/TolProduct";
import { ProductDetailsTabsFormatter } from "./ProductDetailsTabsFormatter";
import { ProductTextFormatter } from "./ProductTextFormatter";

const { DAY_COUPONS, OTHER_COUPONS, FAVOURITES } = ECouponGroup;

const price = (id: string, centAmount: number, centUnitAmount?: number) => ({
  id,
  value: { centAmount, centUnitAmount },
});

function product({ prices, unit = "kg", ...fields }: { prices?: object[]; unit?: string } & Partial<TolProduct>) {
  const priceData = prices && { prices, unitPriceUnitType: unit };
  return { productType: 1, productData: { name: "Pan" }, priceData, ...fields } as TolProduct;
}

const coupon = (fields: object) =>
  ({
    name: { es: "Cupón" },
    validity: { fromDate: dayjs("2027-01-02"), toDate: dayjs("2027-01-09"), applyFromAmount: 0 },
    ...fields,
  }) as CouponEntity;

it.each([
  [[price("PRICE", 2, 4)], "2,00\u00a0€", "4,00\u00a0€ / kg"],
  [[price("PRICE", 2, 4), price("OFFER_PRICE", 1.5, 3)], "1,50\u00a0€", "3,00\u00a0€ / kg"],
  [[price("PRICE", 2, 4), price("OFFER_PRICE", 1.5)], "1,50\u00a0€", ""],
])("prices %j read %s and %s", (prices, whole, byUnit) => {
  expect(ProductTextFormatter.getProductPrice(product({ prices }), false)).toBe(whole);
  expect(ProductTextFormatter.getPriceByUnit(product({ prices }))).toBe(byUnit);
});

it("gives a product that the store does not sell the name of its coupon", () => {
  const unsold = { productData: { name: "Pan" } } as TolProduct;
  expect(ProductTextFormatter.getProductName(unsold, coupon({}))).toBe("Cupón");
  const sold = product({ productData: { name: "Pan", format: "Bolsa 460 g" } });
  expect(ProductTextFormatter.getProductName(sold, coupon({}))).toBe("Bolsa 460 g - Pan");
});

const DURING = "Oferta desde 02/01/2027 hasta 09/01/2027";
const cheaper = { id: 1, promotionType: EPromotionType.AHORA_MAS_BARATO, from: "20270102", to: "20270109" };

it.each([
  ["a favourites offer", coupon({ source: FAVOURITES }), ["Acumulas en tu Cheque.", DURING]],
  ["a day offer", coupon({ source: DAY_COUPONS, description: { es: "Una unidad" } }), [DURING, "Una unidad"]],
  ["another coupon", coupon({ source: OTHER_COUPONS }), [DURING, "Descuento válido para un solo uso"]],
  [
    "a coupon with a minimum",
    coupon({
      source: OTHER_COUPONS,
      description: { es: "Una vez" },
      validity: { ...coupon({}).validity, applyFromAmount: 12.5 },
    }),
    [DURING, "Por la compra superior a 12.5 €.", "Una vez"],
  ],
  ["the store's own offer", undefined, [DURING, ""]],
])("explains %s", (_, offer, lines) => {
  const explained = ProductTextFormatter.getProductDiscountExplained(product({ offers: [cheaper] }), offer);
  expect(explained.split("\n")).toEqual(lines);
});

describe("the tabs of a product", () => {
  const tabsOf = (fields: object, groups?: TolProductAttributeGroup[]) =>
    ProductDetailsTabsFormatter.fromTolProductAttributeGroup(groups, fields as TolProduct).productDetailsBottomTabs;
  const allergens = (values: string[]) => ({
    productData: { attributes: [{ code: "food.allergen.information.html", languages: [{ lang: "es", values }] }] },
  });

  it.each([
    ["the allergens", { ...allergens(["Contiene <b>leche</b>"]), categories: [{ id: 4090 }] }, "Contiene <b>leche</b>"],
    ["nothing for allergens without a text", { ...allergens([]), categories: [{ id: 4090 }] }, ""],
    [
      "what the first counter asks",
      { categories: [{ id: 1 }, { id: 4058 }, { id: 4090 }] },
      TR("TR_MAS_INFO_PRODUCT_4058"),
    ],
    ["the general notice", { categories: [{ id: 1 }] }, TR("TR_MAS_INFO_PRODUCT")],
    ["nothing without categories", {}, ""],
  ])("begin with %s", (_, fields, text) => {
    const [{ attributes }] = tabsOf(fields);
    const image = text.startsWith("Contiene") ? AppImages.IC_WARNING : undefined;
    expect(attributes).toEqual([{ name: text, image, showValue: true, value: "" }]);
  });

  it("hold only what the store has marked as visible", () => {
    const attribute = (name: string, showValue: boolean): TolProductAttribute => ({
      code: name,
      languages: [{ lang: "00", values: ["12 g"] }],
      detailProductBottom: { name, showValue },
    });
    const groups = [
      { name: "Nutrición", visibility: true, attributes: [attribute("Grasas", true), attribute("Clave", false)] },
      { name: "Oculto", visibility: false, attributes: [attribute("Grasas", true)] },
      { name: "Vacío", visibility: true, attributes: [attribute("Clave", false)] },
    ];
    const [, ...shown] = tabsOf({}, groups);
    expect(shown).toEqual([
      { name: "Nutrición", visibility: true, attributes: [{ name: "Grasas", showValue: true, value: "12 g" }] },
    ]);
  });
});
