import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { CommonUtils } from "#/ui/format/CommonUtils";
import { checkUserPermission } from "../services/checkUserPermission";

const wasShownToday = () =>
  CommonUtils.isSameDay(AppStore.getState().MasterDataReducer.chooseFavoritesProductsModalShownDate, new Date());

function canChooseMore() {
  const {
    editable,
    current_favourites = 0,
    max_favourites = 0,
  } = AppStore.getState().MisFavoritosReducer.selectionPeriodInfo;
  return editable === true && current_favourites < max_favourites;
}

/** Invites a member who can still choose their next favourites, once a day. */
export async function openChooseFavoritesProductsModalIfNeeded(): Promise<void> {
  if (!isUserLogged() || wasShownToday() || !canChooseMore() || !checkUserPermission(undefined, false)) return;
  await new Promise<void>((onClose) => navigate(EModalConstants.CHOOSE_FAVORITES_PRODUCTS_MODAL, { onClose }));
}
