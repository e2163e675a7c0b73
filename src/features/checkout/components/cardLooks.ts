import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { ECreditCardType, EPayType, type TolUserCard } from "../model/payment";

const brandImages: Record<string, number> = {
  [ECreditCardType.RUVIZI]: AppImages.IC_CREDIT_CARD_RUVIZI,
  [ECreditCardType.MASTER_CARD]: AppImages.IC_CREDIT_CARD_MASTERCARD,
  [ECreditCardType.VISA]: AppImages.IC_CREDIT_CARD_VISA,
};

export const getCreditCardImage = ({ type }: Pick<TolUserCard, "type">) => brandImages[type] ?? AppImages.IC_BANK_CARD;

/** How the chain's own card is charged, in words. */
export function EPayTypeToString(payType?: string): string {
  switch (payType) {
    case EPayType.IMMEDIATE_PAYMENT:
      return TR(I18nConstants.TR_PAGO_INMEDIATO);
    case EPayType.NEXT_MONTH:
      return TR(I18nConstants.TR_PROXIMO_MES);
    case EPayType.SPECIAL_CARD_RUVIZI:
      return TR(I18nConstants.TR_ESPECIAL);
    default:
      return "";
  }
}
