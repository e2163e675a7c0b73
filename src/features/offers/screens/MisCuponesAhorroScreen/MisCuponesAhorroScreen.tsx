import { FlatList, StyleSheet, View } from "react-native";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { I18nConstants } from "#/i18n/I18nConstants";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { bodyColumn } from "#/ui/layout/Screen";
import { useLoad } from "#/ui/layout/useLoad";
import { AppColors } from "#/ui/theme/AppColors";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { Touchable } from "#/ui/widgets/Touchable";
import { OBMyOffersCard } from "../../components/OfferCards";
import { OffersEmptyView } from "../../components/OffersEmptyView";
import {
  useAreCouponsValid,
  useCouponsProcessing,
  useIsUserSegmentationActive,
  useOffersList,
} from "../../hooks/coupons";
import { useOffersNotice } from "../../hooks/firstOffers";
import type { CouponEntity } from "../../model/CouponEntity";
import { openOffer } from "../../services/openOffer";
import { asUserGetMyCoupons } from "../../use-cases/asUserGetMyCoupons";

/** The member's savings coupons and day offers. */
export function MisCuponesAhorroScreen() {
  const { allOffers, notice, processing, isInfoSegmentationActive, isRefreshing, _onRefresh, onPressOffer } =
    useMisCuponesAhorroScreenController();
  const allValids = useAreCouponsValid();
  return (
    <FlatList
      data={allOffers}
      keyExtractor={({ couponCode }) => couponCode}
      renderItem={({ item, index }) => <OBMyOffersCard offer={item} index={index} onPress={onPressOffer} />}
      ListEmptyComponent={
        <MisCuponesAhorroListEmptyComponent
          notice={notice}
          allValids={allValids}
          processing={processing}
          isInfoSegmentationActive={isInfoSegmentationActive}
        />
      }
      refreshControl={OBRefreshControlForList.getRefreshControl(isRefreshing, _onRefresh)}
      showsVerticalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.content}
    />
  );
}

export function useMisCuponesAhorroScreenController() {
  const { allOffers } = useOffersList("ofertas");
  const { answer, isRefreshing, reload } = useLoad(
    () => asUserGetMyCoupons(),
    "",
    DialogUtils.showGeneralConnectionErrorModal,
    true,
  );
  return {
    allOffers,
    notice: useOffersNotice(answer),
    processing: useCouponsProcessing(),
    isInfoSegmentationActive: useIsUserSegmentationActive(),
    isRefreshing,
    _onRefresh: reload,
    onPressOffer: (offer: CouponEntity) => openOffer(offer, allOffers),
  };
}

type Reasons = { allValids: boolean; processing: boolean; isInfoSegmentationActive: boolean };

function reasonOf({ allValids, processing, isInfoSegmentationActive }: Reasons) {
  if (processing) {
    return I18nConstants.TR_ESTAMOS_PROCESANDO_LA_INFORMACION_DE_ESTE_MES_EN_BREVE_PODRAS_CONSULTARLA;
  }
  if (!allValids) return I18nConstants.TR_ACTUALMENTE_NO_PODEMOS_OFRECERTE_LA_OFERTA_EN_BREVE_ESTARA_DISPONIBLE;
  return isInfoSegmentationActive
    ? I18nConstants.TR_EN_ESTE_MOMENTO_NO_DISPONES_DE_OFERTAS
    : I18nConstants.TR_ACTUALMENTE_NO_DISPONES_DE_OFERTAS_PORQUE;
}

const openPreferences = () => navigate(EScreenConstants.SETTINGS_SCREEN);

/** Says why there are no coupons. A `notice` says that this is not known yet. */
export function MisCuponesAhorroListEmptyComponent({ notice, ...reasons }: Reasons & { notice?: TextKey }) {
  const reason = notice ?? reasonOf(reasons);
  const isMembersChoice = reason === I18nConstants.TR_ACTUALMENTE_NO_DISPONES_DE_OFERTAS_PORQUE;
  const message = <OffersEmptyView text={TR(reason)} />;
  if (!isMembersChoice) return message;
  return (
    // Only enlarges the touch area: screen readers and the keyboard use the button below.
    <Touchable onPress={openPreferences} accessible={false} focusable={false} accessibilityRole="none">
      {message}
      <View style={styles.preferences}>
        <OBButton text={TR(I18nConstants.TR_IR_A_MIS_PREFERENCIAS)} onPress={openPreferences} style={styles.button} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  content: { flexGrow: 1, ...bodyColumn, paddingTop: 8, paddingBottom: 20 },
  preferences: { alignItems: "center", marginTop: 30 },
  button: { width: "auto", paddingHorizontal: 30 },
});
