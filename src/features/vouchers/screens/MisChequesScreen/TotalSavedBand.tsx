/*
 * Reads the voucher list and the saved total from the shared voucher state and shows them as a
 * congratulation on an orange band. A total that isn't above zero appears as two dashes, so the
 * sentence still reads while there is no sum to name.
 */
import { StyleSheet, Text, View } from "react-native";
import { DateFormats } from "#/core/model/DateFormats";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { useChequesReducer } from "../../hooks/vouchers";

/** What the member has saved since the oldest voucher. */
export function TotalSavedBand() {
  const { chequesList, totalAhorrado } = useChequesReducer();
  // The last entry counts as the oldest, so the date is right only while the list runs from newest
  // to oldest. An empty list gives an empty string, and the line then names no month.
  const since = chequesList.at(-1)?.dateFrom.format(DateFormats.MM__YYYY) ?? "";
  return (
    <View style={styles.band}>
      <Text style={styles.title}>{TR(I18nConstants.TR_ENHORABUENA)}</Text>
      <Text style={styles.total}>
        {TR(
          I18nConstants.TR_LLEVAS_PLACEHOLDER_AHORRADO,
          totalAhorrado > 0 ? CommonUtils.formatNumber(totalAhorrado) : "--",
        )}
      </Text>
      <Text style={styles.since}>{TR(I18nConstants.TR_DESDE_PLACEHOLDER, since)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    alignItems: "center",
    gap: 2,
    marginBottom: 10,
    paddingVertical: 15,
    paddingHorizontal: 15,
    backgroundColor: AppColors.ORANGE_F8951D,
  },
  title: { ...textStyles.rowLabel, color: AppColors.WHITE_FFF },
  total: { ...textStyles.pageHeading, color: AppColors.WHITE_FFF, textAlign: "center" },
  since: { ...textStyles.small, color: AppColors.WHITE_FFF },
});
