import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigatePush } from "#/core/navigation/navigationRef";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { useSelectedAddress } from "#/features/delivery/hooks/useDeliveryAddress";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { StringUtils } from "#/ui/format/StringUtils";
import { AppImages } from "#/ui/theme/AppImages";
import { useDeliveryScheduleSelectedInfo } from "../../hooks/checkoutChoices";
import { SummaryCard } from "./SummaryCard";

/** Where and when the order is delivered. Additions to a placed order are delivered together with it. */
export function BuySummaryAddressSection() {
  const { deliveryScheduleSlotSelected: slot } = useDeliveryScheduleSelectedInfo();
  const selectedAddress = useSelectedAddress();
  const placed = useAppModeOrder()?.orderDetails.delivery;

  // The store gives days in UTC. In local time, the day before would show west of Greenwich.
  const date = dayjs(placed?.date ?? slot?.day).utc();
  const day = StringUtils.capitalizeFirstLetter(date.format("dddd DD [de] MMMM"));
  const hour = placed?.initialRangeHour ?? slot?.startHour;
  const row = {
    title: CommonUtils.formatCompleteAddress(placed?.address ?? selectedAddress, true),
    subTitle: hour && `${day}, ${hour}`,
  };

  function changeSlot() {
    AnalyticsEvents.CHECKOUT.IR_A_CAMBIAR_DIRECCION_DE_ENTREGA.eventTrack();
    navigatePush(EScreenConstants.DELIVERY_SCHEDULES_SCREEN, { deliveryScheduleSlotSelected: slot });
  }

  return (
    <SummaryCard
      image={AppImages.IC_TRUCK}
      title={TR(I18nConstants.TR_ENTREGA)}
      {...(!placed && { buttonText: TR(I18nConstants.TR_EDITAR), onPressButton: changeSlot })}
      bottomSection={[row]}
    />
  );
}
