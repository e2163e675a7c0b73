import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useNfcData } from "#/core/state/useNfcData";
import { EChanelCode } from "#/features/account/model/ChannelOption";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { Touchable } from "#/ui/widgets/Touchable";
import { useIsRestringirInfoDisabled, useLastCheque, useUserCanalCode } from "../hooks/vouchers";
import type { UserChequeEntity } from "../model/UserChequeEntity";
import { redemptionText } from "../services/voucherTexts";
import { OBNfcComponent } from "./OBNfcComponent";
import { RoundedBoxText } from "./RoundedBoxText";

type Props = {
  /** This month's voucher unless given. */
  cheque?: UserChequeEntity;
  style?: StyleProp<ViewStyle>;
  showCodeTextStyle?: StyleProp<TextStyle>;
};

/** The code with which a voucher is spent at the till. Members who get vouchers by post see how to change that. */
export function ChequeShortCodeBox({ cheque: given, style, showCodeTextStyle }: Props) {
  const lastCheque = useLastCheque();
  const isByPost = useUserCanalCode() === EChanelCode.ORDINARY;
  const isOnline = useIsRestringirInfoDisabled() && !isByPost;
  const { supportsNFC } = useNfcData();
  const cheque = given ?? lastCheque;
  if (!cheque) return null;

  const { isRedeemed, amountPaid } = cheque;
  if (!isOnline) {
    return (
      <>
        <WayToOnlineChannel style={style} />
        {isRedeemed && <RedeemedBlock cheque={cheque} style={styles.redeemedByPost} />}
      </>
    );
  }
  return (
    <View style={[styles.box, style]}>
      {isRedeemed ? (
        <RedeemedBlock cheque={cheque} style={styles.redeemed} />
      ) : (
        <>
          <Text style={[styles.instruction, showCodeTextStyle]}>
            {TR(I18nConstants.TR_MUESTRA_EN_CAJA_ESTE_CODIGO)}
          </Text>
          <RoundedBoxText style={styles.code}>{CommonUtils.formatChequeCode(cheque.ncorof)}</RoundedBoxText>
          {supportsNFC && <OBNfcComponent key={cheque.vale} cheque={cheque} touchableStyle={styles.nfc} />}
        </>
      )}
      {!!amountPaid && <Text style={styles.capital}>{TR(I18nConstants.TR_CHEQUE_CAPITAL_SOCIAL, amountPaid)}</Text>}
    </View>
  );
}

function WayToOnlineChannel({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <Touchable
      accessibilityRole="link"
      onPress={() => navigate(EScreenConstants.SETTINGS_SCREEN)}
      style={[styles.link, style]}
    >
      <Text style={styles.linkText}>
        {TR(I18nConstants.TR_ACTUALMENTE_RECIBES_TU_CHEQUE_POR_CORREO_POSTAL)}{" "}
        <Text style={styles.bold}>{TR(I18nConstants.TR_CAMBIATE_AL_CANAL_ONLINE)}</Text>
      </Text>
      <Image source={AppImages.IC_CHEVRON_RIGHT} style={styles.chevron} />
    </Touchable>
  );
}

function RedeemedBlock({ cheque, style }: { cheque: UserChequeEntity; style: ViewStyle }) {
  return (
    <View style={[styles.centred, style]}>
      <View style={styles.mark}>
        <Image source={AppImages.IC_CHECK} style={styles.check} />
        <Text style={textStyles.rowLabel}>{TR(I18nConstants.TR_CHEQUE_YA_CANJEADO)}</Text>
      </View>
      {cheque.redemptionDate && <RoundedBoxText style={styles.day}>{redemptionText(cheque)}</RoundedBoxText>}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: "center", marginTop: 20 },
  instruction: { ...textStyles.body, textAlign: "center" },
  code: { marginVertical: 15 },
  nfc: { width: "90%", marginVertical: 20 },
  capital: { ...textStyles.caption, margin: 10, textAlign: "center" },
  link: { flexDirection: "row", alignItems: "center", gap: 5, paddingTop: 15, paddingHorizontal: 15 },
  linkText: { ...textStyles.caption, flexShrink: 1 },
  bold: { fontFamily: AppFonts.Nunito_Bold },
  chevron: { width: 12, height: 12, resizeMode: "contain", tintColor: AppColors.TEXT_565466 },
  centred: { alignItems: "center", gap: 15 },
  redeemed: { marginBottom: 15 },
  redeemedByPost: { margin: 15 },
  mark: { flexDirection: "row", alignItems: "center", gap: 6 },
  check: { width: 20, height: 20, resizeMode: "contain" },
  day: { fontSize: 28, lineHeight: 36 },
});
