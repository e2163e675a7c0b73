/*
 * Draws a row with a search field between two optional slots, the card on adding to an order below
 * it and, on request, a list of suggestions. It keeps no text itself: the owner passes the text
 * down, and the field, its clear button and a pressed suggestion all report back through the same
 * handler. The owner has to store what it gets there and pass it in again.
 */
import type { ReactNode, Ref } from "react";
import { StyleSheet, type TextInput, View } from "react-native";
import { AddProductsToMyShoppingStateCard } from "#/features/cart/components/AddProductsToMyShoppingStateCard";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { SearchSuggestionsList } from "./SearchSuggestionsList";
import { StoreSearchField } from "./StoreSearchField";

type Props = {
  ref?: Ref<TextInput>;
  /**
   * Called as a plain function while the toolbar renders, not mounted as a component. Hooks inside
   * it would count as the toolbar's own, so it must stay free of them. The same holds for the
   * right side.
   */
  leftComponent?: () => ReactNode;
  rightComponent?: () => ReactNode;
  searchValue?: string;
  /**
   * Also gets the empty string from the clear button and the whole query of a pressed suggestion.
   * Without it those two presses do nothing.
   */
  onSearchTextChange?: (text: string) => void;
  onSubmitSearchText?: () => void;
  /** The field takes no text: a touch on it calls this. */
  onTouchSearchContainer?: () => void;
  onFocusSearchField?: () => void;
  /** Shows the button that clears the text. */
  showRemoveTextIcon?: boolean;
  showVoidSearch?: boolean;
  /** Shows searches that go on from the typed text. */
  showRecommendations?: boolean;
  /** The field has the focus from the start. */
  autoFocus?: boolean;
};

/** The head of the online store's screens, where products are searched for. */
export function MyShoppingCarToolbar({
  ref,
  leftComponent,
  rightComponent,
  searchValue,
  onSearchTextChange,
  onSubmitSearchText,
  onTouchSearchContainer,
  onFocusSearchField,
  showRemoveTextIcon = false,
  showVoidSearch,
  showRecommendations,
  autoFocus = false,
}: Props) {
  // A pressed suggestion only replaces the text and does not call `onSubmitSearchText`. An owner
  // that wants to search at once has to do so in its text handler.
  return (
    <OBSafeAreaView>
      <View style={styles.row}>
        {leftComponent?.()}
        <StoreSearchField
          ref={ref}
          searchText={searchValue}
          onSearchTextChange={onSearchTextChange}
          onSubmitSearchText={onSubmitSearchText}
          onTouchContainer={onTouchSearchContainer}
          onFocus={onFocusSearchField}
          haveRightImage={showRemoveTextIcon}
          onPressRightImage={() => onSearchTextChange?.("")}
          showVoidSearch={showVoidSearch}
          showBarcode
          dynamicPlaceholder
          autoFocus={autoFocus}
          style={styles.field}
        />
        {rightComponent?.()}
      </View>
      <AddProductsToMyShoppingStateCard style={styles.apMode} />
      {showRecommendations && (
        <SearchSuggestionsList
          searchValue={searchValue}
          onPressItem={({ query }) => onSearchTextChange?.(query)}
          style={styles.suggestions}
        />
      )}
    </OBSafeAreaView>
  );
}

/**
 * The field takes the width that the side slots leave; with neither of them it spans the row, less
 * 15 at each edge.
 */
const styles = StyleSheet.create({
  row: { minHeight: 70, flexDirection: "row", alignItems: "center", gap: 10, paddingHorizontal: 15 },
  field: { flex: 1 },
  apMode: { marginHorizontal: 15, marginBottom: 5 },
  suggestions: { marginBottom: 5 },
});
