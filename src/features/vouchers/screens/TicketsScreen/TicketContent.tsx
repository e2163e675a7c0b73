/*
 * Draws the receipt cards of one month beneath its row, or nothing while the month is closed. The
 * screen passes in the open months' ids and the pass, so no state is kept here. Pressing a card
 * carries that pass and the ticket's id on to the detail screen.
 */
import { StyleSheet, Text, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import type { NmtTicket } from "../../model/Ticket";
import type { TicketMonthEntry } from "../../services/groupTickets";

type Props = {
  /** Opens the pages of the receipts. */
  nmtPass: string;
  activeSections: string[];
  item: TicketMonthEntry;
};

/** A month's receipts, while the month is open. */
export function TicketContent({ nmtPass, activeSections, item }: Props) {
  // Closing a month unmounts its cards; the row above stays, as the screen draws it separately.
  if (!activeSections.includes(item.id)) return null;
  return (
    <View style={styles.block}>
      {item.data.map((ticket) => (
        <TicketCard
          key={ticket.Id}
          ticket={ticket}
          onPress={() => navigate(EScreenConstants.TICKETS_DETAIL_SCREEN, { nmtPass, ticket: ticket.Id })}
        />
      ))}
    </View>
  );
}

/**
 * The texts take the free width and the price at least a quarter of the card. The price ignores
 * the device's font scale, and its no-break space keeps amount and currency on one line. The
 * brackets in the time format make the h literal, so five past six in the evening reads 18:05h.
 */
function TicketCard({ ticket, onPress }: { ticket: NmtTicket; onPress: () => void }) {
  return (
    <BaseCard onPress={onPress} style={styles.card}>
      <View style={styles.texts}>
        <Text style={styles.shop}>{ticket.StoreFormat}</Text>
        <Text style={styles.time}>{dayjs(ticket.SaleTimestamp).format("DD MMM HH:mm[h]")}</Text>
      </View>
      <Text allowFontScaling={false} style={styles.price}>
        {CommonUtils.formatNumber(ticket.TotalPrice)}
        {"\u00a0"}
        {ticket.Currency}
      </Text>
    </BaseCard>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: 12,
    paddingBottom: 12,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: AppColors.GREY_3A3A41_A20,
    backgroundColor: AppColors.WHITE_F7F7F7,
  },
  card: { flexDirection: "row", alignItems: "center" },
  texts: { flex: 1, gap: 2 },
  shop: { ...textStyles.button, color: AppColors.ORANGE_F8951D },
  time: { ...textStyles.caption, color: AppColors.TEXT_6C6A7C },
  price: { ...textStyles.rowLabel, minWidth: "25%", textAlign: "right" },
});
