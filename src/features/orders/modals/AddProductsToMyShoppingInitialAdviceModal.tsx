import { useState } from "react";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { whileLoading } from "#/core/state/whileLoading";
import { ApModeService } from "#/features/cart/services/ApModeService";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppImages } from "#/ui/theme/AppImages";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";
import type { MyShoppingOrderDetail } from "../model/MyShoppingOrderDetail";
import { AdviceModalTemplate, DotList, OrderDeliveryDetails } from "./AdviceModalTemplate";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    AddProductsToMyShoppingInitialAdviceModal: { order: MyShoppingOrder; orderDetails: MyShoppingOrderDetail };
  }
}

/** Says what becomes of the cart, and opens the store for a placed order. */
export function AddProductsToMyShoppingInitialAdviceModal({
  route,
}: ScreenProps<"AddProductsToMyShoppingInitialAdviceModal">) {
  const { order, orderDetails } = route.params;
  const [isLoading, setIsLoading] = useState(false);

  async function start() {
    setIsLoading(true);
    try {
      await whileLoading(() => ApModeService.getInstance().activateApMode(orderDetails, order), false);
      navigate(EScreenConstants.MY_SHOPPING_APP_PRODUCTS_STORE_SCREEN);
    } catch (failure) {
      setIsLoading(false);
      if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
      DialogUtils.showErrorDialog(TR(I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET));
    }
  }

  return (
    <OBModalWrapper>
      <AdviceModalTemplate
        icon={AppImages.IC_INFO_CIRCLE}
        title={TR(I18nConstants.TR_VAS_A_ANYADIR_PRODUCTOS_A_TU_PEDIDO_X, orderDetails.order.orderId)}
        onPress={start}
        isLoading={isLoading}
      >
        <OrderDeliveryDetails order={order} />
        <DotList
          title={TR(I18nConstants.TR_ANTES_DE_CONTINUAR_NECESITAS_SABER_QUE)}
          items={[
            TR(I18nConstants.TR_A_PARTIR_DE_ESTE_MOMENTO_PODRAS_BUSCAR_Y_ANYADIR_PRODUCTOS_A_TU_CARRITO),
            TR(I18nConstants.TR_LOS_GASTOS_DE_PREPARACION_Y_ENVIO_NO_SE_VOLVERAN_A_COBRAR),
            TR(I18nConstants.TR_SI_TIENES_PRODUCTOS_PREVIAMENTE_ANYADIDOS_A_TU_CARRITO_ESTOS_SE_ELIMINARAN),
          ]}
        />
      </AdviceModalTemplate>
    </OBModalWrapper>
  );
}
