import {
  Image,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { AppStore, useAppSelector } from "#/core/state/AppStore";
import { NFCStatus } from "#/core/state/MasterDataReducer";
import { UserSliceActions } from "#/core/state/UserReducer";
import { useNfcData } from "#/core/state/useNfcData";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { Touchable } from "#/ui/widgets/Touchable";
import type { UserChequeEntity } from "../model/UserChequeEntity";
import { asUserUpdateMyCheques, endChequesLoading } from "../use-cases/userCheques";

const OFF = [NFCStatus.OFF, NFCStatus.TURNING_OFF];

type Props = {
  cheque: UserChequeEntity;
  /** The picture alone. */
  smallView?: boolean;
  /** Runs when the voucher was saved or taken back. */
  onPress?: () => void;
  touchableStyle?: StyleProp<ViewStyle>;
  containerViewStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** Saves a voucher to be spent with the next purchase, or takes it back. */
export function OBNfcComponent({
  cheque,
  smallView = false,
  onPress,
  touchableStyle,
  containerViewStyle,
  imageStyle,
  textStyle,
}: Props) {
  const { nfcStatus } = useNfcData();
  const isSaved = useAppSelector(({ UserReducer }) => cheque.ncorof in UserReducer.chequesGuardados);

  function save() {
    if (OFF.includes(nfcStatus)) return navigate(EModalConstants.ACTIVATE_NFCMODAL, { firstTime: false });
    AppStore.dispatch(UserSliceActions.manageAddOrRemoveUserChequeAsSaved({ cheque }));
    if (AppStore.getState().ChequesReducer.chequesList.length === 0) {
      asUserUpdateMyCheques()
        .catch(() => {})
        .then(endChequesLoading);
    }
    onPress?.();
  }

  const text = TR(
    isSaved ? I18nConstants.TR_GUARDADO_PARA_LA_PROXIMA_COMPRA : I18nConstants.TR_CANJEAR_CON_LA_PROXIMA_COMPRA,
  );
  const ground = { backgroundColor: isSaved ? AppColors.GREY_9997A2 : AppColors.BLUE_00B7D5 };
  if (smallView) {
    return (
      <OBTouchableImage
        source={AppImages.IC_NFC}
        onPress={save}
        accessibilityLabel={text}
        style={[styles.smallIcon, imageStyle]}
        touchableStyle={[styles.small, ground, touchableStyle]}
        touchableProps={{ hitSlop: 10 }}
      />
    );
  }
  return (
    <Touchable onPress={save} activeOpacity={0.6} style={[styles.full, touchableStyle]}>
      <View style={[styles.box, ground, containerViewStyle]}>
        <Image source={AppImages.IC_NFC} style={[styles.icon, imageStyle]} />
        <Text style={[styles.text, textStyle]}>{text}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  small: { padding: 5, borderRadius: 4 },
  smallIcon: { width: 18, height: 16, tintColor: AppColors.WHITE_FFF },
  full: { width: "100%" },
  box: { minHeight: 44, flexDirection: "row", alignItems: "center", padding: 10, borderRadius: 4 },
  icon: { width: 18, height: 20, resizeMode: "contain", tintColor: AppColors.WHITE_FFF },
  text: { ...textStyles.button, flex: 1, textAlign: "center" },
});
