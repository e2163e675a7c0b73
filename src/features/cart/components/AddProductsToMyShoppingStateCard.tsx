import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { formatDeliverySlot } from "#/features/orders/model/formatDeliverySlot";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { TextButton } from "#/ui/widgets/TextButton";
import { useAppModeOrder } from "../hooks/useAppModeOrder";

/** How far its text may grow. The card does not scroll away, and must leave room for what does. */
const LARGEST_TEXT = 1.5;

/** Reminds the member that products go to an order that is already placed, and offers the way out. */
export function AddProductsToMyShoppingStateCard({ style }: { style?: StyleProp<ViewStyle> }) {
  const mode = useAppModeOrder();
  if (!mode) return null;
  const { order, delivery } = mode.orderDetails;
  return (
    <View style={[styles.card, style]}>
      <Image source={AppImages.IC_INFO_CIRCLE} style={styles.icon} />
      <View style={styles.texts}>
        <Text maxFontSizeMultiplier={LARGEST_TEXT} style={styles.title}>
          {TR(I18nConstants.TR_PEDIDO_X, order.orderId)}
        </Text>
        <Text maxFontSizeMultiplier={LARGEST_TEXT} style={textStyles.small}>
          {TR(I18nConstants.TR_ENTREGA_X, formatDeliverySlot(delivery))}
        </Text>
      </View>
      <TextButton
        onPress={() => navigate(EModalConstants.ADD_PRODUCT_EXIT_SECTION_MODAL)}
        textStyle={textStyles.smallTextButton}
      >
        {TR(I18nConstants.TR_SALIR)}
      </TextButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderRadius: 12,
    backgroundColor: AppColors.ORANGE_FFF7EB,
  },
  icon: { width: 24, height: 24, tintColor: AppColors.ORANGE_F8951D },
  texts: { flex: 1 },
  title: { ...textStyles.small, fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_3A3A41 },
});
