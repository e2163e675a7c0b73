/*
 * Lets the member tick the shopping lists that are to hold one product and confirm with the button
 * in the toolbar. The ticks, loading and saving live in useSelectListController; this screen maps
 * them to cards and buttons. Nothing is sent on a tick, since changes go out together on
 * confirming.
 */
import { FlatList, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { bodyColumn, Screen } from "#/ui/layout/Screen";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBToolbar } from "#/ui/widgets/OBToolbar";
import { TextButton } from "#/ui/widgets/TextButton";
import { FloatingAddButton } from "../../components/FloatingAddButton";
import { EOBShoppingListCardSelectMode, OBShoppingListCard } from "../../components/OBShoppingListCard";
import { UseDontHaveAnyListComponent } from "../../components/UseDontHaveAnyListComponent";
import type { NewListLine } from "../../model/ShoppingList";
import { useSelectListController } from "./useSelectListController";

/**
 * Merges this route into the app's shared parameter list, which is what lets ScreenProps and
 * RouteParams type it by its name.
 */
declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SelectListScreen: {
      /**
       * The product as it would be added to a list; its id also decides which lists start out
       * ticked.
       */
      product: NewListLine;
      /** Runs when the member confirms with a list ticked. */
      trackingFunc: () => void;
    };
  }
}

const { SELECT_LIST_CHECK, SELECT_LIST_UNCHECK } = EOBShoppingListCardSelectMode;

/** Asks which shopping lists are to hold a product. */
export function SelectListScreen({ route, navigation }: ScreenProps<"SelectListScreen">) {
  const { shoppingLists, isTicked, switchTick, isLoading, isRefreshing, reload, isSaving, save, createList } =
    useSelectListController(route.params, navigation);
  // The inset is added to the space for the floating button: with an inset of 34 the list ends
  // with 34 + 80 = 114 of padding.
  const { bottom } = useSafeAreaInsets();
  // While saving, the confirm button and the cards get no handler, so neither a second save nor a
  // changed tick can interfere. isTicked is a new function on each render; as extraData it makes
  // FlatList redraw the cards when a tick changes but the lists don't.
  return (
    <Screen
      toolbar={
        <OBToolbar
          title={TR(I18nConstants.TR_SELECCIONAR_LISTA)}
          imgLeftSource={AppImages.IC_CLOSE}
          rightCustomComponent={() => (
            <TextButton onPress={isSaving ? undefined : save} loading={isSaving} textStyle={textStyles.smallTextButton}>
              {TR(I18nConstants.TR_ACEPTAR)}
            </TextButton>
          )}
        />
      }
    >
      <FlatList
        data={shoppingLists}
        extraData={isTicked}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <OBShoppingListCard
            list={item}
            onPress={isSaving ? undefined : switchTick}
            selectMode={isTicked(item) ? SELECT_LIST_CHECK : SELECT_LIST_UNCHECK}
            style={styles.card}
          />
        )}
        ListEmptyComponent={<UseDontHaveAnyListComponent isLoading={isLoading} />}
        refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, reload)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 80 }]}
      />
      <FloatingAddButton onPress={createList} accessibilityLabel={TR(I18nConstants.TR_CREAR_NUEVA_LISTA)} />
    </Screen>
  );
}

/**
 * The bottom padding is missing here because it depends on the inset and is added during
 * rendering.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    ...bodyColumn,
    paddingTop: 10,
    paddingHorizontal: 15,
  },
  card: { marginBottom: 10 },
});
