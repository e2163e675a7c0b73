/*
 * Gathers what the favourites tab shows and does: the list, the state of the selection period, a
 * notice and the press handlers. The offers shown come from the favourites hook, while the answer
 * of the load goes into the notice alone. Pressing the period banner leads to the choice or to a
 * modal, depending on the period.
 */
import { useIsFocused } from "@react-navigation/native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { useFavoritesList } from "../../hooks/coupons";
import { useFavoritesSelectionPreriodInfo } from "../../hooks/favouriteChoice";
import { useOffersNotice } from "../../hooks/firstOffers";
import { useNotificationsRequest } from "../../hooks/useNotificationsRequest";
import type { CouponEntity } from "../../model/CouponEntity";
import { checkUserPermission } from "../../services/checkUserPermission";
import { FavoritesService } from "../../services/FavoritesService";
import { openOffer } from "../../services/openOffer";
import { asUserGetMyFavourites } from "../../use-cases/asUserGetMyFavourites";

async function loadFavourites() {
  // Not awaited, and its rejection is swallowed, so a failed period check neither delays nor fails
  // the favourites.
  FavoritesService.checkFavoritesPeriod().catch(() => {});
  return asUserGetMyFavourites();
}

export function useMisFavoritosScreenController() {
  const favoritesList = useFavoritesList();
  const selectionPeriodInfo = useFavoritesSelectionPreriodInfo();
  const { answer, isRefreshing, reload } = useLoad(
    loadFavourites,
    "",
    DialogUtils.showGeneralConnectionErrorModal,
    true,
  );
  // Strict comparison: an undefined flag counts as a closed period.
  const isSelectionPeriod = selectionPeriodInfo.editable === true;
  useNotificationsRequest(
    TR(I18nConstants.TR_QUIERES_SELECCIONAR_CADA_MES_TUS_DESCUENTOS_MIS_FAVORITOS),
    useIsFocused(),
  );

  return {
    favoritesList,
    notice: useOffersNotice(answer),
    selectionPeriodInfo,
    refreshing: isRefreshing,
    _loadUserFavorites: reload,
    /** The member can choose today. */
    isSelectionPeriod,

    // Permission comes first, so without it not even the closed-period modal opens. The event is
    // tracked on the last path alone, when the selection screen has been asked for.
    _onSelectionPeriodPress() {
      if (!checkUserPermission()) return;
      if (!isSelectionPeriod) return navigate(EModalConstants.SELECTION_PERIOD_CLOSED_MODAL);
      navigate(EScreenConstants.MIS_FAVORITES_SELECTED_SCREEN);
      AnalyticsEvents.FAVORITO.VER_EDITAR_SELECCION_MF.eventTrack();
    },

    onPressOffer: (offer: CouponEntity) => openOffer(offer, favoritesList),
  };
}
