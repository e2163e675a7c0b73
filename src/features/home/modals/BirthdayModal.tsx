import { useEffect } from "react";
import { StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { OriginalStorageModel } from "#/core/records/OriginalStorageModel";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { BigImageTextSectionAndButtonsTemplate } from "#/ui/modals/BigImageTextSectionAndButtonsTemplate";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    BirthdayModal: { birthdayCoupons: CouponEntity };
  }
}

function rememberGreeting() {
  const birthdayModalHasBeenShown = new Date().getFullYear();
  OriginalStorageModel.Settings.saveIntoStorage({ birthdayModalHasBeenShown }).catch(() => {});
}

/** Congratulates the member and leads to the birthday coupon. */
export function BirthdayModal({ route }: ScreenProps<"BirthdayModal">) {
  const offer = route.params.birthdayCoupons;

  useEffect(() => rememberGreeting, []);

  const openCoupon = () =>
    navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, {
      origin: ProductOrigin.MIS_CUPONES_AHORRO,
      offer,
      productsArray: [offer],
      isOffer: true,
      index: 0,
    });

  return (
    <OBModalWrapper>
      <View style={styles.lift} />
      <BigImageTextSectionAndButtonsTemplate
        image={AppImages.IMG_BIRTHDAY}
        imageStyle={styles.picture}
        removeBackButton
        title={TR(I18nConstants.TR_FELIZ_CUMPLEANYOS)}
        body={
          <Text style={styles.body}>
            {TR(I18nConstants.TR_FELIZ_CUMPLEANYOS_DESCRIPCION_1)}
            <Text style={styles.gift}>{TR(I18nConstants.TR_FELIZ_CUMPLEANYOS_DESCRIPCION_2)}</Text>
            {TR(I18nConstants.TR_FELIZ_CUMPLEANYOS_DESCRIPCION_3)}
          </Text>
        }
        acceptText={TR(I18nConstants.TR_VER_DESCUENTO)}
        onPressAccept={openCoupon}
        cancelText={TR(I18nConstants.TR_MAS_TARDE)}
        footerStyle={styles.footer}
      />
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({
  // Brings the picture to the card's upper edge. By a margin of its own it would become larger than the card on phones.
  lift: { marginTop: -28 },
  // As wide as the card: some 40 % of its height.
  picture: {
    width: "auto",
    height: "auto",
    aspectRatio: 1.5,
    marginHorizontal: -20,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
  },
  body: { textAlign: "center", ...textStyles.body, marginTop: 15, marginBottom: 30 },
  gift: { fontFamily: AppFonts.Nunito_Extra_Bold },
  footer: { paddingBottom: 0 },
});
