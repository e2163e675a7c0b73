import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { type ReactElement, useLayoutEffect, useRef, useState } from "react";
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { asUserGetBookingInfo } from "#/features/delivery/use-cases/deliverySlots";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import {
  useHaveProductsInShoppingCar,
  useNotPurchasableProductsAmount,
  useSelectedProducts,
} from "../hooks/cartSelectors";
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

/**
 * An entry of the list: a section, drawn as its title, or one of its rows. The rows are not wrapped in new objects, so
 * that products that have not changed are not drawn again.
 */
type Entry = CartSection | CartRow;

const isTitle = (entry: Entry): entry is CartSection => "data" in entry;

const isGone = (entry: Entry) => !isCartLine(isTitle(entry) ? entry.data[0] : entry);

function keyOf(entry: Entry) {
  if (isTitle(entry)) return `section ${entry.id}`;
  return isCartLine(entry) ? String(entry.product.id) : `gone ${entry.id}`;
}

/** The products of the cart by categories, and below them those that can no longer be bought. */
export function ShoppingCarSectionList({
  onPressItem,
  onPressSeeAlternatives,
  ListHeaderComponent,
  ListEmptyComponent: emptyCart,
  onScroll,
}: Props) {
  const list = useRef<FlashListRef<Entry>>(null);
  const [isRefreshing, setIsRefreshing] = useState(false);
  const notPurchasableAmount = useNotPurchasableProductsAmount();
  const sections = useSelectedProductsFormattedForWorkInSectionList();
  const hasProducts = useHaveProductsInShoppingCar();
  // The first product of a cart is listed only once the store has it. Until then the list shows that it is loading.
  const isFirstGoing = !useSelectedProducts()?.productsData?.products?.length && hasProducts;
  const entries: Entry[] = sections?.flatMap((section) => [section, ...section.data]) ?? [];

  function showGone() {
    const index = entries.findIndex(isGone);
    if (index >= 0) list.current?.scrollToIndex({ index, animated: true })?.catch(() => {});
  }

  async function refresh() {
    setIsRefreshing(true);
    asUserGetBookingInfo().catch(() => {});
    await refreshShoppingCart().catch(DialogUtils.showGeneralConnectionErrorModal);
    setIsRefreshing(false);
  }

  function renderEntry(entry: Entry) {
    if (isTitle(entry))
      return isGone(entry) ? <NotPurchasableSectionHeaderTitle /> : <SectionHeaderTitle title={entry.name ?? ""} />;
    if (isCartLine(entry)) return <OBProductShoppingCarCard product={entry} onPress={onPressItem} />;
    return (
      <View key={entry.id} style={styles.row}>
        <NotPurchasableCartCard data={entry} onPressSeeAlternatives={onPressSeeAlternatives} />
      </View>
    );
  }

  return (
    <GestureHandlerRootView>
      <FlashList
        ref={list}
        data={entries}
        // The list holds the entry on top in its place, by its key. A new first department has to show there, too.
        keyExtractor={(entry, index) => (index === 0 ? "first" : keyOf(entry))}
        getItemType={(entry) => `${isTitle(entry) ? "title" : "row"} ${isGone(entry)}`}
        renderItem={({ item }) => <View style={isTitle(item) && styles.title}>{renderEntry(item)}</View>}
        ListHeaderComponent={
          <>
            <NotPurchasableSeeButtonListHeader notPurchasableAmount={notPurchasableAmount} onPressSee={showGone} />
            {ListHeaderComponent}
          </>
        }
        ListEmptyComponent={isFirstGoing ? <ListEmptyComponent isLoading /> : sections && emptyCart}
        refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, refresh)}
        onScroll={onScroll}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 15 },
  title: { paddingVertical: 5 },
  // As far from the edges and from each other as the rows that can be swiped.
  row: { paddingHorizontal: 15, paddingVertical: 5 },
});
