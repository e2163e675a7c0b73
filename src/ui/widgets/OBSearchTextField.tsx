import type { ReactNode, Ref } from "react";
import { Image, type StyleProp, StyleSheet, Text, TextInput, View, type ViewStyle } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { textStyles } from "#/ui/theme/textStyles";
import { AppColors } from "../theme/AppColors";
import { AppFontSizes } from "../theme/AppFontSizes";
import { AppFonts } from "../theme/AppFonts";
import { AppImages } from "../theme/AppImages";
import { OBTouchableImage } from "./OBTouchableImage";
import { Touchable } from "./Touchable";

type Props = {
  ref?: Ref<TextInput>;
  searchText?: string;
  searchPlaceholder?: string;
  onSearchTextChange?: (text: string) => void;
  onSubmitSearchText?: () => void;
  /** Shows the button that clears the text, which is up to the caller. */
  haveRightImage?: boolean;
  onPressRightImage?: () => void;
  autoFocus?: boolean;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Takes no text: a touch anywhere on the bar calls this. */
  onTouchContainer?: () => void;
  /** Lies where the text would stand, in place of `searchPlaceholder`; with null nothing does. */
  hint?: ReactNode;
  /** Further buttons at the right end. */
  buttons?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** The app's search bar. */
export function OBSearchTextField({
  ref,
  searchText,
  searchPlaceholder,
  onSearchTextChange,
  onSubmitSearchText,
  haveRightImage = true,
  onPressRightImage,
  autoFocus = true,
  onFocus,
  onBlur,
  onTouchContainer,
  hint,
  buttons,
  style,
}: Props) {
  const placeholder = hint === undefined ? searchPlaceholder : undefined;
  return (
    <View style={[styles.bar, style]}>
      {/* Behind the rest: a button takes no other buttons into it. */}
      {onTouchContainer && (
        <Touchable onPress={onTouchContainer} accessibilityLabel={searchPlaceholder} style={StyleSheet.absoluteFill} />
      )}
      <Image source={AppImages.IC_SEARCH} style={styles.magnifier} />
      {onTouchContainer ? (
        <View style={[styles.middle, styles.untouched]} aria-hidden>
          {hint ?? (
            <Text style={styles.placeholder} numberOfLines={1}>
              {searchText || searchPlaceholder}
            </Text>
          )}
        </View>
      ) : (
        <View style={styles.middle}>
          <TextInput
            ref={ref}
            value={searchText}
            placeholder={placeholder}
            placeholderTextColor={AppColors.TEXT_6C6A7C}
            accessibilityLabel={searchPlaceholder}
            onChangeText={onSearchTextChange}
            onSubmitEditing={onSubmitSearchText}
            returnKeyType="search"
            returnKeyLabel={TR(I18nConstants.TR_BUSCAR)}
            autoFocus={autoFocus}
            onFocus={onFocus}
            onBlur={onBlur}
            style={styles.input}
          />
          {!!hint && (
            <View style={[styles.hint, styles.untouched]} aria-hidden>
              {hint}
            </View>
          )}
        </View>
      )}
      {haveRightImage && !onTouchContainer && (
        <OBTouchableImage
          source={AppImages.IC_CLOSE}
          onPress={onPressRightImage}
          accessibilityLabel={spoken("CLEAR_TEXT")}
          style={styles.cross}
        />
      )}
      {buttons}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: AppColors.GREY_F2F2F2,
  },
  magnifier: {
    width: 24,
    height: 24,
    resizeMode: "contain",
    tintColor: AppColors.TEXT_8E8E9A,
    pointerEvents: "none",
  },
  middle: { flex: 1, minWidth: 0, alignSelf: "stretch", justifyContent: "center" },
  untouched: { pointerEvents: "none" },
  hint: { ...StyleSheet.absoluteFill, justifyContent: "center" },
  input: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_16,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
    outlineWidth: 0,
  },
  placeholder: { ...textStyles.rowLabel, color: AppColors.TEXT_6C6A7C },
  cross: { width: 12, height: 12, tintColor: AppColors.ORANGE_F8951D },
});
