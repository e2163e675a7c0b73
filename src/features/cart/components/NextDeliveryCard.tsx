/*
 * Picks the one delivery message that fits the member's situation and draws it as a
 * ColorStateRowCard. The cases are tried in a fixed order: no shipping zone, loading, an order
 * that can still be changed, a booked slot, and last the next free slot. The first that applies
 * wins, so moving one changes what people see when several hold. Grey rows inform or lead back to
 * an order, green ones lead to the booking screen.
 */
import type { StyleProp, ViewStyle } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { whileLoading } from "#/core/state/whileLoading";
import { useBookingTimer } from "#/features/delivery/hooks/useBooking";
import { useSelectedAddress } from "#/features/delivery/hooks/useDeliveryAddress";
import type { DeliveryScheduleDay, DeliveryScheduleSlot } from "#/features/delivery/model/DeliverySchedule";
import type { OrderEntity } from "#/features/orders/model/OrderEntity";
import { asUserGetOrderById } from "#/features/orders/use-cases/asUserGetOrderById";
import { asUserStartAddProductsToOrder } from "#/features/orders/use-cases/asUserStartAddProductsToOrder";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { AppImages } from "#/ui/theme/AppImages";
import { useUserCanBookingShoppingSlot } from "../hooks/cartSelectors";
import { ColorStateRowCard, ColorStateRowCardMode } from "./ColorStateRowCard";

type NextSlot = [day: DeliveryScheduleDay, slot: DeliveryScheduleSlot];

type Props = {
  isLoading: boolean;
  /** A placed order that still takes products. */
  lastEditableOrder?: OrderEntity;
  /** The next free slot. */
  nextTimeZoneData?: NextSlot;
  style?: StyleProp<ViewStyle>;
};

const openBooking = () => navigate(EScreenConstants.BOOKING_DELIVERY_SCHEDULES_SCREEN);

/**
 * The second step needs the details fetched by the first, so they run one after the other inside
 * whileLoading. A failure of either ends in the empty catch: the rejection goes no further and
 * nothing is reported from here.
 */
const addToOrder = ({ order, _originalOrderTemp }: OrderEntity) =>
  whileLoading(async () => {
    const { _orderDetailResponseTemp } = await asUserGetOrderById(order.id);
    await asUserStartAddProductsToOrder(_originalOrderTemp, _orderDetailResponseTemp);
  }).catch(() => {});

/**
 * The day of a slot as people say it, such as "today". It reads the clock, so it is named like a hook: of any other
 * function the React Compiler would keep the result.
 */
function useDayWord(day?: string) {
  if (!day) return "";
  // Both the slot's day and the present moment are taken in UTC. Mixing in local time could shift
  // the comparison by a day.
  const date = dayjs.utc(day);
  if (date.isSame(dayjs.utc(), "day")) return TR(I18nConstants.TR_HOY).toLowerCase();
  if (date.isSame(dayjs.utc().add(1, "day"), "day")) return TR(I18nConstants.TR_MANYANA).toLowerCase();
  return date.format("dddd");
}

/** The hour at which a slot begins; full hours are written without minutes. */
function startOf({ hour }: DeliveryScheduleSlot) {
  // "10:00 - 12:00" gives "10:00" and then "10", while "10:30 - 12:00" gives "10:30". Without the
  // " - " the whole string counts as the start.
  const [start] = hour.split(" - ");
  return start.endsWith("00") ? start.split(":")[0] : start;
}

/** When the next delivery comes, or can come. */
export function NextDeliveryCard({ isLoading, lastEditableOrder, nextTimeZoneData, style }: Props) {
  const address = useSelectedAddress();
  const { timeToEndBooking, bookingHour } = useBookingTimer();
  const canBook = useUserCanBookingShoppingSlot();
  // With no slot both names are undefined, and useDayWord answers "". The hooks here must run
  // before the first return, because React needs the same hooks on each render.
  const [day, slot] = nextTimeZoneData ?? [];
  const dayWord = useDayWord(day?.day);
  // This comes before the loading case, so without a shipping zone not even the loading text
  // appears.
  if (!address?.shippingAreas?.[0]?.shippingZoneId) return null;

  const row = { image: AppImages.IC_CALENDAR, style };
  const grey = { ...row, mode: ColorStateRowCardMode.GREY };
  const green = { ...row, mode: ColorStateRowCardMode.GREEN };
  if (isLoading) return <ColorStateRowCard {...grey} text={TR(I18nConstants.TR_PROXIMA_ENTREGA_CARGANDO)} />;
  // An editable order hides a booked slot as well as the next free one.
  if (lastEditableOrder) {
    const weekday = lastEditableOrder.delivery.date.format("dddd");
    return (
      <ColorStateRowCard
        {...grey}
        text={TR(I18nConstants.TR_AUN_PUEDES_MODIFICAR_TU_PEDIDO_DEL_X, weekday)}
        onPress={() => addToOrder(lastEditableOrder)}
      />
    );
  }
  // The row and its label have separate targets here: the row opens the schedules, the label with
  // the remaining time opens the explanation of the timer.
  if (bookingHour) {
    const bookedDay = dayjs(bookingHour).utc().format("dddd D MMM");
    return (
      <ColorStateRowCard
        {...green}
        text={TR(I18nConstants.TR_FRANJA_DE_ENTREGA_RESERVADA_X, bookedDay)}
        label={timeToEndBooking}
        onPress={openBooking}
        onPressLabel={() => navigate(EModalConstants.BOOKING_TIMER_INFO_EXPLANATION_MODAL)}
      />
    );
  }
  if (!slot) return null;
  // A member who cannot book sees the same slot as plain information, without a handler or label.
  if (!canBook) {
    const text = TR(I18nConstants.TR_PROXIMA_ENTREGA_X_A_LAS_Y, dayWord, startOf(slot));
    return <ColorStateRowCard {...grey} text={text} />;
  }
  // "today" and "tomorrow" come in lower case from useDayWord, which suits the text above; this
  // one takes a capital. The label below has no handler of its own, so tapping it opens the
  // booking through the row.
  const capitalised = StringUtils.capitalizeFirstLetter(dayWord);
  return (
    <ColorStateRowCard
      {...green}
      text={TR(I18nConstants.TR_PROXIMA_ENTREGA_DISPONIBLE_X_A_LAS_Y, capitalised, startOf(slot))}
      label={TR(I18nConstants.TR_RESERVAR)}
      onPress={openBooking}
    />
  );
}
