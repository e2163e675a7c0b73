import { useEffect, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { useUserData } from "#/core/state/heldMember";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { useLoad } from "#/ui/layout/useLoad";
import type { EChanelCode } from "../../model/ChannelOption";
import { LoginUtils } from "../../services/LoginUtils";
import { showSignUpInProcess } from "../../services/showSignUpInProcess";
import { UserService } from "../../services/UserService";
import { asUserChangeCommunicationChannel } from "../../use-cases/memberChanges";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    /** The navigator gives the event that tells of a new channel; callers give nothing. */
    SettingsScreen: { changeChanelEvent: string } | undefined;
  }
}

async function loadMemberAndChannels() {
  await LoginUtils.updateUser();
  const { data } = await UserService.getInstance().getUserCommunicationChannel();
  return data.data;
}

export function useSettingsScreenController({ route }: ScreenProps<"SettingsScreen">) {
  // If it fails, the member in the state is enough, without channels to choose from.
  const { answer: communicationChannels = [], isLoading } = useLoad(loadMemberAndChannels);
  const [isChangingChannel, setIsChangingChannel] = useState(false);
  const activo = useUserData()?.configuracion.activo;

  useEffect(() => {
    // A member who has just been logged out has no sign-up to wait for.
    if (activo === false) showSignUpInProcess();
  }, [activo]);

  function taskUpdateCommChanel(codigoCanal: EChanelCode) {
    if (!activo) return;
    AnalyticsEvents.CONFIGURACION.CAMBIAR_CANAL.eventTrack();
    setIsChangingChannel(true);
    asUserChangeCommunicationChannel(codigoCanal)
      .then(() => route.params && TargetOneManthan.postEvent(route.params.changeChanelEvent))
      .catch(DialogUtils.showGeneralConnectionErrorModal)
      .finally(() => setIsChangingChannel(false));
  }

  return {
    isLoading,
    isLoadingCommunicationChannels: isLoading || isChangingChannel,
    communicationChannels,
    taskUpdateCommChanel,
  };
}
