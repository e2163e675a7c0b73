import { useState } from "react";
import { ActivityIndicator, Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBAppPopupMenu } from "#/ui/widgets/OBAppPopupMenu";
import { OBCard } from "#/ui/widgets/OBCard";
import { TintedImage } from "#/ui/widgets/TintedImage";
import { Touchable } from "#/ui/widgets/Touchable";
import type { ShoppingList } from "../model/ShoppingList";
import {
  MenuRowAddToShoppingCar,
  MenuRowRemoveShoppingList,
  MenuRowRenameList,
  MenuRowShareList,
} from "./listMenuRows";

export enum EOBShoppingListCardSelectMode {
  /** The card has the list's menu. */
  LIST,
  SELECT_LIST_CHECK,
  SELECT_LIST_UNCHECK,
}

const { LIST, SELECT_LIST_CHECK } = EOBShoppingListCardSelectMode;

type Props = {
  list: ShoppingList;
  onPress?: (list: ShoppingList) => void;
  selectMode?: EOBShoppingListCardSelectMode;
  style?: StyleProp<ViewStyle>;
};

/** A shopping list among others: it opens, or is ticked. */
export function OBShoppingListCard({ list, onPress, selectMode = LIST, style }: Props) {
  return selectMode === LIST ? (
    <CardWithMenu list={list} onPress={onPress} style={style} />
  ) : (
    <Touchable
      onPress={() => onPress?.(list)}
      disabled={!onPress}
      activeOpacity={0.6}
      accessibilityRole="checkbox"
      accessibilityLabel={list.name}
      aria-checked={selectMode === SELECT_LIST_CHECK}
      style={style}
    >
      <OBCard style={styles.card}>
        {selectMode === SELECT_LIST_CHECK ? (
          <TintedImage source={AppImages.IC_CHECK_ACTIVE} style={[styles.check, styles.checked]} />
        ) : (
          <TintedImage source={AppImages.IC_CHECK_INACTIVE} style={styles.check} />
        )}
        <NameAndDate list={list} />
      </OBCard>
    </Touchable>
  );
}

function CardWithMenu({ list, onPress, style }: Props) {
  const [isRemoving, setIsRemoving] = useState(false);
  /** An entry of the menu is at work. */
  const [isBusy, setIsBusy] = useState(false);
  const hasProducts = list.products.length > 0;
  const start = () => setIsBusy(true);
  const end = () => setIsBusy(false);
  const buttons = [
    hasProducts && MenuRowAddToShoppingCar(list, start, end),
    MenuRowRenameList(list),
    hasProducts &&
      MenuRowShareList(list, undefined, start, () => {
        AnalyticsEvents.LISTAS.COMPARTIR_LISTA_DESDE_LISTADO.eventTrack();
        end();
      }),
    MenuRowRemoveShoppingList(
      list,
      () => setIsRemoving(true),
      () => {
        AnalyticsEvents.LISTAS.ELIMINAR_LISTA_DESDE_LISTADO.eventTrack();
        setIsRemoving(false);
      },
    ),
  ];
  return (
    <OBCard
      onPress={onPress && !isRemoving ? () => onPress(list) : undefined}
      loading={isRemoving}
      accessibilityLabel={list.name}
      touchableStyle={style}
      style={styles.card}
    >
      <Image source={AppImages.IC_LIST} style={styles.icon} />
      <NameAndDate list={list} />
      {isBusy ? (
        <View style={styles.busy}>
          <ActivityIndicator size="small" color={AppColors.ORANGE_F8951D} />
        </View>
      ) : (
        <OBAppPopupMenu buttons={buttons} disabled={isRemoving} triggerOuterWrapper={styles.menu} />
      )}
    </OBCard>
  );
}

const NameAndDate = ({ list: { name, creationDate } }: { list: ShoppingList }) => (
  <View style={styles.texts}>
    <Text style={textStyles.rowLabel}>{name}</Text>
    <Text style={textStyles.small}>{dayjs(creationDate).format(DateFormats.DD__MM__YYYY)}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 15, padding: 15 },
  icon: { width: 30, height: 30, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
  check: { width: 20, height: 20, resizeMode: "contain", tintColor: AppColors.GREY_8E8E9A },
  checked: { tintColor: AppColors.ORANGE_F8951D },
  texts: { flex: 1 },
  // The dots stand as far from the edge as the texts; their touch area reaches beyond.
  menu: { marginVertical: -10, marginRight: -12 },
  busy: { width: 35, alignItems: "center", marginRight: -12 },
});
