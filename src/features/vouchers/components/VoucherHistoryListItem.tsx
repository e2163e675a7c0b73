/*
 * Shows one voucher of the history as a pressable card with its month, its amount, its state and
 * the day that goes with that state. The state is worked out from the voucher itself and from the
 * saved numbers in the store, and it picks the label and colours from one table. Pressing the card
 * opens the detail screen; vouchers that can be handed over by NFC also carry a small button to
 * save or remove them. That button changes the store, which brings the card back here in its new
 * look.
 */
import { Image, StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useAppSelector } from "#/core/state/AppStore";
import { useNfcData } from "#/core/state/useNfcData";
import { EChanelCode } from "#/features/account/model/ChannelOption";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { CardFrame } from "#/ui/widgets/OBCard";
import { useIsRestringirInfoDisabled, useUserCanalCode } from "../hooks/vouchers";
import type { UserChequeEntity } from "../model/UserChequeEntity";
import { expirationText, redemptionText, shortMonth } from "../services/voucherTexts";
import { ColumBigSubTitle, MarkedRow } from "./MarkedRow";
import { OBNfcComponent } from "./OBNfcComponent";

/**
 * One entry for each state computed in the component. The labels are only keys, translated when
 * the card renders. An undefined style leaves the element's own colour in place; a given one wins,
 * because it stands last in the style arrays.
 */
const LOOKS = {
  redeemed: {
    label: I18nConstants.TR_CANJEADO,
    lineColor: AppColors.GREY_6C6C6C,
    overlayColor: AppColors.TRANSPARENT,
    amount: { color: AppColors.GREY_6C6C6C },
    text: { color: AppColors.GREY_6C6C6C },
  },
  saved: {
    label: I18nConstants.TR_GUARDADO,
    lineColor: AppColors.BLUE_00B7D5,
    overlayColor: AppColors.BLUE_00B7D5_A05,
    amount: { color: AppColors.BLUE_00B7D5 },
    text: undefined,
  },
  open: {
    label: I18nConstants.TR_CANJEALO,
    lineColor: AppColors.ORANGE_F8951D,
    overlayColor: AppColors.ORANGE_F8951D_A08,
    amount: undefined,
    text: undefined,
  },
};

type Props = {
  item: UserChequeEntity;
  /** Its place in the history. */
  index: number;
};

/** A voucher of an earlier month: spent, saved for the next purchase, or still to be spent. */
export function VoucherHistoryListItem({ item, index }: Props) {
  // chequesGuardados is an object keyed by voucher number, so it has to exist even when nothing is
  // saved: the in operator throws on undefined. The selector returns a boolean, so saving another
  // voucher does not make this one render again through it.
  const isSaved = useAppSelector(({ UserReducer }) => item.ncorof in UserReducer.chequesGuardados);
  const { supportsNFC } = useNfcData();
  // A member whose channel is not known yet counts as not by post.
  const isByPost = useUserCanalCode() === EChanelCode.ORDINARY;
  // The hook has to stay first in this chain. Behind another condition it would be skipped on some
  // renders, and React needs the same hooks in the same order each time. The voucher's last day
  // plays no part here.
  const canBeSaved = useIsRestringirInfoDisabled() && supportsNFC && !isByPost && !item.isRedeemed;

  // Redeemed is tested first, so a voucher that was saved and then spent shows as redeemed even
  // while its number is still among the saved ones.
  const state = item.isRedeemed ? "redeemed" : isSaved ? "saved" : "open";
  const { label, lineColor, overlayColor, amount, text } = LOOKS[state];
  const month = shortMonth(item.dateFrom);
  const value = inEuros(item.totalAmount);
  const until = item.isRedeemed
    ? TR(I18nConstants.TR_EL_X, redemptionText(item))
    : TR(I18nConstants.TR_ANTES_DEL_PLACEHOLDER, expirationText(item));

  // Hands over the whole voucher, so the detail screen gets it without looking it up by number.
  function open() {
    AnalyticsEvents.MOSTRAR_CHEQUE.MOSTRAR_CHEQUE_DESDE_HISTORICO_CHEQUES.eventTrack();
    navigate(EScreenConstants.MI_CHEQUE_DETAIL_SCREEN, { cheque: item, index });
  }

  // The label joins month, amount, state and day into one sentence for screen readers. The font
  // multipliers below cap how far large system text can stretch the row.
  return (
    <CardFrame onPress={open} accessibilityLabel={`${month}, ${value}, ${TR(label)} ${until}`}>
      <MarkedRow lineColor={lineColor} overlayColor={overlayColor} style={styles.row}>
        <ColumBigSubTitle title={month} subTitle={value} titleStyle={text} subTitleStyle={amount} />
        <View style={styles.texts}>
          <Text maxFontSizeMultiplier={1.7} style={[textStyles.productName, text]}>
            {TR(label)}
          </Text>
          <Text maxFontSizeMultiplier={1.8} style={[styles.until, text]}>
            {until}
          </Text>
          {state === "saved" && (
            <Text style={[styles.until, amount]}>{TR(I18nConstants.TR_SE_CANJEARA_EN_TU_PROXIMA_COMPRA)}</Text>
          )}
        </View>
        {canBeSaved && <OBNfcComponent smallView cheque={item} />}
        <Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.chevron} />
      </MarkedRow>
    </CardFrame>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: "center", paddingRight: 20 },
  texts: { flex: 1, gap: 2, paddingVertical: 8, marginLeft: 25, marginRight: 10 },
  until: { ...textStyles.small, fontSize: 13, lineHeight: 18, color: AppColors.TEXT_3A3A41 },
  chevron: { width: 9, height: 16, marginLeft: 15, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
});
