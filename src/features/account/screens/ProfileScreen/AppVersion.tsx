import { useRef } from "react";
import { StyleSheet, Text } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { BuildConfig } from "#/platform/buildConfig";
import { notifyError } from "#/platform/crashReporter";
import { useHiddenDeviceId } from "#/ui/layout/useHiddenDeviceId";
import { textStyles } from "#/ui/theme/textStyles";

const TAPS_BEFORE_ID = 10;

/**
 * The app's version. After many taps, more than anybody makes by chance, it shows the device's id, and each tap sends a
 * test report.
 */
export function AppVersion() {
  const { deviceId, onTap } = useHiddenDeviceId(TAPS_BEFORE_ID + 1);
  const taps = useRef(0);

  function tap() {
    onTap();
    taps.current += 1;
    if (taps.current > TAPS_BEFORE_ID) notifyError(new Error("Test"));
  }

  return (
    <>
      <Text onPress={tap} suppressHighlighting style={[styles.line, styles.version]}>
        {TR(I18nConstants.TR_VERSION_X, BuildConfig.APP_BUNDLE_VERSION_NAME)}
      </Text>
      {!!deviceId && (
        <Text selectable style={styles.line}>
          {deviceId}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { ...textStyles.caption, textAlign: "center" },
  version: { marginTop: 10, paddingVertical: 5 },
});
