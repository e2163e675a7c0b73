import { type ComponentProps, useState } from "react";
import { StyleSheet } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBSearchTextField } from "#/ui/widgets/OBSearchTextField";
import { Placeholder } from "./Placeholder";
import { OBScannerButton, SpeechToTextButton } from "./SearchFieldButtons";

type Props = Omit<ComponentProps<typeof OBSearchTextField>, "hint" | "buttons" | "onBlur"> & {
  /** Shows examples in the empty field. A bar that takes no text always shows them. */
  dynamicPlaceholder?: boolean;
  /** The buttons that search by voice and by barcode; the one that clears the text takes their place. */
  showVoidSearch?: boolean;
  showBarcode?: boolean;
};

/** The search bar for products. */
export function StoreSearchField({ dynamicPlaceholder, showVoidSearch, showBarcode, ...field }: Props) {
  const { searchText, searchPlaceholder, haveRightImage = true, onTouchContainer, onSearchTextChange } = field;
  const [isFocused, setIsFocused] = useState(false);
  const hasExamples = !!onTouchContainer || dynamicPlaceholder;
  const examples = !isFocused && !searchText && (
    <Placeholder fixedTextStyle={styles.example} dynamicTextStyle={[styles.example, styles.rest]} />
  );
  return (
    <OBSearchTextField
      {...field}
      searchPlaceholder={searchPlaceholder ?? TR(I18nConstants.TR_BUSCAR_PRODUCTOS)}
      onFocus={() => {
        setIsFocused(true);
        field.onFocus?.();
      }}
      onBlur={() => setIsFocused(false)}
      hint={hasExamples ? examples || null : undefined}
      buttons={
        !haveRightImage && (
          <>
            {showVoidSearch && <SpeechToTextButton onChangeText={onSearchTextChange} />}
            {showBarcode && <OBScannerButton imageSource={AppImages.IC_BARCODE} imageStyle={styles.barcode} />}
          </>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  example: { ...textStyles.rowLabel, color: AppColors.TEXT_8E8E9A },
  rest: { flex: 1 },
  barcode: { width: 24, height: 24 },
});
