/*
 * Shows an unavailable product, faded, with a button to delete it and, if the caller supports it,
 * one to look for alternatives. Deleting takes two calls in order: first the product is removed,
 * then the stored cart is refreshed. The card does not hide itself; it goes when its parent draws
 * a cart that no longer lists the item. Until the calls have ended, isLoading marks the card as
 * busy.
 */
import { useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { BaseCard } from "#/ui/widgets/BaseCard";
import { BorderedButton } from "#/ui/widgets/BorderedButton";
import { OBImage } from "#/ui/widgets/OBImage";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import type { TolNotPurchasableItem } from "../model/TolShoppingCart";
import { refreshShoppingCart } from "../services/storedCart";
import { asUserDeleteNotPurchasableProduct } from "../use-cases/goneProducts";

type Props = {
  data: TolNotPurchasableItem;
  /** Without it the card offers no alternatives. */
  onPressSeeAlternatives?: (item: TolNotPurchasableItem) => void;
};

/** A product in the cart that can no longer be bought. */
export function NotPurchasableCartCard({ data, onPressSeeAlternatives }: Props) {
  const { id, description, imageURL, brand } = data;
  const [isLoading, setIsLoading] = useState(false);
  const nameLines = useLines(1);

  async function remove() {
    setIsLoading(true);
    try {
      await asUserDeleteNotPurchasableProduct(id);
      // A failed refresh has its own catch, because the deletion has already succeeded by then.
      // Without it the outer catch would tell the member that the product could not be deleted.
      await refreshShoppingCart().catch(() => {});
    } catch (failure) {
      // The rejected value is compared directly with the code, so it has to be the code itself and
      // not an Error that wraps it. In this case the card shows no dialog and stays in its loading
      // state.
      if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
      DialogUtils.showErrorDialog(TR(I18nConstants.TR_ERROR_NO_HA_SIGO_POSIBLE_ELIMINAR_EL_PRODUCTO_NO_DISPONIBLE));
    }
    // Reached after a success and after the error dialog alike, so that a failed deletion can be
    // tried again.
    setIsLoading(false);
  }

  // A product without a brand gets a non-breaking space in its place, which keeps the height of
  // that line. The name of the product is part of the delete button's spoken label, since several
  // of these cards can stand in one list.
  return (
    <BaseCard loading={isLoading} style={styles.card}>
      <OBImage source={{ uri: imageURL }} resizeMode="contain" style={styles.picture} />
      <View style={styles.column}>
        <Text style={styles.description} numberOfLines={nameLines}>
          {description}
        </Text>
        <Text style={styles.brand} numberOfLines={1}>
          {brand?.name || "\u00A0"}
        </Text>
        {onPressSeeAlternatives && (
          <BorderedButton
            text={TR(I18nConstants.TR_VER_ALTERNATIVAS)}
            onPress={() => onPressSeeAlternatives(data)}
            style={styles.button}
            borderStyle={styles.buttonBorder}
          />
        )}
      </View>
      <OBTouchableImage
        source={AppImages.IC_DELETE}
        accessibilityLabel={`${TR(I18nConstants.TR_ELIMINAR)} ${description}`}
        onPress={remove}
        style={styles.delete}
      />
    </BaseCard>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "flex-start", gap: 12, padding: 12, paddingLeft: 10 },
  picture: { width: 65, height: 65, marginTop: 4, opacity: 0.5 },
  column: { flex: 1 },
  description: { ...textStyles.cartProductName, opacity: 0.5 },
  brand: { ...textStyles.small, color: AppColors.TEXT_9997A2 },
  button: { flex: 0, alignSelf: "flex-start", marginTop: 8, marginRight: 0 },
  buttonBorder: { height: 41, paddingVertical: 0, paddingHorizontal: 22 },
  delete: { tintColor: AppColors.ORANGE_F8951D },
});
