import type { TextStyle } from "react-native";
import { AppColors } from "./AppColors";
import { AppFonts } from "./AppFonts";

function role(fontFamily: string, fontSize: number, lineHeight: number, color: string): TextStyle {
  // Without Android's own padding a text stands in the middle of its line.
  return { fontFamily, fontSize, lineHeight, color, includeFontPadding: false };
}

const { Nunito_Bold, Nunito_Extra_Bold, Nunito_Regular } = AppFonts;

/** The looks of texts by their role on a screen. */
export const textStyles = {
  /** Also the title at a tab's root and the greeting. */
  pageHeading: role(Nunito_Extra_Bold, 24, 30, AppColors.TEXT_3A3A41),
  sectionTitle: role(Nunito_Extra_Bold, 20, 26, AppColors.TEXT_3A3A41),
  /** Also a group in a form. */
  toolbarTitle: role(Nunito_Extra_Bold, 18, 24, AppColors.TEXT_3A3A41),
  categoryBand: role(Nunito_Bold, 18, 24, AppColors.TEXT_3A3A41),
  rowLabel: role(Nunito_Bold, 16, 22, AppColors.TEXT_3A3A41),
  productName: role(Nunito_Bold, 14, 18, AppColors.TEXT_3A3A41),
  cartProductName: role(Nunito_Bold, 15, 20, AppColors.TEXT_3A3A41),
  body: role(Nunito_Regular, 16, 22, AppColors.TEXT_3A3A41),
  small: role(Nunito_Regular, 14, 19, AppColors.TEXT_565466),
  caption: role(Nunito_Regular, 12, 16, AppColors.TEXT_565466),
  count: role(Nunito_Regular, 15, 20, AppColors.TEXT_9997A2),
  price: role(Nunito_Extra_Bold, 20, 26, AppColors.TEXT_3A3A41),
  /** On the product's own page. */
  detailPrice: role(Nunito_Extra_Bold, 31, 40, AppColors.TEXT_3A3A41),
  /** What the member has earned, on the home page. */
  homeAmount: role(Nunito_Extra_Bold, 40, 50, AppColors.TEXT_3A3A41),
  voucherAmount: role(Nunito_Extra_Bold, 48, 60, AppColors.ORANGE_F8951D),
  /** On the voucher's own page. */
  voucherPageAmount: role(Nunito_Extra_Bold, 77, 96, AppColors.ORANGE_F8951D),
  button: role(Nunito_Extra_Bold, 16, 22, AppColors.WHITE_FFF),
  textButton: role(Nunito_Bold, 18, 24, AppColors.TEXT_F8951D),
  /** In toolbars and cards. */
  smallTextButton: role(Nunito_Bold, 16, 22, AppColors.TEXT_F8951D),
  badgeFigure: role(Nunito_Extra_Bold, 12, 16, AppColors.WHITE_FFF),
  /** Its colour is the label's. */
  discountLabel: role(Nunito_Extra_Bold, 10, 14, AppColors.TEXT_EA4D37),
  fieldError: role(Nunito_Regular, 12, 16, AppColors.RED_CD1E13),
};
