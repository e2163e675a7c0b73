import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { Screen } from "#/ui/layout/Screen";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { NextDeliveryCard } from "../../components/NextDeliveryCard";
import { ShoppingCarDropdownSection } from "../../components/ShoppingCarDropdownSection";
import { ShoppingCarSectionList } from "../../components/ShoppingCarSectionList";
import { ShoppingCardDropdownProductAlternativesSection } from "./ShoppingCardDropdownProductAlternativesSection";
import { ShoppingCarEmptyListSection } from "./ShoppingCarEmptyListSection";
import { NeededNotesWarning, ShoppingCarHeader } from "./ShoppingCarHeader";
import { ShoppingCartListHeaderSection } from "./ShoppingCartListHeaderSection";
import { useShoppingCarScreenController } from "./useShoppingCarScreenController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** In the store's tab the tab bar lies below the screen. */
    ShoppingCarScreen: { isInStoreTab?: boolean } | undefined;
  }
}

const LARGE_TEXT = 1.3;

/** The member's cart, and the way on to the order. */
export function ShoppingCarScreen({ route, navigation }: ScreenProps<"ShoppingCarScreen">) {
  const controller = useShoppingCarScreenController(navigation);
  const { selectedProducts, selectedAddress, itemToReplace, isLoading, isRemovingItems } = controller;
  const isInStoreTab = route.params?.isInStoreTab;
  // With large text the notices scroll with the list: fixed above it, they would leave no room for the products.
  const isTextLarge = useWindowDimensions().fontScale > LARGE_TEXT;
  const notices = (
    <>
      <NeededNotesWarning />
      <NextDeliveryCard isLoading={false} style={styles.nextDelivery} />
    </>
  );
  return (
    <View style={styles.screen}>
      <View
        {...{ inert: !!itemToReplace }}
        // What `inert` is for browsers. The view has to exist all the time, or the whole cart would move into it.
        importantForAccessibility={itemToReplace ? "no-hide-descendants" : "auto"}
        collapsable={false}
        style={styles.screen}
      >
        <Screen
          toolbar={
            <ShoppingCarHeader
              selectedAddress={selectedAddress}
              changeOnRemoveItemsLoading={controller.setIsRemovingItems}
            />
          }
        >
          {!isTextLarge && notices}
          <ShoppingCarSectionList
            onPressItem={controller.openProduct}
            onPressSeeAlternatives={controller.setItemToReplace}
            ListHeaderComponent={
              <>
                {isTextLarge && notices}
                <ShoppingCartListHeaderSection />
              </>
            }
            ListEmptyComponent={<ShoppingCarEmptyListSection isCartComing={controller.isCartComing} />}
          />
          <ShoppingCarDropdownSection
            selectedProducts={selectedProducts}
            isLoading={isLoading}
            pressTotalButton={controller.validate}
            hideBottomSafeArea={isInStoreTab}
          />
        </Screen>
      </View>
      <ShoppingCardDropdownProductAlternativesSection
        product={itemToReplace}
        onClose={() => controller.setItemToReplace(undefined)}
        hideBottomSafeArea={isInStoreTab}
      />
      <LoadingView isShow={isRemovingItems} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  nextDelivery: { marginTop: 10, marginBottom: 10, marginHorizontal: 15 },
});
