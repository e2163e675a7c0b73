/*
 * Lists the member's coupons, looks up promotional codes, and puts coupons into the cart or takes
 * them out. The coupons come from storeCouponsOf, while the cart holds only their ids. Whether a
 * coupon applies is not decided here: it is put into the cart on trial, cartAnswer works out the
 * promotions, and the coupon stays only if it is among those applied.
 */
import type { Hono } from "hono";
import type { BackendContext } from "../../context.ts";
import { pictureUrl } from "../../pictures.ts";
import { brandName } from "../../world/shop.ts";
import type { ShopProduct } from "../../world/shopData.ts";
import { PROMOTIONAL_CODES, type StoreCoupon, storeCouponsOf } from "../../world/storeCoupons.ts";
import { cartAnswer } from "./cart.ts";
import { cardText, type Language, priceDataOf } from "./productAnswer.ts";
import { listOf, memberOf, need, notFound, type StoreEnv } from "./protocol.ts";

export function couponRoutes(app: Hono<StoreEnv>, ctx: BackendContext) {
  const productAnswer = (product: ShopProduct, language: Language) => ({
    productData: {
      id: product.id,
      brand: { name: brandName(product.brand) },
      largeDescription: cardText(product, language),
    },
    priceData: priceDataOf(product, language),
  });

  /**
   * Writes a coupon. For a bundle, each of its products follows as a coupon of its own, whose code joins the coupon's
   * and the product's.
   */
  const couponAnswers = (coupon: StoreCoupon, language: Language) => {
    const { products, isPromotionalCode, group } = coupon;
    /** Promotional codes, gift vouchers and the products of a bundle are not listed among the member's coupons. */
    const isListed = (code: string) => !isPromotionalCode && group !== "CR" && code === coupon.code;
    // Writes one entry. Code, id and product vary, and the rest comes from the coupon around it.
    // Without a product, the fields about it are undefined and so missing from the JSON.
    const answer = (code: string, id: number, product?: ShopProduct) => ({
      id,
      code,
      groupType: group,
      origin: coupon.origin,
      promotion: {
        id: coupon.promotionId,
        priceData: { minimumImport: coupon.minimumPurchase, promotionImport: coupon.euros },
        discountData: { discount: coupon.percent },
        promotionData: {
          image: pictureUrl(ctx, coupon.picture),
          shortDescription: coupon.name[language],
          longDescription: coupon.conditions[language],
        },
        applicationTypeData: product && { section: { productId: product.id } },
      },
      product: product && productAnswer(product, language),
      validityData: { from: `${coupon.from}T00:00:00`, to: `${coupon.to}T23:59:59` },
      visibilityData: {
        visible: isListed(code),
        // Promotional codes are recognised by all three being false.
        visibleValidate: isListed(code) || group === "CR",
        visibleWidget: isListed(code),
      },
      verezoptionData: { uses: 1, verezoptions: 0 },
    });
    // Only a coupon for a single product names that product, which is the first of its list.
    if (coupon.target !== "bundle")
      return [answer(coupon.code, coupon.id, coupon.target === "product" ? products[0] : undefined)];
    // The coupon itself comes first, without a product. The ids of the others join both numbers:
    // coupon 7 with product 12345 gives 7 × 1000 + 345 = 7345.
    return [
      answer(coupon.code, coupon.id),
      ...products.map((product) =>
        answer(`${coupon.code}#${product.code}`, coupon.id * 1000 + (product.id % 1000), product),
      ),
    ];
  };

  app.get("/V2.0/user/coupons", (c) => {
    const { language } = c.get("caller");
    const coupons = storeCouponsOf(ctx.world, memberOf(c));
    return c.json({ coupons: coupons.flatMap((coupon) => couponAnswers(coupon, language)) });
  });

  app.get("/V1.0/user/coupons/promotionalcode/:code", (c) => {
    const typed = c.req.param("code").trim().toUpperCase();
    const id = PROMOTIONAL_CODES.find(({ code }) => code === typed)?.id;
    // An unknown code leaves the id undefined, which matches no coupon. It is thus answered like a
    // code whose coupon the member does not have.
    if (!storeCouponsOf(ctx.world, memberOf(c)).some((coupon) => coupon.id === id))
      throw notFound("promotional code like that");
    return c.json({ couponId: id });
  });

  const path = "/V2.0/shopping/cart/coupon";

  app.post(path, async (c) => {
    const member = memberOf(c);
    // Only the first entry of the list is used. An empty list gives an undefined id, which the
    // next check refuses.
    const [{ id } = {}] = await listOf<{ id: number }>(c);
    need(id, "The list must hold the coupon's id");
    const cart = ctx.world.carts[member.id];
    const { coupons: held } = cart;
    // The cart must hold the coupon before cartAnswer runs. A new array is made, so "held" keeps
    // the earlier state, and the Set keeps a repeated coupon from counting twice.
    cart.coupons = [...new Set([...held, id])];
    const answer = cartAnswer(ctx, c);
    if (answer.appliedPromotions.some((applied) => "couponId" in applied && applied.couponId === id))
      return c.json({ ...answer, unappliedCoupons: [] });

    // The trial failed, so the cart gets its earlier coupons back.
    cart.coupons = held;
    const coupon = storeCouponsOf(ctx.world, member).find((own) => own.id === id);
    const { totalWithOffers } = answer.productsData.summary.totals.totalsWithProductPromotions;
    // With a minimum of 50 and products for 42, the code is "minImport.failed", as it is for a
    // total of 0. If the minimum is reached, the coupon fails for another reason.
    const isTooLittle = !totalWithOffers || (coupon && totalWithOffers < coupon.minimumPurchase);
    const errorCode = isTooLittle ? "minImport.failed" : "notApplicable.failed";
    return c.json({ ...answer, unappliedCoupons: [{ couponId: id, errorCode }] });
  });

  app.delete(`${path}/:id`, (c) => {
    const cart = ctx.world.carts[memberOf(c).id];
    const left = cart.coupons.filter((id) => String(id) !== c.req.param("id"));
    // Equal lengths mean that nothing was taken out, so the coupon was not in the cart.
    if (left.length === cart.coupons.length) throw notFound("coupon of that id in the cart");
    cart.coupons = left;
    return c.json(cartAnswer(ctx, c));
  });
}
