import { FlatList, StyleSheet, Text, View } from "react-native";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { useAppLocateText } from "#/core/state/transformAppLocaleText";
import { I18nConstants } from "#/i18n/I18nConstants";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import { bodyColumn } from "#/ui/layout/Screen";
import { AppColors } from "#/ui/theme/AppColors";
import { textStyles } from "#/ui/theme/textStyles";
import { Chevron } from "#/ui/widgets/Chevron";
import { OBButton } from "#/ui/widgets/OBButton";
import { OBRefreshControlForList } from "#/ui/widgets/OBRefreshControlForList";
import { OBTouchableImage } from "#/ui/widgets/OBTouchableImage";
import { Touchable } from "#/ui/widgets/Touchable";
import { OBMyFavouritesCard } from "../../components/OfferCards";
import { OffersEmptyView } from "../../components/OffersEmptyView";
import { type FavoritesPermisions, nameOfPeriod, toDayAndMonth } from "../../model/FavoriteSelection";
import { checkUserPermission } from "../../services/checkUserPermission";
import { useMisFavoritosScreenController } from "./useMisFavoritosScreenController";

type Period = Partial<FavoritesPermisions>;

/** This month's favourites offers, and the way to the choice of the next ones. */
export function MisFavoritosScreen() {
  const favourites = useMisFavoritosScreenController();
  return (
    <View style={styles.screen}>
      <MyFavoriteScreenSelectionPeriodSection
        selectionPeriodInfo={favourites.selectionPeriodInfo}
        onPress={favourites._onSelectionPeriodPress}
      />
      <MyFavoriteScreenListSection {...favourites} />
    </View>
  );
}

/** Says when the next favourites can be chosen, and leads there. */
export function MyFavoriteScreenSelectionPeriodSection({
  selectionPeriodInfo: { sale_period, edit_period, editable },
  onPress,
}: {
  selectionPeriodInfo: Period;
  onPress: () => void;
}) {
  const name = useAppLocateText(nameOfPeriod(sale_period));
  if (!name) return null;
  const text = editable
    ? TR(I18nConstants.TR_HAZ_TU_SELECCION_DE_X_HASTA_EL_X, name, toDayAndMonth(edit_period?.end))
    : TR(I18nConstants.TR_HAZ_TU_SELECCION_DE_PLACEHOLDER, name, toDayAndMonth(edit_period?.start));
  return (
    <Touchable onPress={onPress} activeOpacity={0.7} accessibilityLabel={text} style={styles.banner}>
      <Text style={styles.bannerText}>{text}</Text>
      <Chevron color={AppColors.WHITE_FFF} />
    </Touchable>
  );
}

function MyFavoriteScreenListSection({
  favoritesList,
  notice,
  selectionPeriodInfo,
  refreshing,
  _loadUserFavorites,
  isSelectionPeriod,
  _onSelectionPeriodPress,
  onPressOffer,
}: ReturnType<typeof useMisFavoritosScreenController>) {
  return (
    <FlatList
      data={favoritesList}
      keyExtractor={({ couponCode }) => couponCode}
      renderItem={({ item, index }) => <OBMyFavouritesCard offer={item} index={index} onPress={onPressOffer} />}
      ListHeaderComponent={
        favoritesList.length > 0 ? (
          <Text style={styles.title}>{TR(I18nConstants.TR_MIS_FAVORITOS_DEL_MES)}</Text>
        ) : undefined
      }
      ListEmptyComponent={
        <FavoriteScreenListEmptyComponent
          notice={refreshing ? I18nConstants.TR_CARGANDO_TU_INFORMACION : notice}
          selectionPeriodInfo={selectionPeriodInfo}
          onChoose={isSelectionPeriod ? _onSelectionPeriodPress : undefined}
        />
      }
      ListFooterComponent={
        <FavoritesScreenFooterListComponent
          selectionPeriodInfo={selectionPeriodInfo}
          isAlone={favoritesList.length === 0}
        />
      }
      refreshControl={OBRefreshControlForList.getRefreshControl(refreshing, _loadUserFavorites)}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    />
  );
}

/** Leads to the choice that was made for the period before. */
export function FavoritesScreenFooterListComponent({
  selectionPeriodInfo: { previous_sale_period: previous },
  isAlone,
}: {
  selectionPeriodInfo: Period;
  isAlone: boolean;
}) {
  const name = useAppLocateText(nameOfPeriod(previous));
  if (!previous) return null;
  function open() {
    if (!checkUserPermission()) return;
    navigate(EScreenConstants.PREVIOUS_MONTH_FAVORITOS_SCREEN);
    AnalyticsEvents.FAVORITO.VER_MES.eventTrack({ label: previous?.literal });
  }
  return (
    <View style={[styles.footer, isAlone && styles.footerAlone]}>
      <OBButton text={TR(I18nConstants.TR_MI_SELECCION_PARA_X, name)} onPress={open} />
    </View>
  );
}

type EmptyProps = {
  /** Says that it is not known yet whether there are any. */
  notice?: TextKey;
  selectionPeriodInfo: Period;
  /** Given while the member can choose. */
  onChoose?: () => void;
};

export function FavoriteScreenListEmptyComponent({ notice, selectionPeriodInfo, onChoose }: EmptyProps) {
  const isBelowBanner = Object.keys(selectionPeriodInfo).length > 0;
  const text = notice ?? I18nConstants.TR_EN_ESTE_MOMENTO_NO_DISPONES_DE_FAVORITOS;
  return (
    <View style={styles.empty}>
      <OffersEmptyView text={TR(text)} top={isBelowBanner ? 0.06 : 0.1} style={styles.message} />
      {onChoose && <OBTouchableImage fabButton onPress={onChoose} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.WHITE_FFF },
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    minHeight: 45,
    marginTop: 6,
    marginBottom: 15,
    marginHorizontal: 15,
    paddingHorizontal: 15,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: AppColors.PINK_EA75AA,
  },
  bannerText: { ...textStyles.button, flex: 1 },
  content: { flexGrow: 1, ...bodyColumn },
  title: { ...textStyles.toolbarTitle, marginHorizontal: 15 },
  footer: { marginTop: 30, marginBottom: 40, marginHorizontal: 15 },
  footerAlone: { marginTop: 0 },
  empty: { flexGrow: 1, justifyContent: "space-between" },
  message: { gap: 30, paddingHorizontal: 30, paddingBottom: 20 },
});
