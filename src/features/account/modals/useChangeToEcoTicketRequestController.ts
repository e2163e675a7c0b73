import { useEffect, useState } from "react";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { whileLoading } from "#/core/state/whileLoading";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { asUserChangeEcoTicketState } from "../use-cases/memberChanges";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    ChangeToEcoTicketRequestModal: { onClose: () => void };
  }
}

export function useChangeToEcoTicketRequestController({
  route,
  navigation,
}: ScreenProps<"ChangeToEcoTicketRequestModal">) {
  const { onClose } = route.params;
  const [isLoading, setIsLoading] = useState(false);

  useEffect(() => onClose, [onClose]);

  const activate = async () => {
    try {
      await asUserChangeEcoTicketState(true);
      navigation.goBack();
    } catch {
      setIsLoading(false);
      DialogUtils.showGeneralConnectionErrorModal();
    }
  };

  const onPress = () => {
    setIsLoading(true);
    whileLoading(activate);
  };

  return { isLoading, onPress };
}
