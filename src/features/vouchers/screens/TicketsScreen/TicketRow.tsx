/*
 * Draws one line of the receipts' list: a heading for a year, or a month with an arrow or a note
 * that it has no receipts. It only draws: the caller decides whether the month is open and which
 * separator goes above it, and handles the presses.
 */
import { Image, StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import type { TicketMonthEntry } from "../../services/groupTickets";

export enum ETicketRowMode {
  COLLAPSED = 0,
  EXPANDED = 1,
}

/** The line above a row. */
export enum ETicketSeparatorMode {
  /**
   * The default, used where nothing needs dividing.
   */
  HIDDEN = 0,
  /**
   * A centred line of 92% of the width.
   */
  COLLAPSED = 1,
  /** From side to side. */
  EXPANDED = 2,
}

type Props = {
  name: string;
  /** Missing for the heading of a year. */
  item?: TicketMonthEntry;
  rowMode?: ETicketRowMode;
  separatorMode?: ETicketSeparatorMode;
};

/** A year, or one of its months. */
export function TicketRow({
  name,
  item,
  rowMode = ETicketRowMode.COLLAPSED,
  separatorMode = ETicketSeparatorMode.HIDDEN,
}: Props) {
  // Without a month entry the two modes are ignored, so a year never gets a separator or an arrow.
  if (!item) {
    return (
      <Text accessibilityRole="header" style={styles.year}>
        {name}
      </Text>
    );
  }
  const isExpanded = rowMode === ETicketRowMode.EXPANDED;
  // The separator lies inside the same view as the row, so the background of an open month starts
  // right at its line. For a closed month the style is false, which React Native skips.
  return (
    <View style={isExpanded && styles.expanded}>
      {separatorMode !== ETicketSeparatorMode.HIDDEN && (
        <View style={[styles.line, separatorMode === ETicketSeparatorMode.COLLAPSED && styles.shortLine]} />
      )}
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.month}>
          {name}
        </Text>
        {item.data.length > 0 ? (
          <Image source={isExpanded ? AppImages.IC_ARROW_UP : AppImages.IC_ARROW_DOWN} style={styles.arrow} />
        ) : (
          <Text style={styles.none}>{TR(I18nConstants.TR_SIN_TICKETS)}</Text>
        )}
      </View>
    </View>
  );
}

/**
 * The row has a minimum height rather than a fixed one, so it can grow with larger text.
 */
const styles = StyleSheet.create({
  year: {
    ...textStyles.categoryBand,
    paddingVertical: 10,
    paddingHorizontal: 15,
    color: AppColors.GREY_3A3A41_A60,
  },
  expanded: { backgroundColor: AppColors.WHITE_F7F7F7 },
  line: { height: 1, backgroundColor: AppColors.GREY_3A3A41_A20 },
  shortLine: { width: "92%", alignSelf: "center" },
  row: { minHeight: 52, flexDirection: "row", alignItems: "center", gap: 15, paddingHorizontal: 15 },
  month: { ...textStyles.productName, flex: 1, color: AppColors.TEXT_565466 },
  arrow: { width: 12, height: 12, resizeMode: "contain", tintColor: AppColors.ORANGE_F8951D },
  none: { ...textStyles.small, color: AppColors.TEXT_9997A2 },
});
