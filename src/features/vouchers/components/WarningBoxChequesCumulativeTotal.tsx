/*
 * Adds up the vouchers in the state that are not redeemed and puts their number and total into one
 * warning title.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";
import { useAppSelector } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { WarningBoxWithTitle } from "#/ui/widgets/WarningBoxWithTitle";

/** Tells how many vouchers are still to be spent and what they are worth. */
export function WarningBoxChequesCumulativeTotal({ style }: { style?: StyleProp<ViewStyle> }) {
  const cheques = useAppSelector((state) => state.ChequesReducer.chequesList);
  const open = cheques.filter(({ isRedeemed }) => !isRedeemed);
  // Each amount becomes whole cents before adding, so binary fractions cannot pile up: 4.31 and
  // 19.56 give 431 + 1956 = 2387, shown as 23,87.
  const cents = open.reduce((total, { totalAmount = 0 }) => total + Math.round(totalAmount * 100), 0);
  // Covers an empty list as well as open vouchers without an amount.
  if (!cents) return null;
  const title = [
    TR(I18nConstants.TR_TIENES_X_CHEQUES, open.length),
    TR(I18nConstants.TR_PENDIENTES_DE_CANJEAR).trim().toLowerCase(),
    TR(I18nConstants.TR_X_EURO_ACRON, String(cents / 100).replace(".", ",")),
  ].join(" ");
  return (
    <View style={style}>
      <WarningBoxWithTitle title={title} />
    </View>
  );
}
