/*
 * Shows the quantity selector and the product card in each of their states, with made-up data and
 * no requests. One list of looks is the source of it all: a look's position gives the product its
 * id and ties its coupon and its cart line to it. The products and coupons are derived from that
 * list, and an effect puts the coupons and cart lines into the app's store, where the cards find
 * them. The cards themselves get just the product, so a state that depends on the member appears
 * only once that effect has run.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { AppStore } from "#/core/state/AppStore";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { OBProductCard } from "#/features/catalogue/components/OBProductCard";
import { EApplicationTargetType } from "#/features/catalogue/model/EApplicationTargetType";
import { EProductAttributeCode } from "#/features/catalogue/model/EProductAttributeCode";
import { EProductType } from "#/features/catalogue/model/EProductType";
import { EPromotionType } from "#/features/catalogue/model/EPromotionType";
import type { TolProduct, TolProductPromotion } from "#/features/catalogue/model/TolProduct";
import { type CouponEntity, ECouponGroup, ECouponImportType } from "#/features/offers/model/CouponEntity";
import { CouponsSliceActions } from "#/features/offers/model/CouponsReducer";
import { MisFavoritosSliceActions } from "#/features/offers/model/MisFavoritosReducer";
import { Sample, Section } from "#/ui/gallery/Section";
import { EQuantitySelectorQuantityType, QuantitySelector } from "#/ui/widgets/QuantitySelector";

const { KG } = EQuantitySelectorQuantityType;
const doNothing = () => {};

/**
 * What sets one sample apart from the plain product. A field that is left out takes the default of
 * `toProduct`, while an empty text is kept as it is, and a price given as undefined means that
 * there is none.
 */
type Look = {
  state: string;
  name?: string;
  brand?: string;
  picture?: string;
  /** The current price and the old one. */
  price?: [now: number, before?: number];
  perKg?: number;
  byWeight?: boolean;
  isNew?: boolean;
  isOrganic?: boolean;
  takesNotes?: boolean;
  offer?: Partial<TolProductPromotion>;
  /** The store's coupon for the product. */
  storeCoupon?: Partial<TolProductPromotion>;
  /** The member's own discount: a favourite, or a coupon of everybody or of the chain's workers. */
  saving?: { quantity: number; isPercent?: boolean; kind: "favourite" | "coupon" | "worker" };
  inCart?: { quantity: number; remarks?: string };
};

/**
 * Spread into the offers that are to show their own widget on the card.
 */
const visible = { visibleProductWidget: true };

/**
 * The order matters only in that the position links a look to its product, coupon and caption. A
 * look can be put in anywhere, as the ids are counted anew from the list.
 */
