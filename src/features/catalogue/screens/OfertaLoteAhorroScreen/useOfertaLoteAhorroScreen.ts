/*
 * Gathers what the savings bundle screen shows and does: it loads the promotion, starts loading
 * the banners and reads cart and zone state from the store. The loaded answer feeds the
 * applied-in-cart check and the product list passed on when a product is opened.
 */
import { useEffect, useState } from "react";
import { AnalyticsUtils } from "#/core/analytics/AnalyticsUtils";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigatePush } from "#/core/navigation/navigationRef";
import type { RouteParams } from "#/core/navigation/RootParamList";
import { useAppSelector } from "#/core/state/AppStore";
import { EBannerCodeTypeEntity } from "#/features/banners/model/BannerContentEntity";
import { asUserGetBoundlesBanner } from "#/features/banners/use-cases/asUserGetBanners";
import { useAppModeOrder } from "#/features/cart/hooks/useAppModeOrder";
import { useLoad } from "#/ui/layout/useLoad";
import { useIsPromotionDiscountLoteAdded } from "../../hooks/useSavingsBundle";
import type { TolProduct } from "../../model/TolProduct";
import { VisualizationListTypeLotePromotionGrid } from "../../model/VisualizationListType";
import { searchForCart } from "../../services/goToResultProductScreenFromSearch";
import { openProductOfList } from "../../services/openCatalogue";
import { asUserGetPromotionLoteList } from "../../use-cases/asUserGetPromotionLoteList";

/** The banners of savings bundles, once they are loaded. */
export function useBundleBanners() {
  useEffect(() => {
    // A failed request is ignored, so the screen goes on without its banner; a successful one is
    // read through the store below.
    asUserGetBoundlesBanner().catch(() => {});
  }, []);
  const banners = useAppSelector((state) => state.BannersReducer.boundlesBanner);
  // Gives undefined until a banner group with this code is in the store.
  return banners.find(({ code }) => code === EBannerCodeTypeEntity.BUNDLES_APP);
}

export function useOfertaLoteAhorroScreen(params: RouteParams<"OfertaLoteAhorroScreen">) {
  const { promotionId, promotionInfoAnalytics } = params;
  // The initialiser runs once, so the list and the opened product share one instance across
  // renders.
  const [visualizationListType] = useState(() => new VisualizationListTypeLotePromotionGrid(promotionId));
  const zone = useAppSelector((state) => state.TolUserDataReducer.selectedZoneId);
  const { answer, isLoading, isRefreshing, reload } = useLoad(async () => {
    const bundle = await asUserGetPromotionLoteList(promotionId);
    // Logged after the bundle has arrived because its products are part of the event; a failed
    // load logs nothing.
    AnalyticsUtils.logSelectPromotion(promotionInfoAnalytics, bundle.products);
    return bundle;
  }, `${zone} ${promotionId}`);
  // Hooks are called inside this object, so their order is that of the fields and none may be made
  // conditional. Before the load ends, the cart check gets an undefined id.
  return {
    promotionInfo: answer,
    isLoading,
    isRefreshing,
    onRefresh: () => void reload(),
    isPromotionAdded: useIsPromotionDiscountLoteAdded(answer?.id),
    banners: useBundleBanners(),
    isApMode: !!useAppModeOrder(),
    visualizationListType,
    onPressSearch: () => navigatePush(EScreenConstants.SEARCH_PRODUCTS_SCREEN, searchForCart),
    onPressProduct: (product: TolProduct) =>
      openProductOfList(product, answer?.products ?? [], { visualizationListType }),
  };
}
