import { goBack } from "#/core/navigation/navigationRef";
import { whileLoading } from "#/core/state/whileLoading";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useIsEcoTicketActive } from "../hooks/memberHooks";
import { asUserChangeEcoTicketState } from "../use-cases/memberChanges";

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
