import { ActivityIndicator, Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBBaseModal } from "./OBBaseModal";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    LoadingModal: { loadingParentViewStyle?: StyleProp<ViewStyle> } | undefined;
  }
}

/** A white cover with the logo that only code can take away. */
export class LoadingModal extends OBBaseModal<"LoadingModal"> {
  override onBackPressed() {}

  override renderRootContent() {
    return (
      <View style={[styles.cover, this.props.route.params?.loadingParentViewStyle]}>
        <Image source={AppImages.IC_RUVIZI_LOGO_SPLASH} style={styles.logo} />
        <ActivityIndicator size="large" color={AppColors.ORANGE_EE7128} />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  cover: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: AppColors.WHITE_FFF },
  logo: { width: 250, height: 200, resizeMode: "contain", marginTop: 50, marginBottom: 15 },
});