const looks: Look[] = [
  { state: "At rest" },
  { state: "Long name", brand: "Crunelia", name: "Barritas de cereales con miel y almendra, caja 6 x 25 g" },
  { state: "By weight, without brand", name: "Manzana Golden", brand: "", picture: "apple-yellow", byWeight: true },
  { state: "Offer price", price: [1, 1.15], offer: { promotionType: EPromotionType.AHORA_MAS_BARATO } },
  { state: "Not available", price: undefined, picture: "horchata" },
  { state: "Without picture", picture: "" },
  { state: "In the cart, at the minimum", inCart: { quantity: 1 } },
  { state: "More", inCart: { quantity: 2 } },
  { state: "At the maximum", inCart: { quantity: 24 } },
  { state: "By weight, in the cart", picture: "apple-red", byWeight: true, inCart: { quantity: 1.25 } },
  { state: "Takes notes", picture: "chicken-breast", byWeight: true, takesNotes: true, inCart: { quantity: 0.5 } },
  {
    state: "With a note",
    picture: "chicken-breast",
    byWeight: true,
    takesNotes: true,
    inCart: { quantity: 0.5, remarks: "Muy fina" },
  },
  {
    state: "Riviro Deduv, an amount",
    offer: { ...visible, promotionType: EPromotionType.RIVIRO_DEDUV, amount: 1.5 },
  },
  {
    state: "Riviro Deduv, a percentage",
    offer: { ...visible, promotionType: EPromotionType.RIVIRO_DEDUV, discount: 10 },
  },
  { state: "Savings bundle", storeCoupon: { applicationTargetType: EApplicationTargetType.PACKS_LOTE_AHORRO } },
  {
    state: "Pack",
    offer: { ...visible, promotionType: EPromotionType.OFERTA_PACK, sectionUnits: 2, amount: 1.16 },
  },
  { state: "New", isNew: true },
  { state: "New and by weight", isNew: true, byWeight: true, picture: "apple-red" },
  { state: "Organic", isOrganic: true },
  { state: "Favourite, a percentage", saving: { kind: "favourite", quantity: 15, isPercent: true } },
  { state: "Favourite, an amount", saving: { kind: "favourite", quantity: 0.5 } },
  { state: "Coupon, an amount", saving: { kind: "coupon", quantity: 1 } },
  { state: "Coupon, a percentage", saving: { kind: "coupon", quantity: 20, isPercent: true } },
  {
    state: "Coupon for a section",
    saving: { kind: "coupon", quantity: 5, isPercent: true },
    storeCoupon: { applicationTargetType: EApplicationTargetType.SECTIONS },
  },
  { state: "Staff coupon", saving: { kind: "worker", quantity: 10, isPercent: true } },
  {
    state: "All at once",
    isNew: true,
    isOrganic: true,
    byWeight: true,
    saving: { kind: "favourite", quantity: 15, isPercent: true },
  },
];

/**
 * Without fields the result is undefined and not an empty list. The id 1 is a filler that the
 * fields may replace.
 */
const promotion = (fields?: Partial<TolProductPromotion>) => fields && [{ id: 1, ...fields }];

function toProduct(look: Look, id: number): TolProduct {
  // The defaults replace undefined only. A brand of "" therefore stays empty, and a picture of ""
  // leads to an empty media list.
  const { name = "Leche entera, brik 1 l", brand = "Ruvizi", picture = "milk-whole", byWeight } = look;
  // The old price, if there is one, becomes the regular price and the current one the offer. [1,
  // 1.15] gives PRICE 1.15 and OFFER_PRICE 1, while the default [0.97] gives PRICE 0.97 alone.
  const [now, before] = look.price ?? [0.97];
  // Serves as the minimum and as the interval. By weight, the sample with 1.25 in the cart stands
  // five steps of 0.25 up; by the piece, 1 is already the minimum.
  const step = byWeight ? 0.25 : 1;
  // The price data is left out only when a look names `price` and gives it no value, as "Not
  // available" does. A look that does not mention it gets the default price, so testing the value
  // alone would not tell the two apart. The cast at the end is needed because only a part of a
  // product's fields is filled in.
  return {
    id,
    code: String(id),
    productType: byWeight ? EProductType.PESO : EProductType.UNIDAD,
    productData: {
      name,
      description: name,
      brand: { name: brand },
      novelty: look.isNew,
      attributes: look.isOrganic
        ? [{ code: EProductAttributeCode.ECO_FILTER, languages: [{ lang: "00", values: ["1"] }] }]
        : [],
    },
    ...(!("price" in look && !look.price) && {
      priceData: {
        prices: [
          { id: "PRICE", value: { centAmount: before ?? now, centUnitAmount: before ?? now } },
          ...(before ? [{ id: "OFFER_PRICE", value: { centAmount: now, centUnitAmount: now } }] : []),
        ],
        unitPriceUnitType: byWeight ? "kg" : "l",
        minimumUnit: step,
        maximumUnit: 24,
        intervalUnit: step,
      },
    }),
    purchaseData: { allowComments: look.takesNotes },
    media: picture ? [{ url: `http://localhost:8090/pictures/200x200/${picture}.png` }] : [],
    offers: promotion(look.offer),
    coupons: promotion(look.storeCoupon),
  } as TolProduct;
}

