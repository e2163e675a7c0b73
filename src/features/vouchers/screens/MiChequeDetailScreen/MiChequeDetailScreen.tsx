import { Image, StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppSelector } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { Screen } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { FittedText } from "#/ui/widgets/FittedText";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TintedImage } from "#/ui/widgets/TintedImage";
import { Touchable } from "#/ui/widgets/Touchable";
import { ChequeShortCodeBox } from "../../components/ChequeShortCodeBox";
import { useScreenshotBlock } from "../../hooks/useScreenshotBlock";
import type { UserChequeEntity } from "../../model/UserChequeEntity";
import { expirationText, inEurosOrDashes } from "../../services/voucherTexts";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** A voucher of the history and its place there. */
    MiChequeDetailScreen: { cheque: UserChequeEntity; index: number } | undefined;
  }
}

/** One voucher with its code. */
export function MiChequeDetailScreen({ route }: ScreenProps<"MiChequeDetailScreen">) {
  const { cheque } = route.params ?? {};
  const currentCode = useAppSelector(({ ChequesReducer }) => ChequesReducer.lastCheque?.ncorof);
  useScreenshotBlock();
  return (
    <Screen scrolls toolbar={<OBToolbar title={TR(I18nConstants.TR_DETALLE_DE_MI_RIVIRO_DEDUV)} />}>
      {cheque && (
        <>
          <Text accessibilityRole="header" style={styles.month}>
            {StringUtils.capitalizeFirstLetter(cheque.dateFrom.format("MMMM YYYY"))}
          </Text>
          {renderChequeInfoView(cheque, cheque.ncorof === currentCode)}
          <ChequeShortCodeBox cheque={cheque} showCodeTextStyle={styles.bold} />
        </>
      )}
    </Screen>
  );
}

const _onRiviroDeduvPress = () => navigate(EScreenConstants.MI_RIVIRO_DEDUV_DETAIL_SCREEN);

/** Only for this month's voucher does the service know what its growth part is made of. */
function renderChequeInfoView(cheque: UserChequeEntity, isCurrent: boolean) {
  const { isRedeemed, totalAmount, monthlyDiscountAmount, chequeDiscountAmount } = cheque;
  const hasDetails = !isRedeemed && isCurrent;
  const grey = isRedeemed && { color: AppColors.TEXT_9997A2 };
  return (
    <View style={[styles.block, isRedeemed && { backgroundColor: AppColors.WHITE_F4F4F4 }]}>
      {!isRedeemed && <Text style={styles.title}>{TR(I18nConstants.TR_TU_CHEQUE_ES_DE)}</Text>}
      <FittedText minimumFontScale={0.5} style={[styles.amount, grey]}>
        {inEurosOrDashes(totalAmount)}
      </FittedText>
      {!isRedeemed && (
        <Text style={styles.expiration}>
          {TR(I18nConstants.TR_FECHA_CADUCIDAD)} <Text style={styles.bold}>{expirationText(cheque)}</Text>
        </Text>
      )}
      <View style={styles.rule} />
      <View style={styles.parts}>
        <View style={styles.part}>
          <Text style={styles.label}>{TR(I18nConstants.TR_DESCUENTO_MENSUAL)}</Text>
          <Text allowFontScaling={false} style={[styles.value, grey]}>
            {inEurosOrDashes(monthlyDiscountAmount)}
          </Text>
        </View>
        <TintedImage
          source={AppImages.IC_PLUS}
          style={[styles.plus, isRedeemed && { tintColor: AppColors.TEXT_9997A2 }]}
        />
        <Touchable
          onPress={_onRiviroDeduvPress}
          disabled={!hasDetails}
          accessibilityRole={hasDetails ? "link" : "text"}
          hitSlop={DETAILS_SLOP}
          style={styles.part}
        >
          <Text style={styles.label}>{TR(I18nConstants.TR_CHEQUE_N_CRECE)}</Text>
          <Text allowFontScaling={false} style={[styles.value, grey]}>
            {inEurosOrDashes(chequeDiscountAmount)}
          </Text>
          {hasDetails && <Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.chevron} />}
        </Touchable>
      </View>
    </View>
  );
}

const DETAILS_SLOP = { top: 20, right: 20, bottom: 10, left: 10 };

const styles = StyleSheet.create({
  month: { ...textStyles.pageHeading, marginTop: 10, marginBottom: 15, textAlign: "center" },
  block: {
    alignItems: "center",
    paddingVertical: 25,
    paddingHorizontal: 15,
    borderRadius: 4,
    backgroundColor: AppColors.ORANGE_FFEDD7,
  },
  title: { ...textStyles.body, fontSize: 24, lineHeight: 30, color: AppColors.ORANGE_F8951D, textAlign: "center" },
  expiration: { ...textStyles.body, textAlign: "center" },
  amount: textStyles.voucherPageAmount,
  bold: { fontFamily: AppFonts.Nunito_Bold },
  rule: { width: "30%", height: 1, marginVertical: 15, backgroundColor: AppColors.GREY_9997A2 },
  parts: { flexDirection: "row", alignItems: "center", gap: 20 },
  part: { minWidth: 85, alignItems: "center" },
  label: { ...textStyles.small, color: AppColors.TEXT_3A3A41, textAlign: "center" },
  value: textStyles.price,
  plus: { width: 16, height: 16, resizeMode: "contain", tintColor: AppColors.TEXT_565466 },
  chevron: {
    position: "absolute",
    top: 2,
    right: -8,
    width: 8,
    height: 14,
    resizeMode: "contain",
    tintColor: AppColors.TEXT_565466,
  },
});
