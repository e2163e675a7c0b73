import { useEffect } from "react";
import { Image, type ImageStyle, ScrollView, StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { navigate } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { heldMember } from "#/core/state/heldMember";
import { whileLoading } from "#/core/state/whileLoading";
import { I18nConstants } from "#/i18n/I18nConstants";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { BigImageTextSectionAndButtonsTemplate } from "#/ui/modals/BigImageTextSectionAndButtonsTemplate";
import { AppColors } from "#/ui/theme/AppColors";
import { AppImages } from "#/ui/theme/AppImages";
import { textStyles } from "#/ui/theme/textStyles";
import { OBSafeAreaView } from "#/ui/widgets/OBSafeAreaView";
import { RowStructure } from "#/ui/widgets/RowStructure";
import { EChanelCode } from "../../model/ChannelOption";
import { asUserChangeCommunicationChannel } from "../../use-cases/memberChanges";

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    OnlineChannelRequestScreen: { onClose?: () => void } | undefined;
  }
}

const showDone = () =>
  navigate(EModalConstants.TEXT_MODAL, {
    title: TR(I18nConstants.TR_HECHO),
    text: TR(I18nConstants.TR_A_PARTIR_DE_AHORA_DEJARAS_DE_RECIBIR_PAPEL),
    acceptText: TR(I18nConstants.TR_ENTENDIDO),
    withoutImage: true,
    buttonStyle: { width: "90%" },
  });

/** Without a member there is nobody whose channel could change. */
const changeToOnline = () =>
  heldMember() ? asUserChangeCommunicationChannel(EChanelCode.ONLINE) : Promise.reject(undefined);

/** Asks the member to get vouchers and offers in the app in place of letters. */
export function OnlineChannelRequestScreen({ route, navigation }: ScreenProps<"OnlineChannelRequestScreen">) {
  const onClose = route.params?.onClose;
  // A link that opens the screen again brings no `onClose`. The earlier one is called at that moment.
  useEffect(() => onClose, [onClose]);

  useEffect(() => {
    AnalyticsEvents.CONFIGURACION.VER_PREF_CAMBIO_CANAL.eventTrack();
    TargetOneManthan.postEvent("VER_PREF_CAMBIO_CANAL");
  }, []);

  const accept = async () => {
    AnalyticsEvents.CONFIGURACION.MODAL_CAMBIO_ON.eventTrack();
    await whileLoading(() => changeToOnline().then(showDone, DialogUtils.showGeneralConnectionErrorModal));
    navigation.goBack();
  };

  return (
    <ScrollView bounces={false} style={styles.screen} contentContainerStyle={styles.content}>
      <BigImageTextSectionAndButtonsTemplate
        image={AppImages.IC_FIDELITY}
        imageStyle={styles.cover}
        titleStyle={styles.title}
        title={TR(I18nConstants.TR_QUIERES_DEJAR_DE_RECIBIR_PAPEL)}
        body={REASONS.map(({ icon, iconStyle, text }) => (
          <RowStructure key={text} style={styles.reason}>
            <View style={styles.iconPlace}>
              <Image source={icon} style={iconStyle} />
            </View>
            <Text style={styles.text}>{TR(text)}</Text>
          </RowStructure>
        ))}
        acceptText={TR(I18nConstants.TR_CAMBIAR_A_DIGITAL)}
        onPressAccept={accept}
        cancelText={TR(I18nConstants.TR_MAS_TARDE)}
        footerStyle={styles.footer}
      />
      <OBSafeAreaView top={false} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  content: { flexGrow: 1 },
  title: { textAlign: "center", marginTop: 10, marginBottom: 5 },
  cover: { height: 250 },
  footer: { paddingTop: 20 },
  reason: { justifyContent: "flex-start", gap: 15 },
  iconPlace: { width: 40, alignItems: "center" },
  text: { ...textStyles.body, flex: 1 },
});

const REASONS: { icon: number; iconStyle: ImageStyle; text: TextKey }[] = [
  {
    icon: AppImages.IC_CHEQUE,
    iconStyle: { width: 40, height: 40, resizeMode: "contain" },
    text: I18nConstants.TR_PANTALLA_CANAL_ONLINE_EXPLICACION_1,
  },
  {
    icon: AppImages.IC_CAMPAING,
    iconStyle: { width: 30, height: 30, resizeMode: "contain", tintColor: AppColors.TEXT_F8951D },
    text: I18nConstants.TR_PANTALLA_CANAL_ONLINE_EXPLICACION_2,
  },
  {
    icon: AppImages.IC_BASIC_CALENDAR,
    iconStyle: { width: 30, height: 30, resizeMode: "contain" },
    text: I18nConstants.TR_PANTALLA_CANAL_ONLINE_EXPLICACION_3,
  },
];
