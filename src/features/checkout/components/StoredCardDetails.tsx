import { ActivityIndicator, Image, StyleSheet, Text, View } from "react-native";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { FittedText } from "#/ui/widgets/FittedText";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import type { TolUserCard } from "../model/payment";
import { getCreditCardImage } from "./cardLooks";

/** For screen readers, which would read out every star before the last digits. */
export const nameOfCard = ({ number }: TolUserCard) => `${TR(I18nConstants.TR_TARJETA)} ${number.slice(-4)}`;

/** Brand, number and expiry of a stored card. */
export function StoredCardDetails({ card }: { card: TolUserCard }) {
  return (
    <>
      <Image source={getCreditCardImage(card)} style={styles.brand} />
      <View style={styles.texts}>
        <FittedText minimumFontScale={0.5} style={textStyles.rowLabel}>
          {/* Browsers show several ordinary spaces as one. */}
          {CommonUtils.formatCreditCard(card.number).replaceAll(" ", "\u00a0")}
        </FittedText>
        <Text style={textStyles.small}>{`${card.expMonth}/${card.expYear}`}</Text>
      </View>
    </>
  );
}

type DeleteProps = { image: number; card: TolUserCard; isDeleting: boolean; onPress: () => void };

/** The button that deletes a stored card, or a spinner while that is under way. */
export function DeleteCardButton({ image, card, isDeleting, onPress }: DeleteProps) {
  if (isDeleting) return <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} style={styles.icon} />;
  return (
    <OBTouchableImage
      source={image}
      onPress={onPress}
      accessibilityLabel={`${TR(I18nConstants.TR_ELIMINAR)} ${card.number.slice(-4)}`}
      style={styles.icon}
    />
  );
}

const styles = StyleSheet.create({
  brand: { width: 39, height: 26, resizeMode: "contain", marginRight: 12 },
  texts: { flex: 1, marginRight: 10 },
  icon: { width: 24, height: 24 },
});
