import { useEffect, useState } from "react";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { AppLoadingSliceActions } from "#/core/state/AppLoadingReducer";
import { useAppDispatch } from "#/core/state/AppStore";
import { asUserChangeEcoTicketState } from "#/features/account/use-cases/asUserChangeEcoTicketState";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";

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
  const dispatch = useAppDispatch();

  useEffect(() => onClose, [onClose]);

  const onPress = async () => {
    setIsLoading(true);
    dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: true, showLoading: true }));
    try {
      await asUserChangeEcoTicketState(true);
      navigation.goBack();
    } catch {
      setIsLoading(false);
      DialogUtils.showGeneralConnectionErrorModal();
    }
    dispatch(AppLoadingSliceActions.onChangeLoadingState({ isLoading: false }));
  };

  return { isLoading, onPress };
}
