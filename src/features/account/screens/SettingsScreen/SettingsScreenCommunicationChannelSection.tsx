import { useRef } from "react";
import { StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { useUserData } from "#/core/state/heldMember";
import { transformAppLocaleText } from "#/core/state/transformAppLocaleText";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { textStyles } from "#/ui/theme/textStyles";
import { useIsMemberActive } from "../../hooks/memberHooks";
import { type ChannelOption, EChanelCode, nameOfChannel } from "../../model/ChannelOption";
import { RadioOption } from "./RadioOption";
import { SectionCover } from "./SectionCover";

const ONLINE_EXPLANATIONS = [
  I18nConstants.TR_CANAL_ONLINE_EXPLICACION_1,
  I18nConstants.TR_CANAL_ONLINE_EXPLICACION_2,
  I18nConstants.TR_CANAL_ONLINE_EXPLICACION_3,
  I18nConstants.TR_CANAL_ONLINE_EXPLICACION_4,
];

type Props = {
  communicationChannels: ChannelOption[];
  isLoadingCommunicationChannels: boolean;
  taskUpdateCommChanel: (codigoCanal: EChanelCode) => void;
};

/** How the club writes to the member. */
export function SettingsScreenCommunicationChannelSection(props: Props) {
  const isMemberActive = useIsMemberActive();
  const { codigoCanal, restringirInfo } = useUserData()?.configuracion ?? {};
  const isOnlineLogged = useRef(false);
  const channel = restringirInfo ? undefined : codigoCanal;

  function pick(codcan: EChanelCode) {
    if (codcan === EChanelCode.ONLINE && !isOnlineLogged.current) {
      AnalyticsEvents.LOGIN.CAMBIO_CANAL_DSD_DIALOGO.eventTrack();
      isOnlineLogged.current = true;
    }
    if (restringirInfo) {
      DialogUtils.showDialog(TR(I18nConstants.TR_DENEGASTE_EXPRESAMENTE_LA_RECEPCION_DE_COMUNICACIONES));
    } else props.taskUpdateCommChanel(codcan);
  }

  return (
    <View>
      <Text accessibilityRole="header" style={textStyles.sectionTitle}>
        {TR(I18nConstants.TR_CANAL_DE_COMUNICACION)}
      </Text>
      <View accessibilityRole="radiogroup" style={styles.options}>
        {props.communicationChannels.map((option) => (
          <RadioOption
            key={option.codcan}
            label={transformAppLocaleText(nameOfChannel(option))}
            selected={option.codcan === channel}
            disabled={!isMemberActive}
            onPress={() => pick(option.codcan)}
          />
        ))}
      </View>
      {channel === EChanelCode.ONLINE && (
        <View style={styles.explanations}>
          {ONLINE_EXPLANATIONS.map((key) => (
            <Text key={key} style={textStyles.small}>
              {TR(key)}
            </Text>
          ))}
        </View>
      )}
      <SectionCover isShow={props.isLoadingCommunicationChannels} />
    </View>
  );
}

const styles = StyleSheet.create({
  options: { marginTop: 15, gap: 15 },
  explanations: { marginTop: 15, gap: 5 },
});
