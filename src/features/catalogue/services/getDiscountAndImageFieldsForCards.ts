import type { Id } from "#/core/model/Id";
import type { TolShoppingCartLine } from "#/features/cart/model/TolShoppingCart";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import type { CardDiscountField } from "../model/CardDiscountField";
import { EApplicationTargetType } from "../model/EApplicationTargetType";
import { EPromotionType } from "../model/EPromotionType";
import type { TolProductPromotion } from "../model/TolProduct";

type AppliedOffers = TolShoppingCartLine["appliedOffers"];
type AppliedCoupons = TolShoppingCartLine["appliedCoupons"];
type Applied = { instantAmount?: number; deferredAmount?: number };

/** What lowers the price now is taken off; the rest is saved up for the member. */
const signOf = ({ promotionType }: TolProductPromotion) =>
  promotionType === EPromotionType.OFERTA_PACK || promotionType === EPromotionType.AHORA_MAS_BARATO ? "-" : "+";

function amountOf({ discount, amount }: TolProductPromotion, { instantAmount, deferredAmount }: Applied = {}) {
  const applied = instantAmount || deferredAmount;
  if (applied) return inEuros(applied);
  if (discount) return TR(I18nConstants.TR_X_PERCENT, discount).replace(".", ",");
  return amount ? inEuros(amount) : "";
}

/** A savings bundle has a line of its own, with an action. */
const isShownElsewhere = ({ applicationTargetType, promotionId }: TolProductPromotion) =>
  applicationTargetType === EApplicationTargetType.PACKS_LOTE_AHORRO && Boolean(promotionId);

function fieldsOf(promotions: TolProductPromotion[], findApplied?: (id: Id) => Applied | undefined) {
  return promotions.flatMap((promotion): CardDiscountField[] => {
    const applied = findApplied?.(promotion.id);
    if (isShownElsewhere(promotion) || (findApplied && !applied)) return [];
    const amount = amountOf(promotion, applied);
    const value = amount && ` ${signOf(promotion)}${amount}`;
    return [{ value, text: promotion.shortDescription, image: promotion.image }];
  });
}

/** The discounts' lines on a card. If the applied ones are given, only those show, with what they saved. */
export const getDiscountAndImageFieldsForCards = (
  offers: TolProductPromotion[] = [],
  coupons: TolProductPromotion[] = [],
  appliedOffers?: AppliedOffers,
  appliedCoupons?: AppliedCoupons,
): CardDiscountField[] => [
  ...fieldsOf(coupons, appliedCoupons && ((id) => appliedCoupons.find(({ couponId }) => couponId === id))),
  ...fieldsOf(offers, appliedOffers && ((id) => appliedOffers.find(({ offerId }) => offerId === id))),
];
