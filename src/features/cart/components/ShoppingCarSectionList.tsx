import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { type ReactElement, useLayoutEffect, useRef, useState } from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from "react-native";
import { asUserGetBookingInfo } from "#/features/delivery/use-cases/deliverySlots";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { useNotPurchasableProductsAmount, useSelectedProducts } from "../hooks/cartSelectors";
import {
  type CartRow,
  isCartLine,
  type TolNotPurchasableItem,
  type TolShoppingCartLine,
} from "../model/TolShoppingCart";
import { type CartSection, transformProductsFormattedForWorkInSectionList } from "../services/cartSections";
import { refreshShoppingCart } from "../services/storedCart";
import { NotPurchasableCartCard } from "./NotPurchasableCartCard";
import { NotPurchasableSeeButtonListHeader } from "./NotPurchasableSeeButtonListHeader";
import { OBProductShoppingCarCard } from "./OBProductShoppingCarCard";
import { NotPurchasableSectionHeaderTitle, SectionHeaderTitle } from "./SectionHeaderTitle";

type Props = {
  /** Given the line that was tapped. */
  onPressItem?: (line: TolShoppingCartLine) => void;
  /** Without it the products that can no longer be bought offer no alternatives. */
  onPressSeeAlternatives?: (item: TolNotPurchasableItem) => void;
  ListHeaderComponent?: ReactElement;
  ListEmptyComponent?: ReactElement;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
};

/** The sections of the cart; nothing before the list has first been drawn. */
export function useSelectedProductsFormattedForWorkInSectionList(): CartSection[] | undefined {
  const cart = useSelectedProducts();
  const [sections, setSections] = useState<CartSection[]>();
  useLayoutEffect(() => setSections(transformProductsFormattedForWorkInSectionList(cart)), [cart]);
  return sections;
}

/** A section's title, or one of its rows. */
type Entry = { key: string; title?: string; row?: CartRow; isGone: boolean };

const entriesOf = ({ id, name, data }: CartSection): Entry[] => {
  const isGone = !isCartLine(data[0]);
  return [
    { key: `section ${id}`, title: name ?? "", isGone },
    ...data.map((row) => ({ key: String(isCartLine(row) ? row.product.id : `gone ${row.id}`), row, isGone })),
  ];
};

/** The products of the cart by categories, and below them those that can no longer be bought. */
export function ShoppingCarSectionList({
  onPressItem,
  onPressSeeAlternatives,
  ListHeaderComponent,
  ListEmptyComponent,
  onScroll,
}: Props) {
  const list = useRef<FlashListRef<Entry>>(null);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const notPurchasableAmount = useNotPurchasableProductsAmount();
  const sections = useSelectedProductsFormattedForWorkInSectionList();
  const entries = sections?.flatMap(entriesOf) ?? [];

  function showGone() {
    const index = entries.findIndex(({ isGone }) => isGone);
    if (index >= 0) list.current?.scrollToIndex({ index, animated: true })?.catch(() => {});
  }

  async function refresh() {
    setIsRefreshing(true);
    asUserGetBookingInfo().catch(() => {});
    await refreshShoppingCart().catch((failure) => DialogUtils.showGeneralConnectionErrorModal(failure));
    setIsRefreshing(false);
  }

  function renderEntry({ title, row, isGone }: Entry) {
    if (!row) return isGone ? <NotPurchasableSectionHeaderTitle /> : <SectionHeaderTitle title={title ?? ""} />;
    if (isCartLine(row)) return <OBProductShoppingCarCard product={row} onPress={onPressItem} />;
    return (
      <View key={row.id} style={styles.row}>
        <NotPurchasableCartCard data={row} onPressSeeAlternatives={onPressSeeAlternatives} />
      </View>
    );
  }

  return (
    <FlashList
      ref={list}
      data={entries}
      keyExtractor={({ key }) => key}
      getItemType={({ row, isGone }) => `${row ? "row" : "title"} ${isGone}`}
      renderItem={({ item }) => <View style={!item.row && styles.title}>{renderEntry(item)}</View>}
      ListHeaderComponent={
        <>
          <NotPurchasableSeeButtonListHeader notPurchasableAmount={notPurchasableAmount} onPressSee={showGone} />
          {ListHeaderComponent}
        </>
      }
      ListEmptyComponent={sections && ListEmptyComponent}
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, refresh)}
      onScroll={onScroll}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 15 },
  title: { paddingVertical: 5 },
  // As far from the edges and from each other as the rows that can be swiped.
  row: { paddingHorizontal: 15, paddingVertical: 5 },
});
