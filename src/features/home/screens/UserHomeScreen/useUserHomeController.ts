import { useEffect, useEffectEvent, useState } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { addListener } from "#/core/navigation/eventBus";
import { navigate } from "#/core/navigation/navigationRef";
import { asUserGetHomeBanners } from "#/features/banners/use-cases/asUserGetBanners";
import {
  VisualizationListTypeFavourites,
  VisualizationListTypeOffers,
} from "#/features/catalogue/model/VisualizationListType";
import { openProductList } from "#/features/catalogue/services/openCatalogue";
import { useFavoritesList, useOffersList } from "#/features/offers/hooks/coupons";
import type { CouponEntity } from "#/features/offers/model/CouponEntity";
import { openOffer } from "#/features/offers/services/openOffer";
import { asUserGetMyCoupons } from "#/features/offers/use-cases/asUserGetMyCoupons";
import { asUserGetMyFavourites } from "#/features/offers/use-cases/asUserGetMyFavourites";
import { asUserUpdateMyNextCheque } from "#/features/vouchers/use-cases/userCheques";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useNewsLandingProductsListController } from "../../hooks/chosenProducts";
import { useHasNewNotifications, useUserName } from "../../hooks/member";
import { keepLastHome } from "../../use-cases/lastHome";
import { openBirthrightModalIfNeeded } from "../../use-cases/openBirthrightModalIfNeeded";

const { MY_OFFERS_TAB_STACK, MIS_FAVORITOS_SCREEN, MIS_CUPONES_AHORRO_SCREEN } = EScreenConstants;

export function useUserHomeController() {
  const favoriteList = useFavoritesList();
  const { allOffers: offerList } = useOffersList("ofertas");
  const news = useNewsLandingProductsListController();
  const [favoriteListType] = useState(() => new VisualizationListTypeFavourites());
  const [offersListType] = useState(() => new VisualizationListTypeOffers());
  const [isLoadingCheques, setIsLoadingCheques] = useState(true);
  const [isRefreshing, setIsRefreshing] = useState(false);

  /** What cannot be loaded leaves its section as it is. */
  const load = useEffectEvent(() => {
    asUserUpdateMyNextCheque()
      .catch(() => {})
      .finally(() => setIsLoadingCheques(false));
    const coupons = asUserGetMyCoupons();
    coupons.then(openBirthrightModalIfNeeded).catch(() => {});
    Promise.allSettled([coupons, asUserGetMyFavourites(), asUserGetHomeBanners()]).then(keepLastHome);
    news.getInitials();
  });
  useEffect(() => load(), []);
  useEffect(() => addListener("NewDay", () => load()), []);

  async function onRefreshScreen() {
    setIsRefreshing(true);
    news.getInitials();
    try {
      await Promise.all([
        asUserUpdateMyNextCheque(),
        asUserGetMyFavourites(),
        asUserGetMyCoupons(),
        asUserGetHomeBanners(),
      ]);
      openBirthrightModalIfNeeded().catch(() => {});
    } catch {
      // The first failure ends the spinner; what is still on its way arrives all the same.
    }
    setIsRefreshing(false);
  }

  return {
    userName: useUserName(),
    hasNewNotifications: useHasNewNotifications(),
    isLoadingCheques,
    isRefreshing,
    onRefreshScreen,

    onPressNotificationIcon() {
      AnalyticsEvents.NOTIFICACIONES.PANTALLA_NOTIFICACIONES_HOME_BUTTON.eventTrack();
      navigate(EScreenConstants.NOTIFICATIONS_SCREEN);
    },

    favoriteList,
    favoriteListType,
    onPressFavorite: (coupon: CouponEntity) => openOffer(coupon, favoriteList),
    onSeeMoreFavourites() {
      AnalyticsEvents.FAVORITO.VER_MAS_FAVORITOS_HOME_BOTON.eventTrack();
      navigate(MY_OFFERS_TAB_STACK, { screen: MIS_FAVORITOS_SCREEN });
    },

    offerList,
    offersListType,
    onPressOffer: (coupon: CouponEntity) => openOffer(coupon, offerList),
    onSeeMoreOffers() {
      AnalyticsEvents.ACCIONES_DE_OFERTAS.VER_MAS_CUPONES_AHORRO_HOME_BOTON.eventTrack();
      navigate(MY_OFFERS_TAB_STACK, { screen: MIS_CUPONES_AHORRO_SCREEN });
    },

    newProductsList: news.productList,
    isLoadingNewProductList: news.isLoading,
    onRetryNewProductList: news.onRetry,
    newProductListTotalCount: news.totalCount,
    newProductsListType: news.listType,
    onPressNewsProducts: news.onPressProduct,
    onSeeMoreNewProducts() {
      if (!news.filters) return;
      AnalyticsEvents.BUSQUEDA.VER_MAS_NOVEDADES_HOME_BOTON.eventTrack();
      openProductList({
        initialFilters: news.filters,
        title: TR(I18nConstants.TR_NOVEDADES),
        listType: news.listType,
      });
    },

    onPressQrButton() {
      AnalyticsEvents.QR.LECTOR_CODIGO_BARRAS.eventTrack();
      TargetOneManthan.postEvent("LECTOR_CODIGO_BARRAS");
      navigate(EScreenConstants.SCANNER_SCREEN);
    },
  };
}
