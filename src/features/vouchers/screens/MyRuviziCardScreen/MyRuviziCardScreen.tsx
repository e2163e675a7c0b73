import { Image, StyleSheet, Text, View } from "react-native";
import { useUserData } from "#/core/state/heldMember";
import { useUserCodigoSocio } from "#/features/account/hooks/memberHooks";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { Screen } from "#/ui/layout/Screen";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { shadows } from "#/ui/theme/shadows";
import { textStyles } from "#/ui/theme/textStyles";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { Barcode } from "../../components/Barcode";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    MyRuviziCardScreen: undefined;
  }
}

const BARCODE_LENGTH = 13;

/** The club card, to be scanned at the till. */
export function MyRuviziCardScreen() {
  const { datosPersonales, datosInternos } = useUserData() ?? {};
  const memberNumber = useUserCodigoSocio();
  const cardNumber = datosInternos?.tarjetaFidelizacion;
  const name = CommonUtils.formatUserFullName(
    datosPersonales?.nombre,
    datosPersonales?.apellido1,
    datosPersonales?.apellido2,
  );
  // In half a screen a larger card would lie over the toolbar and the barcode.
  const maxWidth = Math.min(430, useAppSize().height * 0.65);
  return (
    <Screen toolbar={<OBToolbar title={TR(I18nConstants.TR_MI_TARJETA_DEVIVOZ)} imgLeftSource={AppImages.IC_CLOSE} />}>
      <View style={[styles.upperHalf, { maxWidth }]}>
        <View style={styles.card}>
          <Image source={AppImages.IMG_RUVIZI_CARD} style={styles.picture} />
          <Text numberOfLines={2} allowFontScaling={false} style={styles.name}>
            {name}
          </Text>
          <Text allowFontScaling={false} style={styles.number}>
            {TR(I18nConstants.TR_NO_SOCIO_PLACEHOLDER, memberNumber)}
          </Text>
        </View>
      </View>
      <View style={styles.lowerHalf}>
        {!!cardNumber && <Barcode value={String(cardNumber).padStart(BARCODE_LENGTH, "0")} />}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  // Not the card itself has the `maxWidth`: tablets would take its height from the width before that.
  upperHalf: {
    flex: 1,
    justifyContent: "center",
    width: "100%",
    alignSelf: "center",
    paddingHorizontal: 15,
  },
  card: {
    aspectRatio: 345 / 218,
    justifyContent: "flex-end",
    paddingRight: "10%",
    paddingBottom: "6%",
    borderRadius: 18,
    backgroundColor: AppColors.ORANGE_F8951D,
    ...shadows.roundFloatButton,
  },
  // Shares of the padded card would leave out its padding on phones.
  picture: { ...StyleSheet.absoluteFill, width: "auto", height: "auto" },
  name: {
    ...textStyles.pageHeading,
    color: AppColors.BLACK_000,
    textAlign: "right",
    // Browsers put the dots of a cut name behind its last word, beyond the edge.
    maxWidth: 400,
    paddingRight: 28,
    marginRight: -28,
  },
  number: { ...textStyles.rowLabel, color: AppColors.BLACK_000, textAlign: "right" },
  lowerHalf: { flex: 1, paddingTop: 20 },
});
