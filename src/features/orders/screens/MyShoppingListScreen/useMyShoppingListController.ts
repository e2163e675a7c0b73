import { useNavigationState } from "@react-navigation/native";
import { useRef, useState } from "react";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { AppStore, useAppSelector } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { TOLMyShoppingsService } from "../../services/TOLMyShoppingsService";

const useMyOnlineShoppingReducer = () => useAppSelector((state) => state.MyOnlineShoppingsReducer);

const service = TOLMyShoppingsService.getInstance();

/**
 * Loads the next page, and goes on as long as new orders only fall into months that are listed already: a month hides
 * its orders until it is unfolded, so nothing new would show.
 */
async function loadNextMonths() {
  const held = () => AppStore.getState().MyOnlineShoppingsReducer;
  const countMonths = () => held().transformedDataForMyshoppingsListScreen.flatMap(({ data }) => data).length;
  const months = countMonths();
  let earlier = 0;
  while (held().hasMore && held().orders.length > earlier && countMonths() === months) {
    earlier = held().orders.length;
    await service.loadNextMyShoppingsPage();
  }
}

/** The orders stay in the state when the screen closes. */
export function useMyShoppingListController(navigation: RouteHandle) {
  const { orders, transformedDataForMyshoppingsListScreen: years } = useMyOnlineShoppingReducer();
  // Whether another screen lies above; modals do not count.
  const isCovered = useNavigationState(
    ({ routes, index }) => routes[index].name !== EScreenConstants.MY_SHOPPING_LIST_SCREEN,
  );
  const [isOld, setIsOld] = useState(service.isListOld);
  const isEmpty = orders.length === 0;
  // A new order empties the list in the state. It is loaded again once the member comes back here.
  const isHeld = (!isEmpty && !isOld) || isCovered;
  const { isLoading, failure, isRefreshing, reload } = useLoad(
    async () => {
      // A logout empties it too.
      if (!isUserLogged()) throw EServiceErrorCodes.MEMBER_HAS_LEFT;
      await service.loadNextMyShoppingsPage(true);
      setIsOld(false);
    },
    String(isHeld),
    (failure) =>
      isEmpty && !isCovered && DialogUtils.showGeneralConnectionErrorModal(failure, undefined, navigation.goBack),
    isHeld,
  );
  const [isLoadingMore, setIsLoadingMore] = useState(false);
  const isAsking = useRef(false);

  async function loadMore() {
    if (isRefreshing || isAsking.current) return;
    isAsking.current = true;
    setIsLoadingMore(true);
    await loadNextMonths().catch(() => {});
    isAsking.current = false;
    setIsLoadingMore(false);
  }

  return {
    years,
    // A failure closes the screen. Until then it must not say that there are no orders.
    isLoading: isLoading || failure !== undefined,
    isRefreshing,
    isLoadingMore,
    /** Goes on to the next page, which may have failed before. */
    reload: () => reload().then(loadMore),
    loadMore,
  };
}
