import { Image, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useIsUserLogged } from "#/core/state/isUserLogged";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openBuyConditions, openTermsAndConditions } from "#/ui/format/links";
import { bodyColumn } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFontSizes } from "#/ui/theme/AppFontSizes";
import { AppImages } from "#/ui/theme/AppImages";
import { TextButton } from "#/ui/widgets/TextButton";
import { AppVersion } from "./AppVersion";
import { LogOutMenu } from "./LogOutMenu";
import { ProfileHeader } from "./ProfileHeader";
import { ProfileMenu } from "./ProfileMenu";

/** The member's tab. It stays empty after a logout. */
export function ProfileScreen() {
  const isLogged = useIsUserLogged();
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <Image source={AppImages.IMG_LOGIN_BG} style={styles.ground} />
      {isLogged && (
        <>
          <ScrollView
            showsVerticalScrollIndicator={false}
            contentContainerStyle={[styles.content, { paddingTop: top + 20 }]}
          >
            <ProfileHeader />
            <ProfileMenu />
            <View style={styles.links}>
              <TextButton underline onPress={openTermsAndConditions} textStyle={styles.link}>
                {TR(I18nConstants.TR_ACCEDE_A_LA_POLITICA_DE_PRIVACIDAD)}
              </TextButton>
              <TextButton underline onPress={openBuyConditions} textStyle={styles.link}>
                {TR(I18nConstants.TR_CONDICIONES_GENERALES_DE_COMPRA)}
              </TextButton>
            </View>
            <AppVersion />
          </ScrollView>
          <LogOutMenu />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  ground: { ...StyleSheet.absoluteFill, width: "100%", height: "100%", resizeMode: "cover" },
  content: { ...bodyColumn, paddingHorizontal: 15, paddingBottom: 20 },
  links: { alignItems: "center", gap: 15, marginTop: 25 },
  link: { textAlign: "center", fontSize: AppFontSizes.SIZE_14, lineHeight: 19 },
});
