import { Fragment, useState } from "react";
import { StyleSheet, Text, View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { useUserData } from "#/core/state/heldMember";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { textStyles } from "#/ui/theme/textStyles";
import { SeparatorLine } from "#/ui/widgets/SeparatorLine";
import { TextWithSwitch } from "#/ui/widgets/SwitchRow";
import { useIsMemberActive } from "../../hooks/memberHooks";
import type { ChannelOption } from "../../model/ChannelOption";
import {
  asUserChangeComercialCommunicationInfoState,
  asUserChangeCustomerSupportState,
  asUserChangeSegmentationState,
} from "../../use-cases/memberChanges";
import { SectionCover } from "./SectionCover";

const OPTIONS = [
  {
    setting: "restringirInfo",
    text: I18nConstants.TR_NO_QUIERO_RECIBIR_COMUNICACIONES_COMERCIALES,
    change: asUserChangeComercialCommunicationInfoState,
  },
  {
    setting: "isInfoSegmentationRestrained",
    text: I18nConstants.TR_NO_QUIERO_QUE_ANALICEN_MIS_HABITOS,
    change: asUserChangeSegmentationState,
  },
  {
    setting: "isConectarEnNombreActive",
    text: I18nConstants.TR_QUIERO_QUE_EL_EQUIPO_DE_ATENCION_AL_CLIENTE,
    change: asUserChangeCustomerSupportState,
  },
] as const;

type Option = (typeof OPTIONS)[number];

type Props = { communicationChannels: ChannelOption[]; isLoadingCommunicationChannels: boolean };

/** What the member refuses, and what the member allows. */
export function SettingsScreenPrivacyOptionsSection({ communicationChannels, isLoadingCommunicationChannels }: Props) {
  const isMemberActive = useIsMemberActive();
  const settings = useUserData()?.configuracion;
  /** The change that is being saved. It shows at once; if it fails, the member's record shows again. */
  const [pending, setPending] = useState<{ setting: Option["setting"]; value: boolean }>();

  function toggle({ setting, change }: Option, value: boolean) {
    if (!settings) return;
    if (setting === "restringirInfo" && !value && usesNewService()) {
      // For the new member service, choosing a channel is the consent.
      navigate(EModalConstants.SELECT_COMMUNICATION_CHANNEL_MODAL, { channels: communicationChannels });
      return;
    }
    setPending({ setting, value });
    change(value)
      .catch(DialogUtils.showGeneralConnectionErrorModal)
      .finally(() => setPending(undefined));
  }

  return (
    <View>
      <Text accessibilityRole="header" style={textStyles.sectionTitle}>
        {TR(I18nConstants.TR_PRIVACIDAD)}
      </Text>
      <Text style={styles.description}>{TR(I18nConstants.TR_PARA_OPONERTE_A_LOS_TRAMITES)}</Text>
      {OPTIONS.map((option, index) => (
        <Fragment key={option.setting}>
          {index > 0 && <SeparatorLine />}
          <TextWithSwitch
            body={TR(option.text)}
            value={pending?.setting === option.setting ? pending.value : !!settings?.[option.setting]}
            disabled={!isMemberActive}
            onChangeValue={(value) => toggle(option, value)}
          />
        </Fragment>
      ))}
      <SectionCover isShow={!!pending || isLoadingCommunicationChannels} />
    </View>
  );
}

const styles = StyleSheet.create({
  description: { ...textStyles.small, marginTop: 5 },
});
