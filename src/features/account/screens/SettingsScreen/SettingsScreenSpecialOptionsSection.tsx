import { useState } from "react";
import { View } from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { NFCStatus } from "#/core/state/MasterDataReducer";
import { useNfcData } from "#/core/state/useNfcData";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { openNfcSettings } from "#/platform/nfc";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { SeparatorLine } from "#/ui/widgets/SeparatorLine";
import { TextWithSwitch } from "#/ui/widgets/SwitchRow";
import {
  useDeviceBiometryType,
  useIsEcoTicketActive,
  useIsMemberActive,
  useIsUserIdentificationAPassport,
  useUserExtraIdentification,
} from "../../hooks/memberHooks";
import { ExtraIdentificationType } from "../../model/UserLogin";
import { LoginUtils } from "../../services/LoginUtils";

const onOrOff = (isOn: boolean) => TR(isOn ? I18nConstants.TR_ACTIVADO : I18nConstants.TR_DESACTIVADO);

/** What depends on the member's document and on the device. */
export function SettingsScreenSpecialOptionsSection() {
  const hasPassport = useIsUserIdentificationAPassport();
  const deviceBiometryType = useDeviceBiometryType();
  const { supportsNFC } = useNfcData();
  return (
    <View>
      {!hasPassport && <EcoTicketOption />}
      {!!deviceBiometryType && <BiometricOption deviceBiometryType={deviceBiometryType} />}
      {supportsNFC && <NfcOption />}
    </View>
  );
}

/** The switch follows the member's answer in the modal that it opens. */
function EcoTicketOption() {
  const isMemberActive = useIsMemberActive();
  const isOn = useIsEcoTicketActive();
  const { TR_DESACTIVA_EL_ECO_TICKET_PARA_TENERLO, TR_ACTIVA_EL_ECO_TICKET_PARA_TENERLO } = I18nConstants;
  return (
    <>
      <TextWithSwitch
        title={TR(I18nConstants.TR_ECO_TICKET_X)}
        description={TR(isOn ? TR_DESACTIVA_EL_ECO_TICKET_PARA_TENERLO : TR_ACTIVA_EL_ECO_TICKET_PARA_TENERLO)}
        value={isOn}
        disabled={!isMemberActive}
        onChangeValue={() => navigate(EModalConstants.CHANGE_ECO_TICKET_MODAL)}
      />
      <SeparatorLine />
    </>
  );
}

function BiometricOption({ deviceBiometryType }: { deviceBiometryType: string }) {
  const extraIdentification = useUserExtraIdentification();
  const [isTurningOff, setIsTurningOff] = useState(false);
  const isFace = deviceBiometryType === ExtraIdentificationType.FACE_ID;
  const isOn = !!extraIdentification && !isTurningOff;
  const { TR_ACCESO_USANDO_TU_ROSTRO_PLACEHOLDER, TR_ACCESO_POR_HUELLA_PLACEHOLDER } = I18nConstants;
  const { TR_ACTIVA_LA_IDENTIFICACIONN_CON_TU_ROSTRO, TR_ACTIVA_LA_IDENTIFICACION_POR_HUELLA } = I18nConstants;

  function turnOff() {
    setIsTurningOff(true);
    LoginUtils.updateUserExtraIdentificationType("")
      .catch(DialogUtils.showGeneralConnectionErrorModal)
      .finally(() => setIsTurningOff(false));
  }

  /** The modal checks the member by the sensor and keeps its type. */
  const askForSensor = () =>
    navigate(EModalConstants.ADD_EXTRA_IDENTIFICATION_MODAL, {
      forActivation: false,
      extraIdentificationType: deviceBiometryType,
    });

  return (
    <>
      <TextWithSwitch
        title={TR(isFace ? TR_ACCESO_USANDO_TU_ROSTRO_PLACEHOLDER : TR_ACCESO_POR_HUELLA_PLACEHOLDER, onOrOff(isOn))}
        description={TR(isFace ? TR_ACTIVA_LA_IDENTIFICACIONN_CON_TU_ROSTRO : TR_ACTIVA_LA_IDENTIFICACION_POR_HUELLA)}
        value={isOn}
        onChangeValue={(turnsOn) => (turnsOn ? askForSensor() : turnOff())}
      />
      <SeparatorLine />
    </>
  );
}

/** Only the phone's own settings switch NFC. */
function NfcOption() {
  const isOn = useNfcData().nfcStatus === NFCStatus.ON;
  return (
    <>
      <TextWithSwitch
        title={TR(I18nConstants.TR_NFC_PLACEHOLDER, onOrOff(isOn))}
        description={TR(I18nConstants.TR_PERMITIR_EL_INTERCAMBIO_NFC)}
        value={isOn}
        onChangeValue={() => void openNfcSettings().catch(() => {})}
      />
      <SeparatorLine />
    </>
  );
}