/**
 * The ids start at 1, so the product at index 0 has the id 1. The coupons count in the same way.
 */
const products = looks.map((look, index) => toProduct(look, index + 1));

/**
 * Builds the coupons by code for one of the two places in the store: the favourites, or all the
 * others. Looks without a saving, or with one of the other sort, add no entry.
 */
const couponsOf = (isFavourite: boolean) =>
  Object.fromEntries(
    looks.flatMap(({ saving }, index) => {
      // Compares two booleans, so "coupon" and "worker" both go to the side that is not for
      // favourites.
      if (!saving || (saving.kind === "favourite") !== isFavourite) return [];
      // The look "Favourite, a percentage" stands at index 19, so its coupon has the code "19" and
      // applies to the product with the id 20. If this count and that of `products` drifted apart,
      // the discounts would show on the wrong cards.
      const coupon = {
        couponCode: String(index),
        source: isFavourite ? ECouponGroup.FAVOURITES : ECouponGroup.OTHER_COUPONS,
        import: {
          quantity: saving.quantity,
          type: saving.isPercent ? ECouponImportType.PERCENT : ECouponImportType.FIXED,
        },
        worker: saving.kind === "worker" ? { code: "1", name: "" } : undefined,
        products: [{ id: index + 1 }],
      };
      // Only some fields of a coupon are there, which is why the cast has to go through unknown.
      return [[String(index), coupon as unknown as CouponEntity]];
    }),
  );

/** What the cards read of the member. */
function fillState() {
  AppStore.dispatch(CouponsSliceActions.addCoupons({ coupons: couponsOf(false) }));
  AppStore.dispatch(MisFavoritosSliceActions.addCoupons({ response: couponsOf(true) }));
  for (const [index, { inCart }] of looks.entries()) {
    if (!inCart) continue;
    // Hands over the same product object that the card gets. The spread adds the quantity and,
    // where the look has one, the note.
    AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeLocalQuantity({ product: products[index], ...inCart }));
  }
}

export function ProductSamples() {
  // The language is the key of the outer view, so a change of it builds all samples anew with
  // their texts. This component itself stays mounted, and the effect does not fill the store a
  // second time.
  const language = useAppLanguage();
  // Runs once, after the first drawing. Dispatching while drawing would change the store under
  // components that are reading it.
  useEffect(fillState, []);
  // Each sample's own properties are spread after these and win. "Without minimum" thus passes
  // undefined over the 1, and "Maximum" reaches the limit of 5.
  const selector = { onPressAdd: doNothing, onPressRemove: doNothing, minQuantity: 1, maxQuantity: 5 };
  return (
    <View key={language}>
      <Section name="Quantity selector">
        <View style={styles.grid}>
          {(
            [
              ["Nothing yet", {}],
              ["Minimum", { quantity: 1 }],
              ["More", { quantity: 3 }],
              ["Maximum", { quantity: 5 }],
              ["By weight", { quantity: 1.5, quantityType: KG }],
              ["Without minimum", { quantity: 1, minQuantity: undefined }],
            ] as const
          ).map(([state, properties]) => (
            <View key={state} style={styles.cell}>
              <Sample state={state}>
                <QuantitySelector {...selector} {...properties} />
              </Sample>
            </View>
          ))}
        </View>
      </Section>
      <Section name="Product card">
        <View style={styles.grid}>
          {products.map((product, index) => (
            <View key={product.id} style={styles.cell}>
              <Sample state={looks[index].state}>
                <OBProductCard product={product} index={index} onPress={doNothing} />
              </Sample>
            </View>
          ))}
        </View>
      </Section>
    </View>
  );
}

/**
 * Two cells of 50% fill a row. Their padding of 5 leaves 10 between neighbours, and the margin of
 * -5 takes it back at the outer edges, so the samples line up with the section.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", marginHorizontal: -5, rowGap: 15 },
  cell: { width: "50%", paddingHorizontal: 5 },
});
