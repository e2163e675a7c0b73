import type { ReactNode } from "react";
import { type ImageSourcePropType, StyleSheet } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import type { ScreenProps } from "#/core/navigation/RootParamList";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppColors } from "#/ui/theme/AppColors";
import { AppFonts } from "#/ui/theme/AppFonts";
import { AppImages } from "#/ui/theme/AppImages";
import { InfoModalTemplate } from "./InfoModalTemplate";
import { OBModalWrapper } from "./OBModalWrapper";

export type InfoTextModalParams = {
  title?: string;
  body?: string;
  /** Stands between the text and the button. */
  contentComponent?: ReactNode;
  onPress?: () => void;
  textButton?: string;
  image?: ImageSourcePropType;
};

declare module "#/core/navigation/RootParamList" {
  interface RootParamList {
    InfoTextModal: InfoTextModalParams;
  }
}

/** Something to know, with free content; its button is the only way on. */
export function InfoTextModal({ route: { params } }: ScreenProps<"InfoTextModal">) {
  return (
    <OBModalWrapper hideBackButton>
      <InfoModalTemplate
        image={params.image || AppImages.IC_INFO_CIRCLE}
        imageStyle={styles.icon}
        title={params.title}
        titleStyle={styles.title}
        body={params.body}
        contentComponent={params.contentComponent}
        textButton={params.textButton || TR(I18nConstants.TR_ACEPTAR)}
        onPress={params.onPress || goBack}
        buttonStyle={styles.button}
      />
    </OBModalWrapper>
  );
}

const styles = StyleSheet.create({
  icon: { width: 55, height: 55, marginBottom: 0, tintColor: AppColors.TEXT_F8951D },
  title: { fontFamily: AppFonts.Nunito_Bold, color: AppColors.TEXT_3A3A41, marginTop: 15, marginBottom: 10 },
  button: { width: "95%" },
});
