import { Image, StyleSheet, Text, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useAppSelector } from "#/core/state/AppStore";
import { useUserData } from "#/core/state/heldMember";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { StringUtils } from "#/ui/format/StringUtils";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "#/ui/widgets/TextButton";
import { Touchable } from "#/ui/widgets/Touchable";
import { AvatarImage, GetImageFromAvatarCode } from "../../components/AvatarImage";
import { useUserCodigoSocio } from "../../hooks/memberHooks";

/** Who the member is. */
export function ProfileHeader() {
  const avatar = useAppSelector((state) => state.AvatarReducer.avatar);
  const memberNumber = useUserCodigoSocio();
  const { nombre, apellido1, apellido2, contacto } = useUserData()?.datosPersonales ?? {};
  return (
    <View style={styles.header}>
      <Touchable
        accessibilityLabel={TR(I18nConstants.TR_SELECCIONA_UN_AVATAR)}
        onPress={() => navigate(EScreenConstants.AVATAR_SELECTOR_SCREEN)}
      >
        <AvatarImage avatarImage={GetImageFromAvatarCode(avatar)} size={80} />
        <Image source={AppImages.IC_PROFILE_PENCIL} style={styles.pencil} />
      </Touchable>
      <Text accessibilityRole="header" style={styles.name}>
        {CommonUtils.formatUserFullName(nombre, apellido1, apellido2)}
      </Text>
      <Text style={styles.email}>{StringUtils.breakAfterAt(contacto?.email?.toLowerCase() ?? "")}</Text>
      <View style={styles.member}>
        <Text style={styles.number}>{TR(I18nConstants.TR_NO_SOCIO_PLACEHOLDER, memberNumber)}</Text>
        <TextButton
          underline
          onPress={() => navigate(EScreenConstants.MY_RUVIZI_CARD_SCREEN)}
          textStyle={styles.cardLink}
        >
          {TR(I18nConstants.TR_VER_TARJETA)}
        </TextButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: "center", marginBottom: 20 },
  pencil: { position: "absolute", right: -3, bottom: -3, width: 30, height: 30, resizeMode: "contain" },
  name: { ...textStyles.pageHeading, textAlign: "center", marginTop: 10 },
  email: { ...textStyles.small, maxWidth: "100%", textAlign: "center", marginTop: 2 },
  member: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", columnGap: 8, marginTop: 10 },
  number: { ...textStyles.small, fontFamily: AppFonts.Nunito_Bold, color: textStyles.rowLabel.color },
  cardLink: { fontSize: AppFontSizes.SIZE_14, lineHeight: 19 },
});
