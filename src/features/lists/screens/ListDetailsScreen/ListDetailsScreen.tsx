import { StyleSheet, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { bodyColumn, Screen } from "#/ui/layout/Screen";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { LoadingView } from "#/ui/widgets/LoadingView";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { FloatingAddButton } from "../../components/FloatingAddButton";
import type { ShoppingList } from "../../model/ShoppingList";
import { ListDetailsHeaderSection } from "./ListDetailsHeaderSection";
import { OBListProductCheckboxRow } from "./OBListProductCheckboxRow";
import { SectionListCategoryProducts } from "./SectionListCategoryProducts";
import { useListDetailsController } from "./useListDetailsController";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ListDetailsScreen: { list: ShoppingList };
  }
}

/** A shopping list with its products. */
export function ListDetailsScreen({ route, navigation }: ScreenProps<"ListDetailsScreen">) {
  const { list, details, owned, isLoading, isRefreshing, isRemoving, ...controller } = useListDetailsController(
    route.params.list,
  );
  const { bottom } = useSafeAreaInsets();
  return (
    <GestureHandlerRootView>
      <Screen
        toolbar={
          <ListDetailsHeaderSection
            list={list}
            details={details}
            isLoading={isLoading}
            addToCart={controller.addToCart}
            setIsRemoving={controller.setIsRemoving}
            navigation={navigation}
          />
        }
      >
        <View style={styles.list}>
          <SectionListCategoryProducts
            categoryProducts={details?.categories ?? []}
            selectedProducts={owned}
            renderItem={(line) => (
              <OBListProductCheckboxRow list={list} product={line} onPress={controller.openProduct} />
            )}
            ListEmptyComponent={
              <ListEmptyComponent
                isLoading={isLoading}
                title={TR(I18nConstants.TR_TODAVIA_NO_TIENES_NINGUN_ARTICULO)}
                body={TR(I18nConstants.TR_PULSA_SOBRE_EL_BOTON_PARA_BUSCAR_ARTICULOS_Y_ANYADIRLOS_A_TU_LISTA)}
              />
            }
            refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, controller.reload)}
            // The last row scrolls clear of the floating button.
            contentContainerStyle={{ flexGrow: 1, paddingBottom: bottom + 80 }}
          />
        </View>
        <FloatingAddButton
          onPress={controller.searchProducts}
          accessibilityLabel={TR(I18nConstants.TR_ANYADIR_PRODUCTOS)}
        />
      </Screen>
      <LoadingView isShow={isRemoving} />
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, ...bodyColumn },
});
