/*
 * Holds the home cards for the coming voucher, the membership card and the last voucher, all built
 * on ChevronBoxCart. The voucher cards read their figures from the voucher hooks and choose
 * between an amount and a notice; the membership card shows no figures. A press reports to
 * analytics and then navigates, except that the coming voucher may be held back by a dialog.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import {
  useChequesReducer,
  useIsNextVoucherBlocked,
  useLastCheque,
  useNextVoucher,
} from "#/features/vouchers/hooks/vouchers";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { inEuros } from "#/ui/format/inEuros";
import { StringUtils } from "#/ui/format/StringUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { FittedText } from "#/ui/widgets/FittedText";
import { ChevronBoxCart } from "./ChevronBoxCart";

type Props = { style?: StyleProp<ViewStyle> };

/** What the month's purchases have earned so far. */
export function NextVoucherButton({ style }: Props) {
  // Figures may be missing. The card then shows the same "in process" label as when the voucher is
  // blocked, so CR_TOT_VAL is read only when figures exist.
  const figures = useNextVoucher();
  const isBlocked = useIsNextVoucherBlocked();

  function open() {
    // A truthy result means that the dialog has taken over, so the press is neither tracked nor
    // followed by navigation. This check has to stay first.
    if (DialogUtils.showMounthShoopingsNotUpdatedModal(figures)) return;
    AnalyticsEvents.MOSTRAR_CHEQUE.MI_PROXIMO_CHEQUE_HOME_BUTTON.eventTrack();
    navigate(EScreenConstants.MY_NEXT_VOUCHER_SCREEN);
  }

  return (
    <ChevronBoxCart
      title={TR(I18nConstants.TR_PROXIMO_CHEQUE)}
      icon={AppImages.IC_CHEQUE_PREVIO}
      rightBottom={
        isBlocked || !figures ? (
          <View style={styles.inProcess}>
            <FittedText style={textStyles.productName}>{TR(I18nConstants.TR_EN_PROCESO_DOTS)}</FittedText>
          </View>
        ) : (
          <FittedText style={styles.gathered}>{inEuros(figures.CR_TOT_VAL)}</FittedText>
        )
      }
      onPress={open}
      style={style}
    />
  );
}

/**
 * Kept outside the component because it depends on no props.
 */
function openCard() {
  AnalyticsEvents.TARJETA.VER_TARJETA.eventTrack();
  TargetOneManthan.postEvent("VER_TARJETA", {});
  navigate(EScreenConstants.MY_RUVIZI_CARD_SCREEN);
}

export function MembershipCardButton({ style }: Props) {
  return (
    <ChevronBoxCart
      title={TR(I18nConstants.TR_TARJETA_SOCIO_CLIENTE)}
      icon={AppImages.IC_RUVIZI_CARD_ORANGE}
      styleIcon={styles.clubCard}
      onPress={openCard}
      style={style}
    />
  );
}

/**
 * The default covers a press without a voucher, where the code is undefined. An empty code is
 * replaced by "0" before parsing, since parseInt of an empty string gives NaN; the short code is
 * then 0. For "012" it is 12, and the radix of 10 keeps the leading zero harmless.
 */
function openVouchers(code = "") {
  TargetOneManthan.postEvent("MOSTRAR_CHEQUE_DESDE_MENU", {
    chequeRegaloCode: code,
    chequeRegaloShortCode: Number.parseInt(code || "0", 10),
  });
  AnalyticsEvents.MOSTRAR_CHEQUE.MOSTRAR_CHEQUE_DESDE_MENU.eventTrack();
  navigate(EScreenConstants.MIS_CHEQUES_SCREEN);
}

