import { useEffect, useEffectEvent } from "react";
import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import type { AnalyticsEvent } from "#/core/analytics/AnalyticsTracker";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { addListener } from "#/core/navigation/eventBus";
import { navigatePush } from "#/core/navigation/navigationRef";
import { asUserGetStoreBanners } from "#/features/banners/use-cases/asUserGetBanners";
import { useDefaultOrderType } from "#/features/catalogue/hooks/useDefaultOrderType";
import { searchForCart } from "#/features/catalogue/services/goToResultProductScreenFromSearch";
import { openProductList } from "#/features/catalogue/services/openCatalogue";
import { useSelectedAddress } from "#/features/delivery/hooks/useDeliveryAddress";
import type { OrderEntity } from "#/features/orders/model/OrderEntity";
import { I18nConstants } from "#/i18n/I18nConstants";
import type { TextKey } from "#/i18n/TextsEs";
import { TR } from "#/i18n/TR";
import {
  type ChosenProducts,
  useNowMoreCheaperProductListController,
  useOurBrandsLandingProductsListController,
  useRiviroDeduvProductsListController,
} from "../../hooks/chosenProducts";
import { useNextDeliveryCardCallRequiredDataController } from "../../hooks/useNextDeliveryCardCallRequiredDataController";

const { VER_MAS_AHORA_MAS_BARATO_STORE_BOTON, VER_MAS_RIVIRO_DEDUV_STORE_BOTON, VER_MAS_NUESTRAS_MARCAS_STORE_BOTON } =
  AnalyticsEvents.BUSQUEDA;

/** Opens the whole list once its filters are known. */
const openAll = ({ filters, listType }: ChosenProducts, title: TextKey, event: AnalyticsEvent) => {
  if (!filters) return;
  event.eventTrack();
  openProductList({ initialFilters: filters, title: TR(title), listType });
};

export function useStoreMainShowcaseScreenController() {
  const delivery = useNextDeliveryCardCallRequiredDataController();
  const nowCheaper = useNowMoreCheaperProductListController();
  const riviroDeduv = useRiviroDeduvProductsListController();
  const ourBrands = useOurBrandsLandingProductsListController();
  const orderId = useDefaultOrderType();
  const address = useSelectedAddress();

  const load = useEffectEvent((isNewDay = false) => {
    delivery.reload();
    for (const list of [ourBrands, nowCheaper, riviroDeduv]) {
      // A list that has loaded follows a change of the zone by itself.
      if (isNewDay || list.filters?.orderId !== orderId || list.hasFailed) list.getInitials();
    }
    asUserGetStoreBanners();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another order or address shows other products
  useEffect(() => load(), [orderId, address?.id, delivery.shippingZoneId]);
  useEffect(() => addListener("NewDay", () => load(true)), []);

  const followOrders = useEffectEvent((orders?: OrderEntity[]) => void delivery.getRequiredData(orders));
  useEffect(() => addListener<OrderEntity[] | undefined>("DeliverySchedule", (orders) => followOrders(orders)), []);

  function onRefresh() {
    delivery.reload();
    for (const list of [ourBrands, nowCheaper, riviroDeduv]) list.onRefresh();
    asUserGetStoreBanners();
  }

  return {
    lastEditableOrder: delivery.lastEditableOrder,
    nextTimeZoneData: delivery.nextTimeZoneData,
    isLoadingNextDeliveryData: delivery.isLoadingNextDeliveryData,
    nowCheaper,
    riviroDeduv,
    ourBrandsController: { ...ourBrands, onRefresh },

    onPressNowMoreCheaperSeeMore: () =>
      openAll(nowCheaper, I18nConstants.TR_AHORA_MAS_BARATO, VER_MAS_AHORA_MAS_BARATO_STORE_BOTON),
    onPressRiviroDeduvSeeMore: () =>
      openAll(riviroDeduv, I18nConstants.TR_RIVIRO_DEDUV, VER_MAS_RIVIRO_DEDUV_STORE_BOTON),
    onPressOurBrandsSeeMore: () =>
      openAll(ourBrands, I18nConstants.TR_NUESTRAS_MARCAS, VER_MAS_NUESTRAS_MARCAS_STORE_BOTON),

    openSearchScreen: () =>
      navigatePush(EScreenConstants.SEARCH_PRODUCTS_SCREEN, { ...searchForCart, autoSearchFocus: true }),
  };
}
