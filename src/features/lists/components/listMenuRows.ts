import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigate } from "#/core/navigation/navigationRef";
import { watchScreen } from "#/core/navigation/watchScreen";
import { AppStore } from "#/core/state/AppStore";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { shareText } from "#/ui/toast/shareText";
import type { PopupMenuButton } from "#/ui/widgets/OBAppPopupMenu";
import { linesOf, shareTextOf } from "../model/listContent";
import type { ShoppingList, ShoppingListDetails } from "../model/ShoppingList";
import { TolListUtils } from "../services/TolListUtils";

/** Run before and after a row's work, whether it succeeds or not. */
type Step = () => void;

const lists = TolListUtils.getInstance();
const nothing = () => {};

/** Sends the list as a text. Without its details they are fetched first. */
export const MenuRowShareList = (
  list?: ShoppingList,
  details?: ShoppingListDetails,
  start: Step = nothing,
  end: Step = nothing,
): PopupMenuButton => ({
  text: TR(I18nConstants.TR_COMPARTIR),
  async onPress() {
    if (!list) return;
    start();
    const isStillInFront = watchScreen();
    try {
      const { name } = list;
      const message = shareTextOf(details ?? (await lists.getListProducts(list)));
      if (message && isStillInFront()) await shareText({ title: name, subject: name, message });
    } catch {
      // Either the member has closed the share sheet, or they see that none has opened.
    }
    end();
  },
});

/** Asks, then deletes the list. */
export const MenuRowRemoveShoppingList = (
  list: ShoppingList,
  start: Step = nothing,
  end: Step = nothing,
): PopupMenuButton => {
  async function remove() {
    goBack();
    start();
    const removal = lists.removeList(list);
    await removal.catch(nothing);
    // Before the dialog, as `end` may open a screen, which closes every dialog.
    end();
    removal.catch(DialogUtils.showGeneralConnectionErrorModal);
  }
  return {
    text: TR(I18nConstants.TR_ELIMINAR),
    onPress: () =>
      DialogUtils.showCompleteDialog(
        TR(I18nConstants.TR_DESEA_ELIMINAR_LA_LISTA_X, list.name),
        remove,
        TR(I18nConstants.TR_ELIMINAR),
      ),
  };
};

/** Offers to add the list's products to the cart, but for those that the member has at home. */
export const MenuRowAddToShoppingCar = (list: ShoppingList, start: Step, end: Step): PopupMenuButton => ({
  text: TR(I18nConstants.TR_ANYADIR_AL_CARRITO),
  async onPress() {
    start();
    const isStillInFront = watchScreen();
    AnalyticsEvents.CARRITO.IR_ANYADIR_AL_CARRITO_LISTA_MENU.eventTrack();
    try {
      await lists.loadIHaveAlreadyProductData();
      const lines = linesOf(await lists.getListProducts(list));
      const owned = AppStore.getState().ShoppingListReducer.iHaveSelectedItems?.[list.id] ?? {};
      const products = lines
        .filter(({ product }) => !(product.id in owned))
        .map(({ product, quantity, remarks }) => ({ id: product.id, remark: remarks, quantity }));
      if (products.length && isStillInFront()) navigate(EModalConstants.OBADD_PRODUCTS_INTO_LIST_MODAL, { products });
    } catch (failure) {
      DialogUtils.showGeneralConnectionErrorModal(failure);
    }
    end();
  },
});

export const MenuRowRenameList = (list: ShoppingList): PopupMenuButton => ({
  text: TR(I18nConstants.TR_RENOMBRAR),
  onPress() {
    navigate(EScreenConstants.ADD_NEW_LIST_SCREEN, { editMode: true, listToEdit: list, onEndScreenAction: goBack });
    AnalyticsEvents.LISTAS.EDITAR_LISTA.eventTrack();
  },
});
