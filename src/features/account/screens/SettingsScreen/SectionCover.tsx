import { StyleSheet } from "react-native";
import { AppColors } from "#/ui/theme/AppColors";
import { LoadingView } from "#/ui/widgets/LoadingView";

/** Lies over a section, out to the screen's edges, while a change of it is being saved. */
export const SectionCover = ({ isShow }: { isShow: boolean }) => <LoadingView isShow={isShow} style={styles.cover} />;

const styles = StyleSheet.create({
  cover: { left: -15, right: -15, backgroundColor: AppColors.GREY_TRANSPARENT },
});
