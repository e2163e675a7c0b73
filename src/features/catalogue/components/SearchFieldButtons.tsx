import type { ImageSourcePropType, ImageStyle, StyleProp, ViewStyle } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { watchScreen } from "#/core/navigation/watchScreen";
import { isUserLogged } from "#/core/state/isUserLogged";
import { I18nConstants } from "#/i18n/I18nConstants";
import { spoken } from "#/i18n/spokenTexts";
import { TR } from "#/i18n/TR";
import { isSpeechAvailable, requestRecordPermission } from "#/platform/speech";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";

const canListen = async () => (await isSpeechAvailable()) && (await requestRecordPermission()) === "granted";

type SpeechProps = { onChangeText?: (text: string) => void; style?: StyleProp<ViewStyle> };

/** Lets the user say the text. */
export function SpeechToTextButton({ onChangeText, style }: SpeechProps) {
  if (!onChangeText) return null;

  async function listen() {
    AnalyticsEvents.MICROPHONE.MICROFONO.eventTrack();
    TargetOneManthan.postEvent("MICROFONO");
    const isSearchShown = watchScreen();
    const isAllowed = await canListen().catch(() => false);
    if (!isSearchShown()) return;
    if (isAllowed) {
      navigate(EScreenConstants.SPEECH_LISTENER_SCREEN, { onSearchText: onChangeText });
    } else {
      DialogUtils.showDialog(TR(I18nConstants.TR_NO_ES_POSIBLE_USAR_EL_RECONOCIIENTO_DE_VOZ));
    }
  }

  return (
    <OBTouchableImage
      source={AppImages.IC_MICROPHONE}
      onPress={listen}
      accessibilityLabel={spoken("SPEAK")}
      touchableStyle={style}
      style={{ width: 23, height: 23, tintColor: AppColors.ORANGE_F8951D }}
    />
  );
}

type ScannerProps = {
  imageSource?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
};

/** Opens the scanner of codes, which is for members. */
export function OBScannerButton({ imageSource = AppImages.IC_SCAN_QR, imageStyle, style }: ScannerProps) {
  function scan() {
    AnalyticsEvents.QR.LECTOR_CODIGO_BARRAS.eventTrack();
    TargetOneManthan.postEvent("LECTOR_CODIGO_BARRAS");
    if (isUserLogged()) navigate(EScreenConstants.MAIN_STACK, { screen: EScreenConstants.SCANNER_SCREEN });
    else navigate(EModalConstants.REGISTRATION_REQUIRED_MODAL);
  }

  return (
    <OBTouchableImage
      source={imageSource}
      onPress={scan}
      accessibilityLabel={spoken("SCAN_CODE")}
      touchableStyle={style}
      style={[{ width: 80, height: 80 }, imageStyle]}
    />
  );
}
