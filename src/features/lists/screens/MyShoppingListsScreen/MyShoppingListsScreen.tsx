/*
 * Shows the member's shopping lists under a header with the quick list, and leads on to a list's
 * details, a new list or the product search. The outer component starts two loads and holds their
 * progress; the inner one draws what the store contains. Loaded lists therefore reach the screen
 * through ShoppingListReducer, not through the result of the load.
 */
import { useEffect } from "react";
import { FlatList, StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate, navigatePush } from "#/core/navigation/navigationRef";
import { useAppSelector } from "#/core/state/AppStore";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { MyShoppingCardState } from "#/features/cart/components/MyShoppingCardState";
import { MyShoppingCarToolbar } from "#/features/catalogue/components/MyShoppingCarToolbar";
import { searchForList } from "#/features/catalogue/services/goToResultProductScreenFromSearch";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { bodyColumn, Screen } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { textStyles } from "#/ui/theme/textStyles";
import { FloatButton } from "#/ui/widgets/FloatButton";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBShoppingListCard } from "../../components/OBShoppingListCard";
import { SmartListHeader } from "../../components/SmartListHeader";
import { UseDontHaveAnyListComponent } from "../../components/UseDontHaveAnyListComponent";
import type { ShoppingList } from "../../model/ShoppingList";
import { TOLSmartListServices } from "../../services/TOLSmartListServices";
import { TolListUtils } from "../../services/TolListUtils";

const { LISTAS } = AnalyticsEvents;

/**
 * The whole list travels as a route parameter, so the details screen has something to draw before
 * it has loaded anything.
 */
function openList(list: ShoppingList) {
  navigate(EScreenConstants.LIST_DETAILS_SCREEN, { list });
  LISTAS.VER_DETALLES.eventTrack();
}

function createList() {
  LISTAS.CREAR_NUEVA_LISTA.eventTrack();
  navigate(EScreenConstants.ADD_NEW_LIST_SCREEN, {});
}

const searchProducts = () => navigatePush(EScreenConstants.SEARCH_PRODUCTS_SCREEN, searchForList);

/** The member's quick list and named lists. A change of language draws them again without loading them. */
export function MyShoppingListsScreen() {
  // Just its reload is used below: the progress of the quick list doesn't show in the spinner, and
  // its failure is reported by the dialog.
  const quickList = useLoad(
    TOLSmartListServices.getInstance().getDefaultList,
    "",
    DialogUtils.showGeneralConnectionErrorModal,
  );
  // No dialog is passed here. A failure goes down as hasFailed and is told in the place of the
  // empty list, so lists already in the store stay visible without that message.
  const lists = useLoad(TolListUtils.getInstance().updateShoppingListFromServer);
  // The empty dependencies tie the event to the mounting of the screen. A change of language
  // doesn't repeat it, since that remounts the inner component alone.
  useEffect(() => TargetOneManthan.postEvent("Consultar_LDC"), []);

  const { isLoading, isRefreshing, failure } = lists;
  // The language is the key of Lists: a new one mounts the whole tree again, so that each TR text
  // is looked up anew. The loads live above the key and are not restarted.
  return (
    <Lists
      key={useAppLanguage()}
      isLoading={isLoading}
      isRefreshing={isRefreshing}
      hasFailed={!!failure}
      refresh={() => {
        // Pulling down reloads both, though isRefreshing follows the named lists alone.
        quickList.reload();
        lists.reload();
      }}
    />
  );
}

type Props = { isLoading: boolean; isRefreshing: boolean; hasFailed: boolean; refresh: () => void };

/**
 * While the first load runs with no lists in the store, the quick list's header stays hidden. With
 * two lists already there it is drawn during loading too.
 */
function Lists({ isLoading, isRefreshing, hasFailed, refresh }: Props) {
  const shoppingLists = useAppSelector((state) => state.ShoppingListReducer.shoppingLists);
  return (
    <Screen
      toolbar={
        <MyShoppingCarToolbar onTouchSearchContainer={searchProducts} rightComponent={() => <MyShoppingCardState />} />
      }
    >
      <FlatList
        data={shoppingLists}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <OBShoppingListCard list={item} onPress={openList} style={styles.card} />}
        ListHeaderComponent={
          <View style={styles.header}>
            <Text accessibilityRole="header" style={textStyles.pageHeading}>
              {TR(I18nConstants.TR_MIS_LISTAS_DE_LA_COMPRA)}
            </Text>
            {/* Above lists that are there already it shows at once, or it would push them down later. */}
            {(!isLoading || shoppingLists.length > 0) && <SmartListHeader />}
          </View>
        }
        ListEmptyComponent={<UseDontHaveAnyListComponent isLoading={isLoading} isDownloadError={hasFailed} />}
        refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, refresh)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
      <FloatButton onPress={createList} accessibilityLabel={TR(I18nConstants.TR_CREAR_NUEVA_LISTA)} />
    </Screen>
  );
}

/**
 * flexGrow lets the content fill the height of the screen even without cards, which gives the
 * empty state the full space.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    ...bodyColumn,
    paddingTop: 10,
    paddingHorizontal: 15,
    // The last card scrolls clear of the button.
    paddingBottom: 80,
  },
  header: { gap: 15, marginBottom: 25 },
  card: { marginBottom: 10 },
});
