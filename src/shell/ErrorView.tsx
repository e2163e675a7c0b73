import { Image, ScrollView, StyleSheet, Text } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { restartApp } from "#/platform/appControl";
import { openAddress } from "#/platform/links";
import { customerServicePage } from "#/ui/format/links";
import { AppColumn } from "#/ui/layout/AppColumn";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { TextButton } from "#/ui/widgets/TextButton";

const openCustomerService = () => void openAddress(customerServicePage()).catch(() => {});

/** Takes the place of the whole app after it failed to draw. It stands outside the app's providers. */
export function ErrorView() {
  return (
    <SafeAreaProvider>
      <AppColumn>
        <OBSafeAreaView style={styles.screen}>
          <ScrollView bounces={false} contentContainerStyle={styles.message}>
            <Image source={AppImages.IC_RUVIZI_LOGO} style={styles.logo} />
            <Text style={styles.title} accessibilityRole="header">
              {TR(I18nConstants.TR_ERROR_BOUNDARY_TITLE)}
            </Text>
            <Text style={styles.body}>{TR(I18nConstants.TR_ERROR_BOUNDARY_BODY)}</Text>
          </ScrollView>
          <OBButton text={TR(I18nConstants.TR_ERROR_BOUNDARY_BUTTON)} onPress={restartApp} style={styles.button} />
          <TextButton onPress={openCustomerService}>{TR(I18nConstants.TR_ERROR_BOUNDARY_CONTACT)}</TextButton>
          <OBSafeAreaView top={false} />
        </OBSafeAreaView>
      </AppColumn>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: "center",
    paddingHorizontal: 30,
    paddingBottom: 15,
    gap: 10,
    backgroundColor: AppColors.WHITE_FFF,
  },
  message: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  logo: { width: 100, height: 100, resizeMode: "contain" },
  title: { ...textStyles.pageHeading, textAlign: "center", marginTop: 30 },
  body: { ...textStyles.body, fontFamily: AppFonts.Helvetica_Regular, textAlign: "center", marginTop: 15 },
  button: { width: "auto", minWidth: 250 },
});
