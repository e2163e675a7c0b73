import { StyleSheet } from "react-native";
import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { TopMenuToolbar } from "#/ui/widgets/TopMenuToolbar";
import { useHaveProductsInShoppingCar, useProductsNeedNotesInCar } from "../../hooks/cartSelectors";
import { MenuRowCreateList, MenuRowRemoveItemsCar, MenuRowShowDelivery } from "./cartMenuRows";
import { WarningBoxWithBigIcon } from "./WarningBoxWithBigIcon";

type Props = {
  selectedAddress?: TolDeliveryAddress | null;
  /** Covers the screen while the cart is emptied. */
  changeOnRemoveItemsLoading: (isOn: boolean) => void;
};

/** The head of the cart, with its menu. */
export function ShoppingCarHeader({ selectedAddress, changeOnRemoveItemsLoading }: Props) {
  const hasProducts = useHaveProductsInShoppingCar();
  const menu = [
    hasProducts && MenuRowRemoveItemsCar(changeOnRemoveItemsLoading),
    hasProducts && MenuRowCreateList(),
    MenuRowShowDelivery(!!selectedAddress),
  ];
  return (
    <TopMenuToolbar
      title={TR(I18nConstants.TR_CARRITO)}
      rightComponent={() => <OBAppPopupMenu buttons={menu} triggerWrapper={styles.trigger} />}
    />
  );
}

/** Reminds the member of what the counters still have to be told. */
export function NeededNotesWarning() {
  if (!useProductsNeedNotesInCar().length) return null;
  return (
    <WarningBoxWithBigIcon
      title={TR(I18nConstants.TR_TIENES_PRODUCTOS_AL_CORTE_EN_TU_PEDIDO)}
      body={TR(I18nConstants.TR_POR_FAVOR_COMPRUEBA_QUE_NOS_HAS_INDICADO_COMO_PREPARARTE_EL_PRODUCTO)}
      icon={AppImages.IC_COMMENT}
      style={styles.warning}
    />
  );
}

const styles = StyleSheet.create({
  trigger: { width: 24 },
  warning: { borderRadius: 0 },
});
