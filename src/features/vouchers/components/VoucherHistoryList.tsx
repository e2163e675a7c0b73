/*
 * Draws the member's voucher history as a scrolling list fed straight from the state's
 * chequesList. The caller's header comes first, then the title, then a grey row for last month's
 * voucher while that one is still to be issued, and then the vouchers themselves. Footer and
 * refresh control pass through untouched, so loading and reloading stay with the caller.
 */
import type { ReactElement, ReactNode } from "react";
import {
  FlatList,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from "react-native";
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { useAppSelector } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { useChequesReducer, useIsNextVoucherBlocked, useShowPassMonthMessage } from "../hooks/vouchers";
import { shortMonth } from "../services/voucherTexts";
import { ColumBigSubTitle, MarkedRow } from "./MarkedRow";
import { VoucherHistoryListItem } from "./VoucherHistoryListItem";

/** On this day of the month the voucher for the month before is issued. */
const DAY_OF_ISSUE = 15;

type Props = {
  /**
   * Called as a plain function while the list renders, not mounted as a component, so hooks inside
   * it would count as hooks of the list.
   */
  ListHeaderComponent?: () => ReactNode;
  ListFooterComponent?: ReactElement;
  refreshControl?: ReactElement<RefreshControlProps>;
  /**
   * Applied after the list's own content style, so it can override flexGrow.
   */
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** The vouchers of earlier months. This month's stands above them, in the caller's header. */
export function VoucherHistoryList({ ListHeaderComponent, contentContainerStyle, ...list }: Props) {
  // The entry with lastCheque's number is rendered as null instead of being filtered out. That way
  // the index handed to each row stays its position in chequesList. Without a lastCheque no number
  // matches and every voucher gets its row.
  const { chequesList, lastCheque } = useChequesReducer();
  // False while the history is empty, so the pending row never appears without the title above it.
  const isLastMonthMissing = useShowPassMonthMessage();
  return (
    <FlatList
      {...list}
      data={chequesList}
      keyExtractor={({ ncorof }, index) => ncorof || String(index)}
      renderItem={({ item, index }) =>
        item.ncorof === lastCheque?.ncorof ? null : <VoucherHistoryListItem item={item} index={index} />
      }
      ListHeaderComponent={
        <>
          {ListHeaderComponent?.()}
          {chequesList.length > 0 && (
            <Text accessibilityRole="header" style={styles.title}>
              {TR(I18nConstants.TR_HISTORICO_CHEQUES)}
            </Text>
          )}
          {isLastMonthMissing && <PendingRow />}
        </>
      }
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
}

/** Last month's voucher before it is issued. */
function PendingRow() {
  const isBlocked = useIsNextVoucherBlocked();
  // The same figure that useShowPassMonthMessage compares with SMALLEST_VOUCHER, so the row shows
  // amounts from 2 euros up. While the hook above says blocked, a "pending" text takes its place.
  const amount = useAppSelector(({ UserReducer }) => UserReducer.userData?.cheque_diario?.lastMonth_CR);
  // The title goes back one month, but the date stays in the current one: on 10 June the row names
  // May and gives 15 June.
  return (
    <MarkedRow lineColor={AppColors.GREY_6C6C6C} overlayColor={AppColors.GREY_D8D8D8_20} style={styles.pending}>
      <ColumBigSubTitle
        title={shortMonth(dayjs().subtract(1, "month"))}
        subTitle={isBlocked ? TR(I18nConstants.TR_PENDIENTE) : inEuros(amount)}
        titleStyle={styles.grey}
        subTitleStyle={styles.grey}
      />
      <View style={styles.texts}>
        <Text style={styles.text}>{TR(I18nConstants.TR_DISPONIBLE_A_PARTIR_DE)}</Text>
        <Text style={styles.text}>{dayjs().date(DAY_OF_ISSUE).format(DateFormats.DD__MM__YYYY)}</Text>
      </View>
    </MarkedRow>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  title: { ...textStyles.toolbarTitle, marginTop: 25, marginBottom: 6, marginHorizontal: 15 },
  pending: { alignItems: "center" },
  grey: { color: AppColors.TEXT_9997A2 },
  texts: { flex: 1, marginLeft: 25 },
  text: textStyles.small,
});
