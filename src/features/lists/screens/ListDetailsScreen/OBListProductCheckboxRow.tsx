/*
 * Draws one product of a shopping list as a swipeable card: tall, with checkbox, picture and
 * quantity buttons while it is to be bought, low and grey once the member has it at home.
 * Quantity, home mark and tick are read from ShoppingListReducer by product id and list id, while
 * texts, picture and limits come from the line passed in. Presses and swipes go out through the
 * list service or changeQuantityInList; the row keeps no copy, so it looks different once the
 * store has changed.
 */
import { type StyleProp, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { useAppSelector } from "#/core/state/AppStore";
import { EProductType } from "#/features/catalogue/model/EProductType";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { StringUtils } from "#/ui/format/StringUtils";
import { useLines } from "#/ui/layout/useLines";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { CheckboxButton } from "#/ui/widgets/CheckboxButton";
import { OBCard } from "#/ui/widgets/OBCard";
import { OBImage } from "#/ui/widgets/OBImage";
import { SwipedRow } from "#/ui/widgets/SwipedRow";
import type { ShoppingList, ShoppingListLine } from "../../model/ShoppingList";
import { changeQuantityInList } from "../../services/listQuantities";
import { TolListUtils } from "../../services/TolListUtils";
import { SelectNumberRow } from "./SelectNumberRow";

const { LISTAS } = AnalyticsEvents;
const lists = TolListUtils.getInstance();

type RowProps = { list: ShoppingList; product: ShoppingListLine };

type Props = RowProps & {
  style?: StyleProp<ViewStyle>;
  onPress?: (line: ShoppingListLine) => void;
};

/** Marking a product as being at home also unticks it. It is not ticked again when the member changes their mind. */
async function switchOwned({ list, product: line }: RowProps, isOwned: boolean) {
  const { id } = line.product;
  // isOwned is the state before the swipe, so true means that the mark is to be taken off.
  if (isOwned) await lists.removeIHaveAlreadyProduct(list.id, id);
  else {
    // The mark comes first and is awaited. If it fails, the product stays ticked, no event is
    // sent, and the row's onAction swallows the error.
    await lists.addIHaveAlreadyProduct(list.id, id);
    await lists.removeIWantToAddSelectedItems(list.id, id);
  }
  (isOwned ? LISTAS.DESSELECCIONAR_PRODUCTO : LISTAS.SELECCIONAR_PRODUCTO).eventTrack();
}

/** A line of the open list. Behind it lies the button for what the member has at home. */
export function OBListProductCheckboxRow({ list, product: line, style, onPress }: Props) {
  const { id, productData } = line.product;
  // A product without an entry in the quantities counts as 0.
  const quantity = useAppSelector(({ ShoppingListReducer }) => ShoppingListReducer.selectedListQuantity[id] ?? 0);
  // What counts is whether the id is a key under this list, not the value stored there. A missing
  // map or list reads as not owned.
  const isOwned = useAppSelector(
    ({ ShoppingListReducer }) => id in (ShoppingListReducer.iHaveSelectedItems?.[list.id] ?? {}),
  );
  const isTextLarge = useWindowDimensions().fontScale > 1;
  // A line whose quantity has dropped to 0 disappears at once, even if it is still passed in. This
  // return has to stay below the hooks, or their number would change between renders.
  if (!quantity) return null;
  // The name is used when the description is null or undefined; an empty description would be
  // kept.
  const name = productData.description ?? productData.name;
  return (
    <SwipedRow
      text={TR(isOwned ? I18nConstants.TR_NO_LO_TENGO : I18nConstants.TR_YA_LO_TENGO)}
      icon={AppImages.IC_SHOPPING_BOX}
      name={name}
      onAction={() => switchOwned({ list, product: line }, isOwned).catch(() => {})}
      onPress={() => onPress?.(line)}
      style={[styles.row, style]}
    >
      {(press) => (
        <OBCard
          onPress={press}
          accessibilityLabel={name}
          style={isOwned ? styles.ownedCard : [styles.card, isTextLarge && styles.wrapped]}
        >
          {isOwned ? (
            <OwnedLine line={line} quantity={quantity} />
          ) : (
            <LineToBuy list={list} product={line} quantity={quantity} />
          )}
        </OBCard>
      )}
    </SwipedRow>
  );
}

/**
 * The quantity is plain text here, so it can't be changed while the product is marked as being at
 * home.
 */
const OwnedLine = ({ line, quantity }: { line: ShoppingListLine; quantity: number }) => (
  <>
    <View style={styles.texts}>
      <Text style={[textStyles.productName, styles.quiet]} numberOfLines={useLines(1)}>
        {StringUtils.keepAmountsWhole(line.product.productData.description)}
      </Text>
      <Text style={textStyles.caption} numberOfLines={1}>
        {line.product.productData.brand?.name}
      </Text>
    </View>
    <Text style={[textStyles.rowLabel, styles.quantity]}>{quantity}</Text>
  </>
);

/**
 * Mounted while the product is not owned and has a quantity. Its hooks sit here rather than in the
 * row, so an owned line doesn't subscribe to ticks.
 */
function LineToBuy({ list, product: line, quantity }: RowProps & { quantity: number }) {
  const { id, productType, productData, media, priceData } = line.product;
  // Without priceData the quantity runs from 1 to 99 in steps of 1. Each default also fills in for
  // a single limit that is undefined, but not for one that is null.
  const { minimumUnit = 1, maximumUnit = 99, intervalUnit = 1 } = priceData ?? {};
  // The first media entry wins over the product's own image. The address is also the key of
  // OBImage, so a different picture mounts a new image instead of reusing the old one.
  const picture = media?.[0]?.url ?? productData.imageURL;
  // With larger text the name column gets a basis that grows along: at a scale of 1.5 it asks for
  // 60 × 1.5 = 90. With flex: 1 alone the basis is 0, and the column would be squeezed rather than
  // make the card wrap.
  const { fontScale } = useWindowDimensions();
  const isTicked = useAppSelector(
    ({ ShoppingListReducer }) => id in (ShoppingListReducer.iWantToAddSelectedItems?.[list.id] ?? {}),
  );

  // Both methods are called without their object, so they must not rely on `this`. The event is
  // sent without waiting for the change.
  function switchTick() {
    const { addIWantToAddSelectedItems: tick, removeIWantToAddSelectedItems: untick } = lists;
    (isTicked ? untick : tick)(list.id, id);
    (isTicked ? LISTAS.DESSELECCIONAR_PRODUCTO : LISTAS.SELECCIONAR_PRODUCTO).eventTrack();
  }

  // SelectNumberRow passes 0 when the quantity falls below the minimum, which is tracked as a
  // removal: with a minimum of 1 and steps of 1, pressing less at 1 gives 0. Other values count as
  // a change of quantity.
  function change(next: number) {
    changeQuantityInList(list.id, line, next);
    (next ? LISTAS.MODIFICAR_CANTIDAD_DEL_PRODUCTO : LISTAS.BORRAR_PRODUCTO_LISTA_BOTON_DE_CANTIDAD).eventTrack();
  }

  return (
    <>
      <CheckboxButton
        isActive={isTicked}
        onPress={switchTick}
        accessibilityLabel={productData.description}
        style={styles.tick}
      />
      <OBImage key={picture} source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
      <View style={[styles.texts, fontScale > 1 && { flexBasis: 60 * fontScale }]}>
        <Text style={textStyles.productName} numberOfLines={useLines(2)}>
          {StringUtils.keepAmountsWhole(productData.description)}
        </Text>
        <Text style={textStyles.caption} numberOfLines={1}>
          {productData.brand?.name}
        </Text>
      </View>
      <SelectNumberRow
        value={quantity}
        minValue={minimumUnit}
        maxValue={maximumUnit}
        interval={intervalUnit}
        onChangeValue={change}
        size="small"
        valueSuffix={productType === EProductType.PESO ? "kg" : undefined}
        style={styles.stepper}
      />
    </>
  );
}

/**
 * The stepper's automatic left margin keeps it at the right edge, also when it has wrapped to a
 * row of its own.
 */
const styles = StyleSheet.create({
  row: { paddingVertical: 3.5 },
  card: { minHeight: 90, flexDirection: "row", alignItems: "center", gap: 10, padding: 10, paddingHorizontal: 12 },
  // Large text sends the quantity below.
  wrapped: { flexWrap: "wrap" },
  ownedCard: {
    minHeight: 35,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 15,
  },
  tick: { marginRight: 0 },
  picture: { width: 56, height: 56 },
  texts: { flex: 1 },
  stepper: { marginLeft: "auto" },
  quiet: { color: AppColors.TEXT_565466 },
  quantity: { fontFamily: AppFonts.Nunito_Extra_Bold, color: AppColors.TEXT_565466 },
});
