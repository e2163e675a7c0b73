import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { AppImages } from "#/ui/theme/AppImages";
import { Touchable } from "#/ui/widgets/Touchable";
import { DeleteCardButton, nameOfCard, StoredCardDetails } from "../../components/StoredCardDetails";
import { type EPayType, ETolCardMethod, type TolUserCard } from "../../model/payment";
import { ChoiceCard, RadioImage } from "./ChoiceCard";
import { SelectRuviziPaymentTypeField } from "./SelectRuviziPaymentTypeField";

type Props = {
  card: TolUserCard;
  isSelected: boolean;
  payType?: EPayType;
  onPress: () => void;
  onSelectPayType: (payType: EPayType) => void;
  onDelete: (card: TolUserCard) => Promise<void>;
};

/** A stored card to pay with. */
export function SelectCreditCardPayMethodItem({
  card,
  isSelected,
  payType,
  onPress,
  onSelectPayType,
  onDelete,
}: Props) {
  const [isDeleting, setIsDeleting] = useState(false);

  async function deleteCard() {
    setIsDeleting(true);
    await onDelete(card).catch(DialogUtils.showGeneralConnectionErrorModal);
    setIsDeleting(false);
  }

  return (
    <ChoiceCard isActive={isSelected}>
      <View style={styles.row}>
        <Touchable
          onPress={onPress}
          activeOpacity={0.6}
          hitSlop={10}
          accessibilityRole="radio"
          aria-checked={isSelected}
          accessibilityLabel={nameOfCard(card)}
          style={styles.choice}
        >
          <RadioImage isActive={isSelected} />
          <StoredCardDetails card={card} />
        </Touchable>
        <DeleteCardButton image={AppImages.IC_DELETE} card={card} isDeleting={isDeleting} onPress={deleteCard} />
      </View>
      {isSelected && card.method === ETolCardMethod.CLIENT_VISA && (
        <SelectRuviziPaymentTypeField payType={payType} onSelectPayType={onSelectPayType} />
      )}
    </ChoiceCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  choice: { flex: 1, flexDirection: "row", alignItems: "center" },
});
