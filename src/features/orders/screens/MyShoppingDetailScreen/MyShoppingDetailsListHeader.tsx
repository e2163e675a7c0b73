/*
 * Shows the dates, the address and, if there is one, the original order above the products of a
 * placed order, with a button that passes the delivery on to the calendar.
 */
import { StyleSheet, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { IconTextButton } from "../../components/IconTextButton";
import { TitleDescriptionInColumn } from "../../components/TitleDescriptionInColumn";
import { formatDeliverySlot } from "../../model/formatDeliverySlot";
import { formatOrderAddress } from "../../model/formatOrderAddress";
import type { MyShoppingOrderDetail } from "../../model/MyShoppingOrderDetail";
import { addDeliveryToCalendar } from "../../services/CalendarService";

/** When an order was placed, and where and when it comes. */
export function MyShoppingDetailsListHeader({ orderDetails }: { orderDetails: MyShoppingOrderDetail }) {
  // Both dates are read as UTC, so the clock time is the same in every time zone of the device:
  // 2024-03-05T09:30Z is shown as "05/03/2024 09:30h", where [h] is a literal letter. The `!!`
  // before the original order's id matters for an id of 0, which would otherwise be drawn as a
  // bare number outside a Text, and React Native does not allow that.
  const { order, delivery } = orderDetails;
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <TitleDescriptionInColumn
          title={TR(I18nConstants.TR_FECHA_DEL_PEDIDO)}
          description={dayjs.utc(order.date).format("DD/MM/YYYY HH:mm[h]")}
          style={styles.column}
        />
        {!!order.parentOrderId && (
          <TitleDescriptionInColumn
            title={TR(I18nConstants.TR_PEDIDO_ORIGINAL)}
            description={String(order.parentOrderId)}
            style={styles.column}
          />
        )}
      </View>
      <TitleDescriptionInColumn
        title={TR(I18nConstants.TR_DIRECCION_DE_ENTREGA)}
        description={formatOrderAddress(delivery.address)}
      />
      <View style={styles.row}>
        <TitleDescriptionInColumn
          title={TR(I18nConstants.TR_FECHA_DE_ENTREGA)}
          description={formatDeliverySlot(delivery, dayjs.utc(delivery.date))}
          style={styles.column}
        />
        <IconTextButton
          icon={AppImages.IC_ADD_CALENDAR}
          text={TR(I18nConstants.TR_ANYADIR_A_AGENDA)}
          onPress={() => addDeliveryToCalendar(delivery)}
        />
      </View>
    </View>
  );
}

/**
 * `column` takes the free width of its row, which moves the calendar button to the far end while
 * both fit on one line.
 */
const styles = StyleSheet.create({
  header: { gap: 15, paddingHorizontal: 15, paddingTop: 10, paddingBottom: 15 },
  // Large texts stand below each other.
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-end", gap: 10 },
  column: { flexGrow: 1 },
});
