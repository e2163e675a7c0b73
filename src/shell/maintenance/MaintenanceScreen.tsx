import { useEffect } from "react";
import { Image, ScrollView, StyleSheet, Text } from "react-native";
import { MaintenanceService } from "#/core/maintenance/MaintenanceService";
import { useAppSelector } from "#/core/state/AppStore";
import { I18nUtils } from "#/i18n/I18nUtils";
import { keepTapsForRestart } from "#/platform/links";
import { useHiddenDeviceId } from "#/ui/layout/useHiddenDeviceId";
import { TapArea } from "#/ui/modals/TapArea";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";

/** All that there is of the app while it is closed for this device. */
export function MaintenanceScreen() {
  const { maintenanceEs, maintenanceVa } = useAppSelector(({ GeneralReducer }) => GeneralReducer.maintenanceData);
  const { deviceId, onTap } = useHiddenDeviceId();

  useEffect(() => MaintenanceService.getInstance().setStateListener(), []);
  useEffect(keepTapsForRestart, []);

  return (
    <OBSafeAreaView style={styles.screen}>
      <ScrollView bounces={false} contentContainerStyle={styles.message}>
        <Image source={AppImages.IC_RUVIZI_LOGO} style={styles.logo} />
        <TapArea onTap={onTap}>
          <Text style={styles.text}>{I18nUtils.isValenciano() ? maintenanceVa : maintenanceEs}</Text>
        </TapArea>
      </ScrollView>
      {!!deviceId && <Text style={styles.deviceId}>{deviceId}</Text>}
      <OBSafeAreaView top={false} />
    </OBSafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 15, backgroundColor: AppColors.WHITE_FFF },
  message: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: 25 },
  logo: { width: 80, height: 80, resizeMode: "contain" },
  text: { ...textStyles.body, fontSize: 18, lineHeight: 26, textAlign: "center" },
  deviceId: { ...textStyles.caption, fontFamily: AppFonts.Nunito_Light, textAlign: "center", marginBottom: 15 },
});
