import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { Screen } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { shadows } from "#/ui/theme/shadows";
import { textStyles } from "#/ui/theme/textStyles";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TaskTolGetUserCards } from "../../api/paymentCalls";
import { SelectCreditCardItem } from "../../components/SelectCreditCardItem";
import type { TolUserCard } from "../../model/payment";
import { asUserDeleteACreditCard } from "../../use-cases/asUserDeleteACreditCard";

/** The cards that the member keeps at the online store. New ones can only be added while paying. */
export function UserStoredCreditCardsListScreen({ navigation }: ScreenProps<"UserStoredCreditCardsListScreen">) {
  const leave = () => navigation.goBack();
  const { answer, isLoading } = useLoad(
    () => new TaskTolGetUserCards().makeCallWithTokenControl(),
    "",
    (failure) => DialogUtils.showGeneralConnectionErrorModal(failure, undefined, leave),
  );
  const [deletedCards, setDeletedCards] = useState<TolUserCard["id"][]>([]);
  const cards = (answer ?? []).filter(({ id }) => !deletedCards.includes(id));

  async function deleteCard({ id }: TolUserCard) {
    await asUserDeleteACreditCard(id);
    setDeletedCards((last) => [...last, id]);
  }

  return (
    <Screen
      toolbar={<OBToolbar title={TR(I18nConstants.TR_MIS_TARJETAS_GUARDADAS)} />}
      isLoading={isLoading}
      scrolls
      style={styles.list}
    >
      {cards.map((card) => (
        <View key={card.id} style={styles.row}>
          <SelectCreditCardItem card={card} onDelete={deleteCard} />
        </View>
      ))}
      {answer && !cards.length && (
        <ListEmptyComponent
          title={TR(I18nConstants.TR_LISTADO_DE_TARGETAS_VACIA)}
          body={TR(I18nConstants.TR_SE_ANYADIRAN_AUTOMATICAMENTE_CUANDO_HAGAS_UNA_COMPRA)}
          bodyStyle={textStyles.body}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 10 },
  row: { marginBottom: 5, borderRadius: 12, ...shadows.card },
});
