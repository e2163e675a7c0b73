import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { OBSwitch } from "#/ui/widgets/OBSwitch";
import { useIsContactAllowInPurchase, useUserTolPhone } from "../../hooks/checkoutChoices";
import { SummaryCard } from "./SummaryCard";

function changePermission(isActive: boolean) {
  AnalyticsEvents.CHECKOUT.CAMBIAR_TIPO_CONTACTO.eventTrack();
  AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeContactPermissionState({ isActive }));
}

/** Whether the store may call about the order, and on which phone. */
export function BuySummaryContactSection() {
  const isContactAllow = useIsContactAllowInPurchase();
  const phone = useUserTolPhone();
  const title = TR(I18nConstants.TR_CONTACTO);
  return (
    <SummaryCard
      image={AppImages.IC_PHONE}
      title={title}
      buttonComponent={<OBSwitch value={isContactAllow} onValueChange={changePermission} accessibilityLabel={title} />}
      centralText={TR(
        I18nConstants.TR_SI_TENEMOS_ALGUNA_DUDA_CON_TU_PEDIDO_QUIERES_QUE_NOS_PONGAMOS_EN_CONTACTO_CONTIGO,
      )}
      bottomSection={[
        {
          title: TR(I18nConstants.TR_TELEFONO_DE_CONTACTO),
          subTitle: phone,
          buttonText: TR(I18nConstants.TR_EDITAR),
          buttonOnPress: () => navigate(EModalConstants.CONTACT_DATA_FOR_SHOPPING_MODAL),
        },
      ]}
    />
  );
}
