/*
 * Shows the savings of the current month in a voucher card, and below it the purchases behind them
 * in a card that can be pressed. The figures come from one daily record: earnedParts splits the
 * amount for the first card, and nextLevel says what is still needed for a higher discount. If
 * nextLevel gives a result, a grey panel explains it, with a progress bar unless the member is
 * still below the minimum. Nothing is stored here, so a new record simply redraws both cards.
 */
import { Image, StyleSheet, Text, View } from "react-native";
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import type { ChequeDiario } from "#/features/account/model/UserEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { DateUtils } from "#/ui/format/DateUtils";
import { inEuros } from "#/ui/format/inEuros";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { TourStep } from "#/ui/tour/TourStep";
import { OBCard } from "#/ui/widgets/OBCard";
import { VoucherCard } from "../../components/VoucherCard";
import { earnedParts, nextLevel } from "../../services/nextVoucherFigures";

type Props = {
  chequeDiario: ChequeDiario;
  /**
   * Runs when the purchases card is pressed. The screen's controller supplies it and opens the
   * receipts with it.
   */
  onCompraDelMesPress: () => void;
};

/**
 * Joins the number and the percent sign with a space that can't break, so a line never ends
 * between them. A string pattern replaces the first match alone, which is enough for a text with
 * one ordinary space.
 */
const inPercent = (percentage: number) =>
  TR(I18nConstants.TR_X_PERCENT, CommonUtils.formatNumber(percentage)).replace(" ", "\u00a0");

export function MyNextVoucherContent({ chequeDiario, onCompraDelMesPress }: Props) {
  // These fields may be missing. A percentage of zero or none leaves the first card without its
  // description, and missing sales count as 0 in the progress bar.
  const { APPLIED_PERCENTAGE, CR_TOT_VAL, SALES_TOT_VAL, ACTUALIZADO } = chequeDiario;
  const { monthlyDiscount, growthPart } = earnedParts(chequeDiario);
  // A falsy result hides the whole grey panel. Otherwise isBelowMinimum picks its form: below the
  // minimum there is no bar and a fixed sentence, above it there is the bar and the amount still
  // to buy.
  const next = nextLevel(chequeDiario);
  // The format must match the text of the record. Text that can't be parsed gives an invalid date
  // and no exception, so the isValid check further down leaves out the remark about the update.
  const lastPurchase = dayjs(ACTUALIZADO, DateFormats.YYYY_MM_DD___HH_mm_ss);
  return (
    <>
      <Text accessibilityRole="header" style={styles.title}>
        {TR(I18nConstants.TR_LLEVAS_AHORRADO_EN_X, DateUtils.getCurrentMountFormatted())}
      </Text>
      <VoucherCard
        title={inEuros(CR_TOT_VAL)}
        description={
          APPLIED_PERCENTAGE ? TR(I18nConstants.TR_DESCUENTO_DE_X, inPercent(APPLIED_PERCENTAGE)) : undefined
        }
        leftValue={inEuros(monthlyDiscount)}
        leftDescription={TR(I18nConstants.TR_DESCUENTO_MENSUAL)}
        rightValue={inEuros(growthPart)}
        rightDescription={TR(I18nConstants.TR_RIVIRO_DEDUV_MAS_MIS_FAVORITOS)}
        extraFooterView={() => (
          <Text style={styles.remark}>{TR(I18nConstants.TR_EL_IMPORTE_PUEDE_VARIAR_LIGERAMENTE)}</Text>
        )}
      />
      <Text accessibilityRole="header" style={[styles.title, styles.secondTitle]}>
        {TR(I18nConstants.TR_COMPRA_DEL_MES)}
      </Text>
      <OBCard onPress={onCompraDelMesPress} style={styles.card}>
        <TourStep order={5} textKey="TR_EL_IMPORTE_TOTAL_DE_COMPRAS_QUE_LLEVAS_ESTE_MES">
          <Text allowFontScaling={false} style={styles.purchases}>
            {inEuros(SALES_TOT_VAL)}
          </Text>
        </TourStep>
        <Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.chevron} />
        {next && (
          <View style={styles.level}>
            {!next.isBelowMinimum && (
              <MyNextVoucherProgressBar sales={SALES_TOT_VAL ?? 0} next={next.nextPercentValue} />
            )}
            <MyNextCardVoucherDescription
              {...next}
              accumulatedDiscountText={
                next.isBelowMinimum ? TR(I18nConstants.TR_TUS_DESCUENTOS_ACUMULADOS_DE_ESTE_MES_TIENEN) : ""
              }
              daysLeft={chequeDiario.CLOSE_REMESA_DAYS_LEFT}
            />
          </View>
        )}
        {lastPurchase.isValid() && (
          <Text style={styles.remark}>
            {TR(I18nConstants.TR_FECHA_ACTUALIZACION_PLACEHOLDER, lastPurchase.format(DateFormats.DD__MM__YYYY))}
          </Text>
        )}
      </OBCard>
    </>
  );
}

