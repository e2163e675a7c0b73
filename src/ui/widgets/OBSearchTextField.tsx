import type { Ref } from "react";
import { Image, StyleSheet, TextInput, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "../theme/AppColors";
import { AppFontSizes } from "../theme/AppFontSizes";
import { AppFonts } from "../theme/AppFonts";
import { AppImages } from "../theme/AppImages";
import { OBTouchableImage } from "./OBTouchableImage";
import type { ToolbarSearchFieldProps } from "./toolbarSearchField";

type Props = ToolbarSearchFieldProps & {
  /** Shows the button that clears the text, which is up to the caller. */
  haveRightImage?: boolean;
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
  style,
}: Props) {
  return (
    <View style={[styles.bar, style]}>
      <Image source={AppImages.IC_SEARCH} style={styles.magnifier} />
      <TextInput
        ref={ref as Ref<TextInput>}
        value={searchText}
        placeholder={searchPlaceholder}
        placeholderTextColor={AppColors.TEXT_6C6A7C}
        accessibilityLabel={searchPlaceholder}
        onChangeText={onSearchTextChange}
        onSubmitEditing={onSubmitSearchText}
        returnKeyType="search"
        returnKeyLabel={TR(I18nConstants.TR_BUSCAR)}
        autoFocus={autoFocus}
        style={styles.input}
      />
      {haveRightImage && (
        <OBTouchableImage source={AppImages.IC_CLOSE} onPress={onPressRightImage} style={styles.cross} />
      )}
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
  magnifier: { width: 24, height: 24, resizeMode: "contain", tintColor: AppColors.TEXT_8E8E9A },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: "stretch",
    padding: 0,
    fontFamily: AppFonts.Nunito_Bold,
    fontSize: AppFontSizes.SIZE_16,
    color: AppColors.TEXT_3A3A41,
    includeFontPadding: false,
    outlineWidth: 0,
  },
  cross: { width: 12, height: 12, tintColor: AppColors.ORANGE_F8951D },
});
