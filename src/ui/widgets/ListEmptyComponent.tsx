import {
  ActivityIndicator,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";

type Props = {
  /** A spinner takes the place of the whole message. */
  isLoading?: boolean;
  /** Tells of the failure in place of `title` and `body`. */
  hasFailed?: boolean;
  image?: ImageSourcePropType;
  title?: string;
  body?: string;
  bodyStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
};

/** What a list shows while it loads for the first time, or when it holds nothing. */
export function ListEmptyComponent({
  isLoading,
  hasFailed,
  image = AppImages.IC_LIST_EMPTY,
  title,
  body,
  bodyStyle,
  style,
}: Props) {
  if (isLoading) {
    return (
      <View style={styles.loading}>
        <ActivityIndicator size="large" color={AppColors.ORANGE_EE7128} />
      </View>
    );
  }
  return (
    <View style={[styles.message, style]}>
      <Image source={image} style={styles.image} />
      <Text style={styles.title}>{hasFailed ? TR(I18nConstants.TR_ERROR_AL_CARGAR) : title}</Text>
      {!!body && !hasFailed && <Text style={[styles.body, bodyStyle]}>{body}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: "center", justifyContent: "center" },
  message: { flexGrow: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 15 },
  image: { width: 100, height: 100, resizeMode: "contain" },
  title: { ...textStyles.sectionTitle, marginTop: 15, textAlign: "center", color: AppColors.TEXT_9997A2 },
  body: {
    ...textStyles.body,
    marginTop: 15,
    textAlign: "center",
    fontFamily: AppFonts.Nunito_Extra_Bold,
    color: AppColors.TEXT_565466,
  },
});