/** How far the purchases have come towards the next discount. */
function MyNextVoucherProgressBar({ sales, next }: { sales: number; next: number }) {
  // The second value is the distance to the next level, not the level itself, so the goal is the
  // sum of both. With sales of 150 and 50 still to go the goal is 200, and the bar fills 150 * 100
  // / 200 = 75 percent of the track.
  const target = sales + next;
  return (
    <View style={styles.progress}>
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${(sales * 100) / target}%` }]} />
      </View>
      <Text style={textStyles.rowLabel}>{inEuros(target, 0)}</Text>
    </View>
  );
}

/**
 * The first two fields come straight from the result of nextLevel, which the caller spreads into
 * the props. The other two are added by the caller.
 */
type DescriptionProps = {
  /** Purchases still needed for the next discount. */
  nextPercentValue: number;
  /**
   * The discount, in percent, that the member gets once those purchases are made.
   */
  nextPercent: number;
  /** Shown instead of these two while the month's discount is too small for a voucher. */
  accumulatedDiscountText: string;
  /**
   * Zero and undefined both reach the text as an empty string, so no number is shown for them.
   */
  daysLeft?: number;
};

/**
 * An empty accumulatedDiscountText is what selects the sentence with the amount and the
 * percentage, so the caller must pass an empty string, not a blank one, to get it. The line about
 * the remaining days follows in both cases.
 */
function MyNextCardVoucherDescription(props: DescriptionProps) {
  const { nextPercentValue, nextPercent, accumulatedDiscountText, daysLeft } = props;
  return (
    <>
      <Text style={styles.text}>
        {accumulatedDiscountText || (
          <>
            {TR(I18nConstants.TR_TE_FALTAN)} <Text style={styles.bold}>{inEuros(nextPercentValue)}</Text>{" "}
            {TR(I18nConstants.TR_DE_COMPRA_PARA_OBTENER_TU_DESCUENTO_DE)}{" "}
            <Text style={styles.bold}>{inPercent(nextPercent)}</Text>
          </>
        )}
      </Text>
      <Text style={styles.text}>
        {TR(I18nConstants.TR_QUEDAN)} <Text style={styles.bold}>{TR(I18nConstants.TR_X_DIAS, daysLeft || "")}</Text>{" "}
        {TR(I18nConstants.TR_PARA_CONSEGUIRLO)}
      </Text>
    </>
  );
}

/**
 * The chevron is positioned absolutely so that it takes no room and the amount stays centred in
 * the card. In the progress row the track has the flex, so it gets the width that the goal's text
 * leaves over.
 */
const styles = StyleSheet.create({
  title: { ...textStyles.categoryBand, marginTop: 10, marginBottom: 15, textAlign: "center" },
  secondTitle: { marginTop: 25 },
  remark: {
    ...textStyles.productName,
    marginTop: 15,
    marginBottom: 5,
    color: AppColors.ORANGE_F8951D,
    textAlign: "center",
  },
  card: { padding: 15 },
  purchases: { ...textStyles.voucherAmount, textAlign: "center" },
  chevron: {
    position: "absolute",
    top: 36,
    right: 20,
    width: 18,
    height: 18,
    resizeMode: "contain",
    tintColor: AppColors.GREY_8E8E9A,
  },
  level: {
    gap: 10,
    marginTop: 10,
    padding: 15,
    borderRadius: 3,
    backgroundColor: AppColors.GREY_C6C6C6_A22,
  },
  progress: { flexDirection: "row", alignItems: "center", gap: 15 },
  track: {
    flex: 1,
    paddingVertical: 3,
    paddingHorizontal: 4,
    borderRadius: 30,
    backgroundColor: AppColors.WHITE_FFF,
    boxShadow: "1px 1px 4px rgba(153,151,162,.35)",
  },
  bar: { height: 15, borderRadius: 30, backgroundColor: AppColors.ORANGE_F8951D },
  text: { ...textStyles.body, paddingHorizontal: 15, textAlign: "center" },
  bold: { fontFamily: AppFonts.Nunito_Bold },
});
