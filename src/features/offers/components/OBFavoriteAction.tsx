import { useState } from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import type { FavoriteProduct } from "../model/FavoriteSelection";
import { FavoritesService } from "../services/FavoritesService";

/** Whether a choice failed as no more favourites can be chosen: the call then rejects with this text. */
export const isLimitReached = (failure: unknown) =>
  failure === TR(I18nConstants.TR_HAS_ALCANZADO_EL_LIMITE_DE_PRODUCTOS_FAVORITOS);

type Props = {
  product: FavoriteProduct;
  /** Despite its name, called with the reason whenever a change fails. */
  onMaxFavoritesReached?: (failure: unknown) => void;
  style?: StyleProp<ViewStyle>;
};

/** The heart that chooses a product as a favourite. It only changes once the service has accepted that. */
export function OBFavoriteAction({ product, onMaxFavoritesReached, style }: Props) {
  const [isLoading, setIsLoading] = useState(false);
  const { is_favourite } = product;

  async function change() {
    setIsLoading(true);
    try {
      await (is_favourite ? FavoritesService.removeFavorite(product) : FavoritesService.addFavorite(product));
    } catch (failure) {
      onMaxFavoritesReached?.(failure);
      if (isLimitReached(failure)) AnalyticsEvents.FAVORITO.LIMITE_ALCANZADO.eventTrack({ label: String(product.id) });
    }
    setIsLoading(false);
  }

  return (
    <View style={[styles.area, style]}>
      {isLoading ? (
        <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} />
      ) : (
        <OBTouchableImage
          source={is_favourite ? AppImages.IC_HEART_RED_FULL : AppImages.IC_HEART_EMPTY_GREY_STROKE}
          onPress={change}
          accessibilityLabel={spoken(is_favourite ? "DROP_FAVOURITE" : "CHOOSE_FAVOURITE")}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ area: { width: 25, height: 25, alignItems: "center", justifyContent: "center" } });
