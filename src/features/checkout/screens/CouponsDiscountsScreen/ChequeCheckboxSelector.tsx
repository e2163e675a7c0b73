/*
 * Lists the discounts on the whole purchase under one title, each as a row that applies or removes
 * it. An entry holds either a voucher or an offer, and each kind has its own component that turns
 * it into the title, label and pictures of the shared row card. Whether a row is applied is read
 * from the cart, not kept here. A press only passes the wanted state to the controller, whose
 * loadingChecks then shows the spinner in that row.
 */
import { View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { useIsCouponApplied } from "#/features/cart/hooks/appliedCoupons";
import { type CouponEntity, ECouponImportType } from "#/features/offers/model/CouponEntity";
import type { UserChequeEntity } from "#/features/vouchers/model/UserChequeEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { StringUtils } from "#/ui/format/StringUtils";
import { SoftSection } from "#/ui/layout/SoftSection";
import { AppImages } from "#/ui/theme/AppImages";
import { AddRemoveItemRowCard } from "./AddRemoveItemRowCard";
import { useOnlineCouponOfCheque } from "./couponLists";
import { SectionTitle } from "./SectionTitle";
import type { CouponsDiscountsController } from "./useCouponsDiscountsController";

/** The vouchers, and the offers that apply to the whole purchase. */
export function ChequeCheckboxSelector({
  verezoibleOffersAndChequesList,
  isInitialChequesLoading,
  loadingChecks,
  onSelectCheque,
  onSelectOffer,
}: CouponsDiscountsController) {
  // Stays closed until the first wait for vouchers is over, even if offers are ready, so that the
  // list opens in one go. The spinner is looked up by vale for a voucher and by the id as text for
  // an offer. These must match the names under which the controller stores them.
  return (
    <SoftSection isOpen={!isInitialChequesLoading && verezoibleOffersAndChequesList.length > 0}>
      <View>
        <SectionTitle image={AppImages.IC_CHEQUE} title={TR(I18nConstants.TR_MIS_CHEQUES)} />
        <View style={{ gap: 6 }}>
          {verezoibleOffersAndChequesList.map(({ cheque, offer }, place) =>
            cheque ? (
              <AddRemoveChequeItemRowCard
                key={cheque.ncorof || place}
                cheque={cheque}
                onSelect={onSelectCheque}
                isLoading={loadingChecks[cheque.vale]}
              />
            ) : (
              <AddRemoveOfferItemRowCard
                key={String(offer.id ?? place)}
                offer={offer}
                onSelect={onSelectOffer}
                isLoading={loadingChecks[String(offer.id ?? "")]}
              />
            ),
          )}
        </View>
      </View>
    </SoftSection>
  );
}

type ChequeProps = {
  cheque: UserChequeEntity;
  onSelect: CouponsDiscountsController["onSelectCheque"];
  /**
   * Undefined until the row is first pressed, since loadingChecks starts empty.
   */
  isLoading?: boolean;
};

export function AddRemoveChequeItemRowCard({ cheque, onSelect, isLoading }: ChequeProps) {
  // The hook returns a function, which is called at once with this voucher.
  const coupon = useOnlineCouponOfCheque()(cheque);
  // Must run before the return below, as it is a hook, and so it may get an undefined id.
  const isAdded = useIsCouponApplied(coupon?.id);
  // A voucher whose online coupon is absent or has no promotion cannot be applied, so it gets no
  // row.
  if (!coupon?.promotion) return null;
  // The last argument of onSelect is the state that the member wants: on an applied voucher it is
  // false, which removes it.
  return (
    <AddRemoveItemRowCard
      icon={AppImages.IC_CHEQUE}
      iconAlt={AppImages.IC_CHEQUE_GREY}
      title={StringUtils.capitalizeFirstLetter(dayjs(cheque.dateFrom).format("MMMM [de] YYYY"))}
      label={inEuros(cheque.totalAmount)}
      isAdded={isAdded}
      isLoading={isLoading}
      onPress={() => onSelect(cheque, coupon, !isAdded)}
    />
  );
}

type OfferProps = {
  offer: CouponEntity;
  onSelect: CouponsDiscountsController["onSelectOffer"];
  isLoading?: boolean;
};

export function AddRemoveOfferItemRowCard({ offer, onSelect, isLoading }: OfferProps) {
  const isAdded = useIsCouponApplied(offer.id);
  // The type decides how quantity reads: 10 becomes a percentage for PERCENT and an amount of ten
  // euros otherwise.
  const { quantity, type } = offer.import;
  // In each pair the second picture replaces the first once the offer is applied.
  const images = offer.worker
    ? { icon: AppImages.IC_PERCENTAGE_ORANGE, iconAlt: AppImages.IC_PERCENTAGE_ORANGE_GREY }
    : { icon: AppImages.IC_PERCENTAGE_BLUE, iconAlt: AppImages.IC_PERCENTAGE_GREY };
  return (
    <AddRemoveItemRowCard
      {...images}
      // The store has only Spanish names for these offers.
      title={StringUtils.keepAmountsWhole(offer.name.es)}
      label={type === ECouponImportType.PERCENT ? TR(I18nConstants.TR_X_PERCENT, quantity) : inEuros(quantity)}
      isAdded={isAdded}
      isLoading={isLoading}
      onPress={() => onSelect(offer, !isAdded)}
    />
  );
}
