import { StyleSheet, View } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { AppColors } from "../theme/AppColors";
import { AppImages } from "../theme/AppImages";
import { OBSearchTextField } from "./OBSearchTextField";
import { OBTouchableImage } from "./OBTouchableImage";

type Props = {
  searchPlaceholder: string;
  searchText: string;
  onSearchTextChange: (text: string) => void;
  onSubmitSearchText?: () => void;
  /** The button that clears the text. */
  onPressRightImage: () => void;
};

/** The head of a screen on which something is searched for. */
export function SearchToolbar({ searchText, ...field }: Props) {
  return (
    <View style={styles.row}>
      <OBTouchableImage source={AppImages.IC_ARROW_TO_LEFT} onPress={goBack} style={styles.arrow} />
      <View style={styles.field}>
        <OBSearchTextField {...field} searchText={searchText} haveRightImage={searchText !== ""} autoFocus={false} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 15, paddingTop: 15, paddingHorizontal: 15 },
  arrow: { width: 25, height: 25, tintColor: AppColors.ORANGE_F8951D },
  field: { flex: 1 },
});
