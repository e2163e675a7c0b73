import { goBack } from "#/core/navigation/navigationRef";
import { whileLoading } from "#/core/state/whileLoading";
import { useIsEcoTicketActive } from "#/features/account/hooks/useIsEcoTicketActive";
import { asUserChangeEcoTicketState } from "#/features/account/use-cases/asUserChangeEcoTicketState";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

export function useChangeEcoTicketStateModalController() {
  const userHaveEcoTicket = useIsEcoTicketActive();

  const onPressChange = async () => {
    goBack();
    await whileLoading(() =>
      asUserChangeEcoTicketState(!userHaveEcoTicket).catch(DialogUtils.showGeneralConnectionErrorModal),
    );
  };

  return { userHaveEcoTicket, onPressChange };
}
