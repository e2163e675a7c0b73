import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { transformAppLocaleText } from "#/core/state/transformAppLocaleText";
import { whileLoading } from "#/core/state/whileLoading";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { RadioOptionSelectionModalTemplate } from "#/ui/modals/RadioOptionSelectionModalTemplate";
import { type ChannelOption, nameOfChannel } from "../model/ChannelOption";
import { asUserChangeCommunicationChannel } from "../use-cases/memberChanges";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    SelectCommunicationChannelModal: { channels: ChannelOption[] };
  }
}

function choose({ codcan }: ChannelOption) {
  goBack();
  AnalyticsEvents.CONFIGURACION.CAMBIAR_CANAL.eventTrack();
  void whileLoading(() => asUserChangeCommunicationChannel(codcan).catch(DialogUtils.showGeneralConnectionErrorModal));
}

/** Asks a member who takes the club's communications again how they should come. */
export function SelectCommunicationChannelModal({ route }: ScreenProps<"SelectCommunicationChannelModal">) {
  return (
    <RadioOptionSelectionModalTemplate
      title={TR(I18nConstants.TR_CANAL_DE_COMUNICACION)}
      body={TR(I18nConstants.TR_COMO_QUIERES_QUE_RUVIZI_TE_ENVIE_EL_CHEQUE)}
      options={route.params.channels}
      titleExtractor={(channel) => transformAppLocaleText(nameOfChannel(channel))}
      onSelectOption={choose}
    />
  );
}
