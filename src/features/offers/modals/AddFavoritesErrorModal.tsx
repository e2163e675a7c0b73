import { StyleSheet } from "react-native";
import { goBack } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { InfoModalTemplate } from "#/ui/modals/InfoModalTemplate";
import { OBModalWrapper } from "#/ui/modals/OBModalWrapper";
import { AppImages } from "#/ui/theme/AppImages";

/** Says that what can be chosen as a favourite could not be loaded. */
export const AddFavoritesErrorModal = () => (
  <OBModalWrapper hideBackButton cancelable={false}>
    <InfoModalTemplate
      image={AppImages.IC_WARNING_TRIANGLE}
      imageStyle={styles.icon}
      title={TR(I18nConstants.TR_ERROR_AL_CARGAR)}
      body={TR(I18nConstants.TR_LO_SENTIMOS_NUESTROS_SERVIDORES_ESTAN_SATURADOS)}
      textButton={TR(I18nConstants.TR_OK).toUpperCase()}
      onPress={goBack}
    />
  </OBModalWrapper>
);

const styles = StyleSheet.create({ icon: { height: 45 } });
