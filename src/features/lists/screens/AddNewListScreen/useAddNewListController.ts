import { useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goBack, navigateReplace } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { whenInFront } from "#/core/navigation/whenInFront";
import type { TolServiceError } from "#/core/requests/TolServiceError";
import { I18nConstants } from "#/i18n/I18nConstants";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import type { NewShoppingList } from "../../api/listCalls";
import type { ShoppingList } from "../../model/ShoppingList";
import { TolListUtils } from "../../services/TolListUtils";

export type AddNewListParams = {
  /** Renames `listToEdit`. Otherwise a new list is made. */
  editMode?: boolean;
  /** The list to rename. A new list only takes its name from it, as a suggestion. */
  listToEdit?: ShoppingList;
  /** The products that a new list begins with. */
  initialProducts?: NewShoppingList["products"];
  /** Replaces opening the list at the end. */
  onEndScreenAction?: () => void;
};

const { LISTAS } = AnalyticsEvents;
const lists = TolListUtils.getInstance();

/** What the store refuses about a new name, by its own codes. */
const NAME_PROBLEMS: Record<string, TextKey | undefined> = {
  "41": I18nConstants.TR_ERROR_LISTA_CON_NOMBRE_DEMASIADO_LARGO,
  "64": I18nConstants.TR_ERROR_LISTAS_CON_EL_MISMO_NOMBRE,
};

export function useAddNewListController(params: AddNewListParams, navigation: RouteHandle) {
  const { editMode = false, listToEdit, initialProducts = [], onEndScreenAction } = params;
  const [name, setName] = useState(listToEdit?.name ?? "");
  const [isSaving, setIsSaving] = useState(false);

  function leaveTo(list: ShoppingList) {
    whenInFront(navigation, () =>
      onEndScreenAction ? onEndScreenAction() : navigateReplace(EScreenConstants.LIST_DETAILS_SCREEN, { list }),
    );
  }

  async function rename(list: ShoppingList) {
    try {
      leaveTo(await lists.editList({ ...list, name }));
      LISTAS.EDITAR_LISTA_EXITO.eventTrack();
    } catch (failure) {
      if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
      LISTAS.EDITAR_LISTA_ERROR.eventTrack();
      DialogUtils.showDialog(TR(I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_EDITAR_LA_LISTA));
    }
  }

  async function create() {
    try {
      leaveTo(await lists.createNewShoppingListFromServer({ name, products: initialProducts, remarks: "" }));
      LISTAS.CREAR_NUEVA_LISTA_EXITO.eventTrack();
    } catch (failure) {
      if (failure === EServiceErrorCodes.MEMBER_HAS_LEFT) return;
      LISTAS.CREAR_NUEVA_LISTA_ERROR.eventTrack();
      // The store may have made the list all the same, and then refuses a second one of that name: load the lists.
      lists.updateShoppingListFromServer().catch(() => {});
      const problem = NAME_PROBLEMS[(failure as TolServiceError).error?.meta?.errorType ?? ""];
      if (problem) DialogUtils.showDialog(TR(problem));
      else DialogUtils.showGeneralConnectionErrorModal(failure);
    }
  }

  return {
    editMode,
    name,
    setName,
    isSaving,
    async save() {
      if (editMode && !listToEdit) return goBack();
      setIsSaving(true);
      await (editMode && listToEdit ? rename(listToEdit) : create());
      setIsSaving(false);
    },
    cancel() {
      (editMode ? LISTAS.CANCELAR_EDITAR_UNA_LISTA : LISTAS.CANCELAR_CREAR_UNA_LISTA).eventTrack();
      goBack();
    },
  };
}
