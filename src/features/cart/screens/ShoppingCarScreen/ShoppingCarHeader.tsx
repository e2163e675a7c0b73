import { StyleSheet } from "react-native";
import type { TolDeliveryAddress } from "#/features/delivery/model/TolDeliveryAddress";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { MenuToolbar } from "#/ui/widgets/MenuToolbar";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { useHaveProductsInShoppingCar, useProductsNeedNotesInCar } from "../../hooks/cartSelectors";
import { MenuRowCreateList, MenuRowRemoveItemsCar, MenuRowShowDelivery } from "./cartMenuRows";
import { WarningBoxWithBigIcon } from "./WarningBoxWithBigIcon";

type Props = {
  selectedAddress?: TolDeliveryAddress | null;
  /** Covers the screen while the cart is emptied. */
  changeOnRemoveItemsLoading: (isOn: boolean) => void;
};

/** The head of the cart: its menu, and what the counters still have to be told. */
export function ShoppingCarHeader({ selectedAddress, changeOnRemoveItemsLoading }: Props) {
  const hasProducts = useHaveProductsInShoppingCar();
  const needsNotes = useProductsNeedNotesInCar().length > 0;
  const menu = [
    hasProducts && MenuRowRemoveItemsCar(changeOnRemoveItemsLoading),
    hasProducts && MenuRowCreateList(),
    MenuRowShowDelivery(!!selectedAddress),
  ];
  return (
    <OBSafeAreaView style={styles.ground}>
      <MenuToolbar
        title={TR(I18nConstants.TR_CARRITO)}
        showSubTitleSpace={false}
        rightComponent={() => <OBAppPopupMenu buttons={menu} triggerWrapper={styles.trigger} />}
        style={styles.toolbar}
      />
      {needsNotes && (
        <WarningBoxWithBigIcon
          title={TR(I18nConstants.TR_TIENES_PRODUCTOS_AL_CORTE_EN_TU_PEDIDO)}
          body={TR(I18nConstants.TR_POR_FAVOR_COMPRUEBA_QUE_NOS_HAS_INDICADO_COMO_PREPARARTE_EL_PRODUCTO)}
          icon={AppImages.IC_COMMENT}
          style={styles.warning}
        />
      )}
    </OBSafeAreaView>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: AppColors.WHITE_FFF },
  toolbar: { height: 55, justifyContent: "center", paddingTop: 0 },
  trigger: { width: 24 },
  warning: { borderRadius: 0 },
});
