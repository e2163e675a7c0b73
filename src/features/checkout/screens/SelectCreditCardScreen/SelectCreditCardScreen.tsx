import { StackActions } from "@react-navigation/native";
import { useState } from "react";
import { View } from "react-native";
import { navigationRef } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Screen } from "#/ui/layout/Screen";
import { OBButton } from "#/ui/widgets/OBButton";
import { SeparatorLine } from "#/ui/widgets/SeparatorLine";
import { TopMenuToolbar } from "#/ui/widgets/TopMenuToolbar";
import { SelectCreditCardItem } from "../../components/SelectCreditCardItem";
import type { TolUserCard } from "../../model/payment";
import { asUserDeleteACreditCard } from "../../use-cases/asUserDeleteACreditCard";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SelectCreditCardScreen: { cards?: TolUserCard[] };
  }
}

/** Also closes the screen that has opened this one, as the way to pay is chosen now. */
function closeBoth() {
  navigationRef.dispatch(StackActions.pop(2));
}

/** Lets the member choose one of their stored cards for the order. */
export function SelectCreditCardScreen({ route: { params } }: ScreenProps<"SelectCreditCardScreen">) {
  const [cards, setCards] = useState(params?.cards ?? []);

  async function deleteCard({ id }: TolUserCard) {
    await asUserDeleteACreditCard(id);
    setCards((last) => last.filter((card) => card.id !== id));
  }

  function payWithAnother() {
    AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeCreditCard({ card: null }));
    closeBoth();
  }

  return (
    <Screen
      toolbar={<TopMenuToolbar title={TR(I18nConstants.TR_SELECCIONA_TU_TARJETA_BANCARIA)} />}
      scrolls
      style={{ paddingTop: 10 }}
      footer={<OBButton text={TR(I18nConstants.TR_USAR_OTRA)} onPress={payWithAnother} />}
    >
      {cards.map((card, place) => (
        <View key={card.id}>
          {place > 0 && <SeparatorLine />}
          <SelectCreditCardItem card={card} onPress={closeBoth} onDelete={deleteCard} />
        </View>
      ))}
    </Screen>
  );
}
