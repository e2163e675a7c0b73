import type { ReactNode } from "react";
import { type ImageSourcePropType, StyleSheet, Text, useWindowDimensions, View } from "react-native";
import { dayjs } from "#/core/model/dayjs";
import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { ModalHeader } from "#/ui/modals/ModalHeader";
import { TwoButtonsSelectionRow } from "#/ui/modals/TwoButtonsSelectionRow";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { textStyles } from "#/ui/theme/textStyles";
import { WarningBox } from "#/ui/widgets/WarningBox";
import { TitleDescriptionInColumn } from "../components/TitleDescriptionInColumn";
import { formatDeliverySlot } from "../model/formatDeliverySlot";
import { formatOrderAddress } from "../model/formatOrderAddress";
import type { MyShoppingOrder } from "../model/MyShoppingOrder";

type Props = {
  icon: ImageSourcePropType;
  title: string;
  children: ReactNode;
  /** Runs when the member goes on. */
  onPress: () => void;
  isLoading: boolean;
};

/** What a member should know before they go on. */
export function AdviceModalTemplate({ icon, title, children, onPress, isLoading }: Props) {
  return (
    <View style={styles.content}>
      <ModalHeader image={icon} imageStyle={styles.icon} title={title} titleStyle={styles.title} />
      {children}
      <Text style={styles.question}>{TR(I18nConstants.TR_DESEAS_CONTINUAR_PREGUNTA)}</Text>
      <TwoButtonsSelectionRow
        textButtonLeft={TR(I18nConstants.TR_CANCELAR)}
        onPressButtonLeft={goBack}
        textButtonRight={TR(I18nConstants.TR_CONTINUAR)}
        onPressButtonRight={onPress}
        isLoadingButtonRight={isLoading}
      />
    </View>
  );
}

/** Where and when an order comes. */
export function OrderDeliveryDetails({ order: { order, delivery } }: { order: MyShoppingOrder }) {
  // Side by side, or below each other where the text is large.
  const half = { flexGrow: 1, flexBasis: 130 * useWindowDimensions().fontScale };
  return (
    <View style={styles.details}>
      <TitleDescriptionInColumn
        title={TR(I18nConstants.TR_DIRECCION_DE_ENTREGA)}
        description={formatOrderAddress(delivery.address)}
        separationSize={0}
      />
      <View style={styles.dates}>
        <TitleDescriptionInColumn
          title={TR(I18nConstants.TR_FECHA_DEL_PEDIDO)}
          description={dayjs.utc(order.date).format("DD/MM/YYYY HH:mm")}
          separationSize={0}
          style={half}
        />
        <TitleDescriptionInColumn
          title={TR(I18nConstants.TR_FECHA_DE_ENTREGA)}
          description={formatDeliverySlot(delivery)}
          separationSize={0}
          style={half}
        />
      </View>
    </View>
  );
}

/** Points to bear in mind. */
export const DotList = ({ title, items }: { title: string; items: string[] }) => (
  <WarningBox style={styles.box}>
    <Text style={styles.boxTitle}>{title}</Text>
    {items.map((item) => (
      <View key={item} style={styles.item}>
        <View style={styles.dot} />
        <Text style={styles.itemText}>{item}</Text>
      </View>
    ))}
  </WarningBox>
);

const styles = StyleSheet.create({
  content: { gap: 20 },
  icon: { width: 50, height: 50, marginBottom: 0, tintColor: AppColors.ORANGE_F8951D },
  title: { marginBottom: 0 },
  question: { ...textStyles.rowLabel, textAlign: "center" },
  details: { gap: 10 },
  dates: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start", rowGap: 10 },
  box: { gap: 8, padding: 15 },
  boxTitle: { ...textStyles.small, fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_3A3A41 },
  item: { flexDirection: "row", gap: 10 },
  dot: { width: 7, height: 7, marginTop: 6, borderRadius: 3.5, backgroundColor: AppColors.ORANGE_F8951D },
  itemText: { ...textStyles.small, flex: 1, color: AppColors.TEXT_3A3A41 },
});
