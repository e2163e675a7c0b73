import { useEffect } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import { useAppSelector } from "#/core/state/AppStore";
import { onBackButton } from "#/platform/backButton";
import { AppColors } from "#/ui/theme/AppColors";
import { AboveModals } from "./AboveModals";
import { TopLayer } from "./TopLayer";

/** Blocks the whole app while something runs that must not be disturbed. */
export function BlockNavigationIfLoading() {
  const { appIsLoading, showLoading } = useAppSelector((state) => state.AppLoadingReducer);

  useEffect(() => (appIsLoading ? onBackButton(() => true) : undefined), [appIsLoading]);

  if (!appIsLoading) return null;
  return (
    <AboveModals>
      <TopLayer style={[styles.layer, showLoading && styles.veil]}>
        {showLoading && <ActivityIndicator size="large" color={AppColors.ORANGE_EE7128} />}
      </TopLayer>
    </AboveModals>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: "center", justifyContent: "center" },
  veil: { backgroundColor: AppColors.WHITE_FFFFFF_A7F },
});
