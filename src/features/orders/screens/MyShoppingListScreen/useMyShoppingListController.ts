import { useRef, useState } from "react";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { goBack } from "#/core/navigation/navigationRef";
import { useAppSelector } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { TOLMyShoppingsService } from "../../services/TOLMyShoppingsService";

const useMyOnlineShoppingReducer = () => useAppSelector((state) => state.MyOnlineShoppingsReducer);

/** The orders stay in the state when the screen closes. */
export function useMyShoppingListController() {
  const { orders, hasMore, transformedDataForMyshoppingsListScreen: years } = useMyOnlineShoppingReducer();
  const service = TOLMyShoppingsService.getInstance();
  const isHeld = orders.length > 0;
  const { isLoading, failure, isRefreshing, reload } = useLoad(
    async () => {
      if (!isUserLogged()) throw EServiceErrorCodes.MEMBER_HAS_LEFT;
      await service.loadNextMyShoppingsPage(true);
    },
    // A new order takes the held ones out of the state, as a log-out does: then they are loaded anew.
    String(isHeld),
    (failure) => !isHeld && DialogUtils.showGeneralConnectionErrorModal(failure, undefined, goBack),
    isHeld,
  );
  const [isLoadingMore, setIsLoadingMore] = useState(false);
  const isAsking = useRef(false);

  async function loadMore() {
    if (!hasMore || isRefreshing || isAsking.current) return;
    isAsking.current = true;
    setIsLoadingMore(true);
    await service.loadNextMyShoppingsPage().catch(() => {});
    isAsking.current = false;
    setIsLoadingMore(false);
  }

  return {
    years,
    // A failure closes the screen: it must not say that there are no orders.
    isLoading: isLoading || failure !== undefined,
    isRefreshing,
    isLoadingMore,
    reload,
    loadMore,
  };
}
