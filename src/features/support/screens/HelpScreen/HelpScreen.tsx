import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { AppWebView } from "#/platform/AppWebView";
import { BuildConfig } from "#/platform/buildConfig";
import { AppColors } from "#/ui/theme/AppColors";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TaskGetVideoTutorials } from "../../api/TaskGetVideoTutorials";

/** The help pages of the chain's web site. */
export function HelpScreen() {
  useEffect(() => {
    // The page shows the videos by itself; their list is kept on the device.
    new TaskGetVideoTutorials().executeAsPromise().catch(() => {});
  }, []);

  return (
    <View style={styles.screen}>
      <OBToolbar title="" />
      <AppWebView source={{ uri: BuildConfig.URL_HELP_SECTION }} showsVerticalScrollIndicator={false} />
      <OBSafeAreaView top={false} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF } });
