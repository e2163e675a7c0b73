/*
 * Draws a button with one of two icons and opens the notes modal for its product. The product
 * decides whether there is a button at all, and the remarks decide only which icon it has. The
 * modal gets the product but not the remarks.
 */
import { Image, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { spoken } from "#/i18n/spokenTexts";
import { AppImages } from "#/ui/theme/AppImages";
import { Touchable } from "#/ui/widgets/Touchable";
import type { TolProduct } from "../model/TolProduct";
import { TolUtils } from "../services/TolUtils";

type Props = {
  product?: TolProduct;
  /** The note already written. */
  remarks?: string;
  style?: StyleProp<ViewStyle>;
};

/** Opens the note on how the counter is to prepare a product; nothing for products that take none. */
export function OBProductChangeNotesButton({ product, remarks, style }: Props) {
  // The product card asks the same before it draws the row around this button. The check here
  // covers owners that do not ask.
  if (!TolUtils.getInstance().haveProductNotes(product)) return null;
  // An empty string counts as no note, just like undefined: both give the plain icon.
  return (
    <Touchable
      onPress={() => navigate(EScreenConstants.OBADD_PRODUCT_NOTES_MODAL, { product })}
      accessibilityLabel={spoken("PREPARATION_NOTE")}
      style={[styles.frame, style]}
    >
      {remarks ? (
        <Image source={AppImages.IC_COMMENT_RED_DOT} style={styles.written} />
      ) : (
        <Image source={AppImages.IC_COMMENT} style={styles.icon} />
      )}
    </Touchable>
  );
}

/**
 * The icons differ in size, 27 and 34, because one carries a dot. The frame centres either, so in
 * a box sized through `style` the layout stays put when a note is written or removed.
 */
const styles = StyleSheet.create({
  frame: { alignItems: "center", justifyContent: "center" },
  icon: { width: 27, height: 27, resizeMode: "contain" },
  written: { width: 34, height: 34, resizeMode: "contain" },
});
