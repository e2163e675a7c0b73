/*
 * Draws an order of the list with its id, date, amount and menu, and opens its detail on a press.
 * The detail is fetched first and passed to the next screen together with the order. Opening and
 * adding products run through the same guard, so the card shows either as loading and ignores the
 * other meanwhile.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { watchScreen } from "#/core/navigation/watchScreen";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { OBCard } from "#/ui/widgets/OBCard";
import { TaskTolGetMyShoppingOrderDetail } from "../../api/orderCalls";
import { useMyShoppingIsModifiable } from "../../hooks/orderRules";
import type { MyShoppingOrder } from "../../model/MyShoppingOrder";
import { asUserStartAddProductsToOrder } from "../../use-cases/asUserStartAddProductsToOrder";
import { MyShoppingListItemPopupMenu } from "./MyShoppingListItemPopupMenu";

/** An order of the list. Those that can still be changed stand out. */
export function MyShoppingListCard({ order }: { order: MyShoppingOrder }) {
  const { orderId, amount } = order.order;
  // Read as UTC, so the time does not shift with the zone of the device. The year is left out, as
  // the list has it as a heading.
  const date = dayjs.utc(order.order.date).format("DD MMM HH:mm[h]");
  const isModifiable = useMyShoppingIsModifiable(order);
  const [isBusy, setIsBusy] = useState(false);

  // Runs one task of this card at a time; a call while the card is busy is dropped, not queued.
  async function whileBusy(task: () => Promise<void>) {
    if (isBusy) return;
    setIsBusy(true);
    // A failure ends here, so that the next line runs in any case. Otherwise the card would stay
    // loading and take no more presses.
    await task().catch(() => {});
    setIsBusy(false);
  }

  const open = () =>
    whileBusy(async () => {
      // Has to be taken before the request, while the screen of the press is still in front.
      const isStillInFront = watchScreen();
      const orderDetail = await new TaskTolGetMyShoppingOrderDetail().makeCallWithTokenControl(orderId);
      // If the member has gone elsewhere during the request, the detail is dropped and does not
      // open over what they are looking at now.
      if (isStillInFront()) navigate(EScreenConstants.MY_SHOPPING_DETAIL_SCREEN, { orderDetail, order });
    });

  return (
    <OBCard
      onPress={open}
      loading={isBusy}
      accessibilityLabel={`${TR(I18nConstants.TR_PEDIDO_X, orderId)}, ${date}, ${inEuros(amount)}`}
      style={[styles.card, isModifiable && styles.modifiable]}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text allowFontScaling={false} style={styles.id}>
            {orderId}
          </Text>
          <Text style={textStyles.small}>{date}</Text>
        </View>
        <Text allowFontScaling={false} style={styles.amount}>
          {inEuros(amount)}
        </Text>
        <View style={styles.menu}>
          <MyShoppingListItemPopupMenu
            order={order}
            addProducts={() => whileBusy(() => asUserStartAddProductsToOrder(order))}
          />
        </View>
      </View>
    </OBCard>
  );
}

const styles = StyleSheet.create({
  card: { padding: 15 },
  modifiable: { backgroundColor: AppColors.ORANGE_FFEDD7 },
  row: { minHeight: 46, flexDirection: "row", alignItems: "center" },
  texts: { flex: 1 },
  // The touch area of the menu's dots is wider than they are.
  menu: { marginRight: -7 },
  id: { ...textStyles.rowLabel, color: AppColors.ORANGE_F8951D },
  amount: { ...textStyles.toolbarTitle, marginRight: 7 },
});
