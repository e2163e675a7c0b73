import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { AppStore } from "#/core/state/AppStore";
import { ShoppingCarReducerSliceActions } from "#/features/cart/model/ShoppingCarReducer";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { Touchable } from "#/ui/widgets/Touchable";
import type { TolUserCard } from "../model/payment";
import { DeleteCardButton, nameOfCard, StoredCardDetails } from "./StoredCardDetails";

type Props = {
  card: TolUserCard;
  /** Runs once a press has chosen the card for the order. Without it the card cannot be pressed. */
  onPress?: () => void;
  /** Deletes the card and removes this row. Rejects when the card could not be deleted. */
  onDelete: (card: TolUserCard) => Promise<void>;
};

/** A row for a stored card. */
export function SelectCreditCardItem({ card, onPress, onDelete }: Props) {
  const [isDeleting, setIsDeleting] = useState(false);

  function choose() {
    AppStore.dispatch(ShoppingCarReducerSliceActions.onChangeCreditCard({ card }));
    onPress?.();
  }

  const details = <StoredCardDetails card={card} />;
  return (
    <View style={styles.row}>
      {onPress ? (
        <Touchable
          onPress={choose}
          disabled={isDeleting}
          activeOpacity={0.6}
          accessibilityLabel={nameOfCard(card)}
          style={styles.details}
        >
          {details}
        </Touchable>
      ) : (
        <View style={styles.details}>{details}</View>
      )}
      <DeleteCardButton
        image={AppImages.IC_TRASH}
        card={card}
        isDeleting={isDeleting}
        onPress={() => {
          setIsDeleting(true);
          onDelete(card).catch(() => setIsDeleting(false));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 15,
    borderRadius: 12,
    backgroundColor: AppColors.WHITE_FFF,
  },
  details: { flex: 1, minHeight: 60, flexDirection: "row", alignItems: "center", paddingVertical: 8 },
});
