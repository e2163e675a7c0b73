import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { InfoModalTemplate } from "#/ui/modals/InfoModalTemplate";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppImages } from "#/ui/theme/AppImages";
import type { OrderActionError } from "../services/TOLMyShoppingsService";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    MyShoppingActionsErrorModal: Partial<OrderActionError>;
  }
}

/** Why the online store does not change an order. */
export const MyShoppingActionsErrorModal = ({ route: { params } }: ScreenProps<"MyShoppingActionsErrorModal">) => (
  <OBModalWrapper>
    <InfoModalTemplate
      image={AppImages.IC_SHOPPING_CAR}
      title={params.title}
      body={params.message}
      textButton={TR(I18nConstants.TR_OK)}
      onPress={goBack}
    />
  </OBModalWrapper>
);
