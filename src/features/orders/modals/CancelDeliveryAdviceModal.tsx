import { useState } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { whileLoading } from "#/core/state/whileLoading";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppImages } from "#/ui/theme/AppImages";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";
import { TOLMyShoppingsService } from "../services/TOLMyShoppingsService";
import { AdviceModalTemplate, DotList, OrderDeliveryDetails } from "./AdviceModalTemplate";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    CancelDeliveryAdviceModal: { order: MyShoppingOrder };
  }
}

/** Says what a cancellation means, and cancels the order. */
export function CancelDeliveryAdviceModal({ route }: ScreenProps<"CancelDeliveryAdviceModal">) {
  const { order } = route.params;
  const { orderId } = order.order;
  const [isLoading, setIsLoading] = useState(false);

  async function cancel() {
    setIsLoading(true);
    try {
      await whileLoading(() => TOLMyShoppingsService.getInstance().cancelOrder(orderId), false);
      navigate(EScreenConstants.MY_SHOPPING_LIST_SCREEN);
      DialogUtils.showDialog(TR(I18nConstants.TR_PEDIDO_CANCELADO_CORRECTAMENTE));
    } catch (failure) {
      setIsLoading(false);
      DialogUtils.showGeneralConnectionErrorModal(failure);
    }
  }

  return (
    <OBModalWrapper>
      <AdviceModalTemplate
        icon={AppImages.IC_INFO_CIRCLE}
        title={TR(I18nConstants.TR_CANCELACION_DEL_PEDIDO_X, orderId)}
        onPress={cancel}
        isLoading={isLoading}
      >
        <OrderDeliveryDetails order={order} />
        <DotList
          title={TR(I18nConstants.TR_ANTES_DE_CONTINUAR_NECESITAS_SABER_QUE)}
          items={[
            TR(I18nConstants.TR_EL_PEDIDO_SE_CANCELARA),
            TR(I18nConstants.TR_EL_IMPORTE_DE_LA_COMPRA_DE_DESBLOQUEARA_DE_TU_CUENTA),
            TR(I18nConstants.TR_SE_ERES_SOCIO_CLIENTE_SE_REACTIVARAN_LOS_CUPONES_Y_DESCUENTOS_UTILIZADOS),
          ]}
        />
      </AdviceModalTemplate>
    </OBModalWrapper>
  );
}
