/*
 * Shows the placed orders as a list with a section for each year and an item for each month, which
 * draws its own orders. The controller hook supplies the years and the loading states, and the
 * list calls it back to reload and to load more. The tour and the list share one scroll ref,
 * created at the top: the list fills it and `TourHost` receives it. While there are no years, the
 * empty component stands in, and it is told whether the loading still goes on.
 */
import { type RefObject, useRef } from "react";
import { ActivityIndicator, type ScrollView, SectionList, StyleSheet, Text } from "react-native";
import type { RouteHandle, ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { bodyColumn, Screen, useScreenEnd } from "#/ui/layout/Screen";
import { useAppSize } from "#/ui/layout/useAppSize";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { TourHost } from "#/ui/tour/TourHost";
import { ListEmptyComponent } from "#/ui/widgets/ListEmptyComponent";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { SeparatorLine } from "#/ui/widgets/SeparatorLine";
import { TopMenuToolbar } from "#/ui/widgets/TopMenuToolbar";
import { MonthOfOrders } from "./MonthOfOrders";
import { useMyShoppingListController } from "./useMyShoppingListController";

/** The member's placed orders by year and month. */
export function MyShoppingListScreen({ navigation }: ScreenProps<"MyShoppingListScreen">) {
  const scroll = useRef<ScrollView>(null);
  return (
    <TourHost scroll={scroll}>
      <Screen
        toolbar={
          <TopMenuToolbar title={TR(I18nConstants.TR_MIS_COMPRAS_ONLINE)} leftImage={AppImages.IC_ARROW_TO_LEFT} />
        }
      >
        <MyShoppingListContentSection navigation={navigation} scrollRef={scroll} />
      </Screen>
    </TourHost>
  );
}

type ContentProps = { navigation: RouteHandle; scrollRef: RefObject<ScrollView | null> };

/**
 * A component of its own inside `Screen`, so that its hooks run below `TourHost` and `Screen` in
 * the tree.
 */
function MyShoppingListContentSection({ navigation, scrollRef }: ContentProps) {
  const { years, isLoading, isRefreshing, isLoadingMore, reload, loadMore } = useMyShoppingListController(navigation);
  const paddingBottom = useScreenEnd();
  // The measure for the content's height: with a height of 800, content of 500 asks for more
  // orders at once, while content of 900 leaves that to `onEndReached`.
  const { height } = useAppSize();
  return (
    <SectionList
      ref={(list) => {
        // SectionList is not a ScrollView itself, so the native one inside is looked up through
        // its scroll responder. React calls this with null when the list goes, and then the ref
        // becomes null as well, so nothing keeps hold of a view that is gone.
        scrollRef.current = (list?.getScrollResponder()?.getNativeScrollRef() as ScrollView | undefined) ?? null;
      }}
      sections={years}
      keyExtractor={({ mountCode }) => mountCode}
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      renderSectionHeader={({ section }) => (
        <Text accessibilityRole="header" style={styles.year}>
          {section.title}
        </Text>
      )}
      renderItem={({ item }) => <MonthOfOrders month={item} />}
      ItemSeparatorComponent={SeparatorLine}
      ListEmptyComponent={
        <ListEmptyComponent
          isLoading={isLoading}
          image={AppImages.IC_CASH_REGISTER}
          title={TR(I18nConstants.TR_AUN_NO_HAS_HECHO_NINGUNA_COMPRA)}
          body={TR(I18nConstants.TR_EMPIEZA_A_ANYADIR_PRODUCTOS_A_TU_CARRITO_DESDE_LA_SECCION_DE_LA_TIENDA)}
        />
      }
      ListFooterComponent={isLoadingMore ? <ActivityIndicator color={AppColors.ORANGE_F8951D} /> : undefined}
      ListFooterComponentStyle={styles.footer}
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, reload)}
      onEndReached={loadMore}
      // A list that is shorter than the screen does not always report its end.
      onContentSizeChange={(_, contentHeight) => contentHeight < height && loadMore()}
      onEndReachedThreshold={0.1}
      contentContainerStyle={[styles.list, years.length === 0 && styles.empty, { paddingBottom }]}
    />
  );
}

/**
 * `empty` lets the content grow to the full height of the list, which gives the empty component
 * the whole area. The bottom padding is set apart from these styles because it comes from a hook.
 */
const styles = StyleSheet.create({
  list: { ...bodyColumn, paddingHorizontal: 15 },
  empty: { flexGrow: 1 },
  year: { ...textStyles.pageHeading, marginTop: 20 },
  footer: { paddingTop: 15 },
});