/** The month's voucher. One of 1 € or less is carried over to the next month. */
export function LastVoucherButton({ isLoading, style }: Props & { isLoading: boolean }) {
  const { processingCheques } = useChequesReducer();
  const voucher = useLastCheque();
  const isRedeemed = !!voucher?.isRedeemed;
  // A missing voucher and a voucher without an amount both count as 0, and so fall under the
  // notice instead of the amount.
  const amount = voucher?.totalAmount ?? 0;
  // The tinted ground marks that a voucher exists. A redeemed one overrides it with grey further
  // down.
  const ground = voucher ? AppColors.ORANGE_FFF7EB : AppColors.WHITE_FFF;
  // Loading matters only while there is no voucher. During a later reload the known one stays
  // visible, without the loading state.
  const isUnknown = isLoading && !voucher;
  // Processing wins over the amount, so a voucher of 5 € shows the notice while it is being worked
  // out. Written as !(amount > 1), the test also sends a NaN to the notice, which amount <= 1
  // would not. While the voucher is unknown the notice is left out too, as it would claim that the
  // sum was too small. A redeemed voucher keeps its amount, but in grey and with a label beside
  // the icon.
  return (
    <ChevronBoxCart
      title={TR(I18nConstants.TR_MI_CHEQUE)}
      icon={AppImages.IC_NEW_VERSION_1}
      styleIcon={styles.voucher}
      rightBottom={isRedeemed && <Text style={styles.redeemed}>{TR(I18nConstants.TR_CANJEADO)}</Text>}
      bottomView={
        processingCheques || !(amount > 1) ? (
          !isUnknown && <VoucherNotice isInProcess={processingCheques} />
        ) : (
          <View style={styles.amountPlace}>
            <FittedText style={[styles.amount, isRedeemed && styles.spent]}>
              {CommonUtils.formatNumber(amount)}
              <Text style={styles.euro}> €</Text>
            </FittedText>
          </View>
        )
      }
      isLoading={isUnknown}
      onPress={() => openVouchers(voucher?.ncorof)}
      style={[styles.lastVoucher, { backgroundColor: isRedeemed ? AppColors.GREY_F2F2F2 : ground }, style]}
    />
  );
}

/**
 * One layout serves both reasons for having no amount, and the flag picks heading and explanation
 * together so they cannot disagree. The explanation passes through keepAmountsWhole because its
 * text can contain a sum.
 */
function VoucherNotice({ isInProcess }: { isInProcess: boolean }) {
  return (
    <View style={styles.notice}>
      <Text maxFontSizeMultiplier={1.25} style={textStyles.productName}>
        {TR(isInProcess ? I18nConstants.TR_EN_PROCESO_DOTS : I18nConstants.TR_TE_LO_ACUMULAMOS)}
      </Text>
      <Text maxFontSizeMultiplier={1.6} style={styles.noticeText}>
        {StringUtils.keepAmountsWhole(
          TR(
            isInProcess
              ? I18nConstants.TR_PODRAS_CONSULTAR_TU_CHEQUE_DE_ESTE_MES_EN_BREVE
              : I18nConstants.TR_NO_LLEGA_A_1_TE_LO_ACUMULAMOS,
          ),
        )}
      </Text>
    </View>
  );
}

/**
 * The entries after a textStyles spread override it, so their order matters. Setting lineHeight to
 * undefined removes the shared line height, which leaves the height to follow the font size.
 */
const styles = StyleSheet.create({
  inProcess: {
    marginLeft: 8,
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderRadius: 6,
    backgroundColor: AppColors.ORANGE_FFF7EB,
  },
  gathered: { ...textStyles.price, marginLeft: 8, fontSize: 22, lineHeight: undefined },
  clubCard: { width: 60, height: 38 },
  lastVoucher: { flex: 1, padding: 10, borderWidth: 2, borderColor: AppColors.WHITE_FFF },
  voucher: { width: 60, height: 40 },
  redeemed: { ...textStyles.productName, color: AppColors.TEXT_565466 },
  amountPlace: { flex: 1, justifyContent: "center" },
  amount: { ...textStyles.homeAmount, textAlign: "center", lineHeight: undefined },
  euro: { fontSize: 28 },
  spent: { color: AppColors.TEXT_8E8E9A },
  notice: { gap: 2, padding: 8, borderRadius: 6, backgroundColor: AppColors.ORANGE_FFEDD7 },
  noticeText: { ...textStyles.caption, color: AppColors.TEXT_3A3A41 },
});
