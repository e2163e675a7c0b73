import { useState } from "react";
import { ActivityIndicator, Image, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore, useAppSelector } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { spoken } from "#/i18n/spokenTexts";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useStableCallback } from "#/ui/layout/useStableCallback";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { Touchable } from "#/ui/widgets/Touchable";
import { TargetOneEventUtils } from "../services/TargetOneEventUtils";
import { TolListUtils } from "../services/TolListUtils";

type Props = {
  product?: TolProduct;
  /** A club offer. Without a `product`, the offer's first product goes into the list. */
  offer?: CouponEntity;
  /** Replaces adding and removing. */
  onPress?: () => void;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
};

const lists = TolListUtils.getInstance();

async function remove(productId: number) {
  const { selectedList } = AppStore.getState().ShoppingListReducer;
  if (!selectedList) return;
  await lists.removeItemFromList(selectedList.id, productId);
  AnalyticsEvents.LISTAS.BORRAR_DESDE_BUSQUEDA_DENTRO_DE_LA_LISTA.eventTrack();
}

/** Puts a product into the open shopping list or takes it out. Without an open list it asks which lists to use. */
export function AddProductIntoListButton({ product, offer, onPress, loading, style }: Props) {
  // The product's id and not a flag: a long list reuses the button for another product while it scrolls.
  const [busyWith, setBusyWith] = useState<number>();
  const isActive = useAppSelector(({ ShoppingListReducer: { selectedList } }) =>
    Boolean(product && selectedList?.products.includes(product.id)),
  );
  const id = product?.id ?? (Number(offer?.products?.[0]?.id) || undefined);

  const add = (productId: number) =>
    lists.addItemIntoList(
      { id: productId, remarks: "", quantity: product?.priceData?.minimumUnit || 1, trackingFields: {} },
      () => offer && TargetOneEventUtils.getInstance().trackAddToFavourites(offer),
    );

  function press() {
    if (!isUserLogged()) return navigate(EModalConstants.REGISTRATION_REQUIRED_MODAL);
    if (onPress) return onPress();
    if (!id) return;
    setBusyWith(id);
    (isActive ? remove(id) : add(id))
      .catch(DialogUtils.showGeneralConnectionErrorModal)
      .finally(() => setBusyWith((latest) => (latest === id ? undefined : latest)));
  }

  const stablePress = useStableCallback(press);
  const isBusy = loading || (id !== undefined && busyWith === id);
  return (
    <Touchable
      disabled={isBusy}
      onPress={stablePress}
      hitSlop={7}
      accessibilityLabel={spoken(isActive ? "REMOVE_FROM_LIST" : "ADD_TO_LIST")}
      style={[styles.area, style]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={AppColors.ORANGE_EE7128} />
      ) : (
        <Image source={isActive ? AppImages.IC_DELETE_FROM_LIST : AppImages.IC_ADD_INTO_LIST} style={styles.icon} />
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  area: { width: 30, height: 30, alignItems: "center", justifyContent: "center" },
  icon: { width: 30, height: 30 },
});
