/*
 * Keeps the member's ticks for one product apart from the stored lists and, on saving, sends the
 * difference between the two. A list without a choice shows whether it holds the product, so a
 * store update shows through there. After a failed save the choices stay, and the next try first
 * fetches the lists again to learn what has already been done.
 */
import { useRef, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import type { Id } from "#/core/model/Id";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle, RouteParams } from "#/core/navigation/RootParamList";
import { whenInFront } from "#/core/navigation/whenInFront";
import { AppStore, useAppSelector } from "#/core/state/AppStore";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import type { ShoppingList } from "../../model/ShoppingList";
import { TolListUtils } from "../../services/TolListUtils";

const { LISTAS } = AnalyticsEvents;
const lists = TolListUtils.getInstance();
/**
 * Read at call time: after an await, the shoppingLists of the render may be outdated.
 */
const heldLists = () => AppStore.getState().ShoppingListReducer.shoppingLists;

export function useSelectListController(
  { product, trackingFunc }: RouteParams<"SelectListScreen">,
  navigation: RouteHandle,
) {
  const shoppingLists = useAppSelector((state) => state.ShoppingListReducer.shoppingLists);
  /** The lists that the member has ticked or unticked. The others show whether they hold the product. */
  const [choices, setChoices] = useState<Record<Id, boolean | undefined>>({});
  const [isSaving, setIsSaving] = useState(false);
  /** Set from the first try on: if that fails, its calls may have reached the store all the same. */
  const isInDoubt = useRef(false);

  const { isLoading, isRefreshing, reload } = useLoad(
    async () => {
      await lists.updateShoppingListFromServer();
      // Reached after a successful update, so a failed reload keeps the member's choices.
      setChoices({});
    },
    "",
    DialogUtils.showGeneralConnectionErrorModal,
    shoppingLists.length > 0,
  );

  const holds = ({ products }: ShoppingList) => products.includes(product.id);
  // `??` lets an explicit false stand: a list that holds the product but was unticked gives false,
  // not true.
  const isTicked = (list: ShoppingList) => choices[list.id] ?? holds(list);

  /** Saves one list after the other. A second try sends only what is left. */
  async function saveChoices() {
    if (isInDoubt.current) await lists.updateShoppingListFromServer();
    // Set before the first call goes out, so a failure at any later point leads to a fresh look at
    // the lists.
    isInDoubt.current = true;
    const all = heldLists();
    if (all.some(isTicked)) trackingFunc();
    // One call at a time, additions before removals. The first failure stops the rest, but calls
    // already done stay done.
    for (const list of all) if (isTicked(list) && !holds(list)) await lists.addItem([product], list);
    for (const list of all) if (!isTicked(list) && holds(list)) await lists.removeItemFromList(list.id, product.id);
  }

  return {
    shoppingLists,
    isTicked,
    // Stores the opposite of what is shown, so the first press on a list that holds the product
    // records false.
    switchTick: (list: ShoppingList) => setChoices({ ...choices, [list.id]: !isTicked(list) }),
    isLoading,
    isRefreshing,
    reload,
    isSaving,
    async save() {
      setIsSaving(true);
      try {
        await saveChoices();
        whenInFront(navigation, goBack);
        LISTAS.GUARDAR_PRODUCTOS_DESDE_SELECCION_LISTA.eventTrack();
      } catch (failure) {
        // The screen stays open with its ticks, ready for another try.
        DialogUtils.showGeneralConnectionErrorModal(failure);
      }
      // The catch above swallows the failure, so this line unlocks the screen after either
      // outcome.
      setIsSaving(false);
    },
    createList() {
      LISTAS.CREAR_NUEVA_LISTA_DESDE_ANYADIR_PRODUCTO.eventTrack();
      navigate(EScreenConstants.ADD_NEW_LIST_SCREEN, { editMode: false, onEndScreenAction: goBack });
    },
  };
}
