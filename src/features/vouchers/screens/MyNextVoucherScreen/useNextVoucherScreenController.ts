/*
 * Supplies the next voucher screen with the member's daily record and its reload, and decides what
 * happens on opening. One effect watches the record, and either leaves the screen or shows a
 * notice. Another waits a moment and then starts the tour for those who still need it.
 */
import { useEffect, useEffectEvent } from "react";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { RouteHandle } from "#/core/navigation/RootParamList";
import { whenInFront } from "#/core/navigation/whenInFront";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { useAppSelector } from "#/core/state/AppStore";
import { useUserData } from "#/core/state/heldMember";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import { CopilotService } from "#/ui/tour/CopilotService";
import { asUserUpdateMyNextCheque, endChequesLoading } from "../../use-cases/userCheques";

/** By then the screen has opened, and has stood still for half a second. */
const TOUR_DELAY_MS = 850;

type Props = {
  navigation: RouteHandle;
  /** Runs the guided tour. */
  start?: () => void;
};

export function useNextVoucherScreenController({ navigation, start }: Props) {
  const chequeDiario = useUserData()?.cheque_diario;
  const hasVouchers = useAppSelector(({ ChequesReducer }) => ChequesReducer.chequesList.length > 0);
  // The loading state is ended in finally, so a failed request clears it as well.
  const { isRefreshing, reload } = useLoad(
    () => asUserUpdateMyNextCheque().finally(endChequesLoading),
    "",
    DialogUtils.showGeneralConnectionErrorModal,
    hasVouchers,
  );

  // Runs again whenever the record changes, so a reload can bring the notice up once more. Both
  // actions go through whenInFront, which ties them to this screen's own navigation.
  useEffect(() => {
    if (!chequeDiario) whenInFront(navigation, () => navigation.goBack());
    else if (RemoteConfig.isNextVoucherDaysBlocked()) {
      whenInFront(navigation, () => DialogUtils.showMounthShoopingsNotUpdatedModal(chequeDiario, true));
    }
  }, [chequeDiario, navigation]);

  // An effect event sees the latest start and navigation, although the timer's effect runs just
  // once. Focus is checked first, so a member who has moved on isn't asked about the tour at all.
  const startFirstTour = useEffectEvent(async () => {
    if (navigation.isFocused() && (await CopilotService.needShowMyNextGiftCopilot())) start?.();
  });
  useEffect(() => {
    const timer = setTimeout(() => startFirstTour(), TOUR_DELAY_MS);
    // Leaving before the delay is over cancels the tour.
    return () => clearTimeout(timer);
  }, []);

  return {
    chequeDiario,
    refreshing: isRefreshing,
    reloadCheques: reload,
    onCompraDelMesPress: () => navigate(EScreenConstants.TICKETS_SCREEN, {}),
  };
}
