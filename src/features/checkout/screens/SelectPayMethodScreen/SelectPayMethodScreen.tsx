import { View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { OBButton } from "#/ui/widgets/OBButton";
import { TopMenuToolbar } from "#/ui/widgets/TopMenuToolbar";
import type { TolPaymentMethod, TolUserCard } from "../../model/payment";
import { SelectCreditCardPayMethodItem } from "./SelectCreditCardPayMethodItem";
import { SelectPayMethodListFooter } from "./SelectPayMethodListFooter";
import { useSelectPayMethodController } from "./useSelectPayMethodController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** If one of the lists is empty, the screen loads it. */
    SelectPayMethodScreen: {
      userCards: TolUserCard[];
      paymentsMethods: TolPaymentMethod[];
      onDeleteCard?: (card: TolUserCard) => void;
    };
  }
}

/** How the order is to be paid: with a stored card, a new bank card or the chain's own card. */
export function SelectPayMethodScreen({ route: { params } }: ScreenProps<"SelectPayMethodScreen">) {
  const controller = useSelectPayMethodController(params.userCards, params.paymentsMethods, params.onDeleteCard);
  const { cardList, selectedCreditCart, payType, isFormValid, isLoading, onPress } = controller;
  return (
    <Screen
      toolbar={
        <TopMenuToolbar title={TR(I18nConstants.TR_METODO_DE_PAGO)} leftImage={AppImages.IC_NEW_ARROW_TO_LEFT_BLACK} />
      }
      isLoading={isLoading}
      scrolls
      style={{ paddingTop: 10 }}
      footer={<OBButton text={TR(I18nConstants.TR_ACEPTAR)} enabled={isFormValid} onPress={onPress} />}
    >
      <View style={{ gap: 10, marginBottom: cardList.length ? 25 : 0 }}>
        {cardList.map((card) => (
          <SelectCreditCardPayMethodItem
            key={card.id}
            card={card}
            isSelected={card.id === selectedCreditCart?.id}
            payType={payType}
            onPress={() => controller.setSelectedCreditCard(card)}
            onSelectPayType={controller.changePayType}
            onDelete={controller.onDelete}
          />
        ))}
      </View>
      <SelectPayMethodListFooter {...controller} />
    </Screen>
  );
}
