import type { TolShoppingCartLine } from "#/features/cart/model/TolShoppingCart";
import { EApplicationTargetType } from "./EApplicationTargetType";
import type { TolProduct } from "./TolProduct";

/** The savings bundles that a product belongs to. */
export const getLoteFromTolProduct = (product?: Pick<TolProduct, "coupons" | "offers">) =>
  [...(product?.coupons ?? []), ...(product?.offers ?? [])].filter(
    (promotion) => promotion.applicationTargetType === EApplicationTargetType.PACKS_LOTE_AHORRO,
  );

export const getLotesFromCartProduct = (line?: TolShoppingCartLine) => getLoteFromTolProduct(line?.product);
