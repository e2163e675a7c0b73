import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import type { PopupMenuButton } from "#/ui/widgets/OBAppPopupMenu";
import { removeAllItems } from "../../services/storedCart";

/** Empties the cart once the member has confirmed it. */
export const MenuRowRemoveItemsCar = (changeOnRemoveItemsLoading: (isOn: boolean) => void): PopupMenuButton => ({
  text: TR(I18nConstants.TR_VACIAR_CARRO),
  onPress() {
    async function empty() {
      goBack();
      changeOnRemoveItemsLoading(true);
      const removal = removeAllItems();
      AnalyticsEvents.CARRITO.MENU_VACIAR_CARRITO.eventTrack();
      await removal.catch((failure) => {
        if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
        DialogUtils.showDialog(TR(I18nConstants.TR_NO_SE_HA_PODIDO_BORRAR_LA_LISTA_DE_LA_COMPRA));
      });
      changeOnRemoveItemsLoading(false);
    }
    DialogUtils.showCompleteDialog(TR(I18nConstants.TR_ESTAS_SEGURO_DE_QUERER_VACIAR_EL_CARRITO), empty);
  },
});

/** Makes a shopping list of the cart. */
export const MenuRowCreateList = (): PopupMenuButton => ({
  text: TR(I18nConstants.TR_CREAR_LISTA),
  onPress() {
    const cart = AppStore.getState().ShoppingCarReducer.selectedProducts;
    if (!cart) return;
    const initialProducts = (cart.productsData?.products ?? []).map(({ product, quantityData }) => ({
      id: product.id,
      remarks: product.remarks || "",
      quantity: quantityData.quantity,
    }));
    navigate(EScreenConstants.ADD_NEW_LIST_SCREEN, { editMode: false, initialProducts });
    AnalyticsEvents.LISTAS.CREAR_NUEVA_LISTA_DESDE_CARRITO.eventTrack();
  },
});

/** Shows when the store delivers, which depends on the address. */
export const MenuRowShowDelivery = (hasAddress: boolean): PopupMenuButton => ({
  text: TR(I18nConstants.TR_VER_HORARIOS_DE_ENTREGA),
  onPress() {
    if (hasAddress) return navigate(EScreenConstants.DELIVERY_SCHEDULES_SCREEN, { onlyShowSchedules: true });
    DialogUtils.showNotificationDialog(
      TR(I18nConstants.TR_SELECCIONE_UNA_DIRECCION_DE_ENTREGA),
      TR(I18nConstants.TR_ES_NECESARIO_SELECCIONES_UNA_DIRECCION_DE_ENTREGA_PARA_PODER_MOSTRAR_LOS_HORARIOS),
      () => navigate(EScreenConstants.MY_DIRECTIONS_LIST_SCREEN),
      TR(I18nConstants.TR_SELECCIONAR),
    );
  },
});
