import { goBack } from "#/core/navigation/navigationRef";
import { AppLoadingSliceActions } from "#/core/state/AppLoadingReducer";
import { useAppDispatch } from "#/core/state/AppStore";
import { useIsEcoTicketActive } from "#/features/account/hooks/useIsEcoTicketActive";
import { asUserChangeEcoTicketState } from "#/features/account/use-cases/asUserChangeEcoTicketState";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

const { onChangeLoadingState } = AppLoadingSliceActions;

export function useChangeEcoTicketStateModalController() {
  const userHaveEcoTicket = useIsEcoTicketActive();
  const dispatch = useAppDispatch();

  const onPressChange = async () => {
    goBack();
    dispatch(onChangeLoadingState({ isLoading: true, showLoading: true }));
    await asUserChangeEcoTicketState(!userHaveEcoTicket).catch(DialogUtils.showGeneralConnectionErrorModal);
    dispatch(onChangeLoadingState({ isLoading: false }));
  };

  return { userHaveEcoTicket, onPressChange };
}
