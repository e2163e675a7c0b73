import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, isInMainStack, navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { ApModeService } from "#/features/cart/services/ApModeService";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { OptionSelectionModalTemplate } from "#/ui/modals/OptionSelectionModalTemplate";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /**
     * `leave` goes on to where the member was going when the question came up. Without it they get back to the order's
     * details if these are open, or else to the home tabs.
     */
    AddProductExitSectionModal: { leave?: () => void } | undefined;
  }
}

/** Leads to the products that were chosen for the placed order. */
export const AddProductsToMyShoppingConfirmUpdate = () => (
  <OBModalWrapper>
    <OptionSelectionModalTemplate
      title={TR(I18nConstants.TR_FINALIZAR_PEDIDO)}
      body={TR(I18nConstants.TR_QUIERES_ANYADIR_AL_PEDIDO_LOS_PRODUCTOS_SELECCIONADOS)}
      textButtonLeft={TR(I18nConstants.TR_CANCELAR)}
      onPressButtonLeft={goBack}
      textButtonRight={TR(I18nConstants.TR_ANYADIR_AL_PEDIDO)}
      onPressButtonRight={() => navigate(EScreenConstants.MY_SHOPPING_ADD_PRODUCTS_CAR_SCREEN)}
    />
  </OBModalWrapper>
);

/** Warns that the products chosen for the placed order will be lost, and ends the adding. */
export function AddProductExitSectionModal({ route: { params } }: ScreenProps<"AddProductExitSectionModal">) {
  const mode = useAppModeOrder();

  function exit() {
    if (!mode) return;
    ApModeService.getInstance()
      .desactivateApMode()
      .catch(() => {});
    const { order, orderDetails: orderDetail } = mode;
    if (params?.leave) params.leave();
    else if (isInMainStack(EScreenConstants.MY_SHOPPING_DETAIL_SCREEN))
      navigate(EScreenConstants.MY_SHOPPING_DETAIL_SCREEN, { orderDetail, order });
    else navigate(EScreenConstants.HOME_TAB_STACK);
  }

  return (
    <OBModalWrapper>
      <OptionSelectionModalTemplate
        title={TR(I18nConstants.TR_DESEAS_SALIR_DEL_PROCESO_PARA_ANYADIR_PRODUCTOS_A_TU_PEDIDO)}
        body={TR(I18nConstants.TR_AL_SALIR_TODOS_LOS_PRODUCTOS_ANYADIDOS_SE_BORRARAN)}
        textButtonLeft={TR(I18nConstants.TR_CONTINUAR)}
        onPressButtonLeft={goBack}
        textButtonRight={TR(I18nConstants.TR_SALIR)}
        onPressButtonRight={exit}
      />
    </OBModalWrapper>
  );
}
