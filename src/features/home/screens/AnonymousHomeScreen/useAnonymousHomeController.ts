import { useEffect, useEffectEvent } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { addListener } from "#/core/navigation/eventBus";
import { navigate } from "#/core/navigation/navigationRef";
import { useAppLanguage } from "#/core/state/useAppLanguage";
import { asUserGetHomeBanners } from "#/features/banners/use-cases/asUserGetBanners";
import { useDefaultOrderType } from "#/features/catalogue/hooks/useDefaultOrderType";
import { openProductList } from "#/features/catalogue/services/openCatalogue";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { useNowMoreCheaperProductListController } from "../../hooks/chosenProducts";
import { keepLastHome } from "../../use-cases/lastHome";

export function useAnonymousHomeController() {
  const orderId = useDefaultOrderType();
  const nowCheaper = useNowMoreCheaperProductListController();

  const load = useEffectEvent(() => {
    nowCheaper.getInitials();
    asUserGetHomeBanners().then(keepLastHome);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: products are loaded in the order that the user wants
  useEffect(() => load(), [orderId]);
  useEffect(() => addListener("NewDay", () => load()), []);

  return {
    isAppInVl: useAppLanguage() === "ca",
    nowOffersList: nowCheaper.productList,
    nowOffersIsLoading: nowCheaper.isLoading,
    onRetryNowOffers: nowCheaper.onRetry,
    onPressProduct: nowCheaper.onPressProduct,

    onPressLogIn() {
      AnalyticsEvents.LOGIN.LOGIN.eventTrack();
      navigate(EScreenConstants.LOGIN_SCREEN);
    },

    onPressBanner: () => navigate(EModalConstants.REGISTRATION_REQUIRED_MODAL),

    onPressSeeMoreOffers() {
      if (!nowCheaper.filters) return;
      AnalyticsEvents.BUSQUEDA.VER_MAS_AHORA_MAS_BARATO_HOME_BOTON.eventTrack();
      openProductList({ initialFilters: nowCheaper.filters, title: TR(I18nConstants.TR_AHORA_MAS_BARATO) });
    },
  };
}
