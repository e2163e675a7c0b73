import { StyleSheet, Text, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { OBBaseModal } from "#/ui/modals/OBBaseModal";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { ChequeShortCodeBox } from "../components/ChequeShortCodeBox";
import type { UserChequeEntity } from "../model/UserChequeEntity";
import { expirationText, redemptionText } from "../services/voucherTexts";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    CanjearChequeModal: { cheque?: UserChequeEntity } | undefined;
  }
}

const NO_VOUCHER: UserChequeEntity = { ncorof: "------", vale: "", isRedeemed: false, dateFrom: dayjs() };

/** A voucher ready to be spent at the till. */
export class CanjearChequeModal extends OBBaseModal<"CanjearChequeModal"> {
  override renderContent() {
    const { cheque = NO_VOUCHER } = this.props.route.params ?? {};
    const { isRedeemed, totalAmount } = cheque;
    const grey = isRedeemed && { color: AppColors.GREY_3A3A41_A40 };
    const [title, label, date] = isRedeemed
      ? [I18nConstants.TR_CHEQUE_YA_CANJEADO, I18nConstants.TR_FECHA_DE_REDENCION, redemptionText(cheque)]
      : [I18nConstants.TR_CANJEAR_CHEQUE, I18nConstants.TR_FECHA_CADUCIDAD, expirationText(cheque)];
    return (
      <View style={styles.content}>
        {this.getCloseViewComponent(styles.close)}
        {this.getHeaderImgComponent(AppImages.IC_CHEQUE, styles.picture)}
        <Text accessibilityRole="header" style={this.getTitleStyle(styles.title)}>
          {TR(title)}
        </Text>
        <Text numberOfLines={1} adjustsFontSizeToFit allowFontScaling={false} style={[textStyles.voucherAmount, grey]}>
          {inEuros(totalAmount)}
        </Text>
        <Text style={[styles.day, grey]}>
          {TR(label)} <Text style={styles.date}>{date}</Text>
        </Text>
        <ChequeShortCodeBox cheque={cheque} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center", paddingHorizontal: 10 },
  close: { marginBottom: 2 },
  picture: { width: 100, height: 90 },
  title: { paddingBottom: 5 },
  day: { ...textStyles.body, textAlign: "center" },
  date: { fontFamily: AppFonts.Nunito_Bold },
});
