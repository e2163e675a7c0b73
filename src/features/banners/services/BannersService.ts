import { AnalyticsEvents } from "#/core/analytics/AnalyticsEvents";
import { TargetOneManthan } from "#/core/analytics/TargetOneManthan";
import type { Id } from "#/core/model/Id";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { goToStoreShowcaseScreen } from "#/core/navigation/goToStoreShowcaseScreen";
import { navigate } from "#/core/navigation/navigationRef";
import { watchScreen } from "#/core/navigation/watchScreen";
import { whileLoading } from "#/core/state/whileLoading";
import { asyncAddProducts } from "#/features/cart/services/addProducts";
import { VisualizationListTypeMKTGrid } from "#/features/catalogue/model/VisualizationListType";
import {
  openCategory,
  openGroup,
  openGroupByCode,
  openLandingList,
  openProduct,
  openProductList,
  tellMissingCategory,
} from "#/features/catalogue/services/openCatalogue";
import { TOLProductsService } from "#/features/catalogue/services/TOLProductsService";
import { asUserGetLandingByCode } from "#/features/catalogue/use-cases/asUserGetLandingByCode";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import { tryToOpenLink } from "#/ui/format/links";
import { type BannerEntity, EBannerActionLinkTypeEntity } from "../model/BannerContentEntity";

/** Pages of the app to which a banner can lead. */
export enum EBannerPageKey {
  TIENDA = "tol",
  MI_CHEQUE = "voucher",
  MIS_CUPONES_AHORRO = "coupons",
  MIS_FAVORITOS = "favourite",
}

const isPushed = true;

/** Content editors write these addresses: only web pages open. */
function openWebPage(address?: string) {
  if (address && /^https?:\/\//i.test(address)) tryToOpenLink(address);
}

const operations = {
  openBanner(banner: BannerEntity) {
    const title = banner.title.text ?? "";
    AnalyticsEvents.BANNER.CLICK_BANNER.eventTrack({ label: title });
    TargetOneManthan.postEvent("CLICK_BANNER", { rpCode: title });
    operations.newRedirectEvent(banner);
  },

  /** The first redirect that is set decides; the banner's own link counts only without any. */
  newRedirectEvent(banner: BannerEntity) {
    const { category, externalUrl, product, landing, group, shopProducts, mktCode, bundle } = banner.redirects;
    const { type, value } = banner.action.link;
    if (category) return operations.openCategory(undefined, banner);
    if (externalUrl) return openWebPage(externalUrl);
    if (product) return operations.openProduct(product);
    if (landing) return operations.openLanding(banner);
    if (group) return operations.openGroup(banner);
    if (shopProducts?.length) return operations.addShopProducts(shopProducts);
    if (mktCode) return operations.openMKTCode(banner);
    if (bundle) return operations.openBundle(banner);
    if (type === EBannerActionLinkTypeEntity.PRODUCT) return operations.openProduct(value);
    if (type === EBannerActionLinkTypeEntity.PAGE) return operations.openScreenKey(banner);
    if (type === EBannerActionLinkTypeEntity.CATEGORY) return operations.openCategory(value);
    return operations.openMoment(value);
  },

  openScreenKey({ action: { link } }: BannerEntity) {
    const { MY_OFFERS_TAB_STACK, MIS_CUPONES_AHORRO_SCREEN, MIS_FAVORITOS_SCREEN } = EScreenConstants;
    switch (link.value) {
      case EBannerPageKey.MI_CHEQUE:
        return navigate(EScreenConstants.MIS_CHEQUES_SCREEN);
      case EBannerPageKey.MIS_CUPONES_AHORRO:
        return navigate(MY_OFFERS_TAB_STACK, { screen: MIS_CUPONES_AHORRO_SCREEN });
      case EBannerPageKey.MIS_FAVORITOS:
        return navigate(MY_OFFERS_TAB_STACK, { screen: MIS_FAVORITOS_SCREEN });
      case EBannerPageKey.TIENDA:
        return goToStoreShowcaseScreen();
      default:
        return openWebPage(link.fallbackUrl);
    }
  },

  openCategory(category?: string, banner?: BannerEntity) {
    const id = banner?.redirects.category || category;
    const promotionInfoAnalytics = banner?.analytics;
    if (id) openCategory(id, { isPushed, promotionInfoAnalytics, onFailure: tellMissingCategory });
  },

  openProduct(code?: Id) {
    const onFailure = () =>
      DialogUtils.showErrorDialog(TR(I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_RECUPERAR_EL_PRODUCTO));
    if (code) openProduct(code, { onFailure });
  },

  openMoment(group?: string) {
    if (group) openGroup(group, { isPushed });
  },

  openGroup({ redirects: { group }, analytics }: BannerEntity) {
    if (group) openGroupByCode(group, { isPushed, promotionInfoAnalytics: analytics });
  },

  /** Adds the products to the cart, but for those that the store does not have. */
  async addShopProducts(shopProducts: { product: Id; quantity: number }[]) {
    await whileLoading(async () => {
      try {
        const codes = shopProducts.map(({ product }) => String(product));
        const found = await TOLProductsService.getInstance().getTolProductByCodes(codes);
        const lines = shopProducts.flatMap(({ product, quantity }) => {
          const match = found.find(({ code }) => code === String(product));
          // Quantities are whole: less than one of a product adds nothing.
          return match && quantity > 0 ? [{ id: match.id, quantity, remark: "" }] : [];
        });
        if (!lines.length) throw new Error("There is nothing to add");
        await asyncAddProducts(lines);
        DialogUtils.showDialog(TR(I18nConstants.TR_TUS_PRODUCTOS_HAN_SIDO_ANYADIDOS_AL_CARRITO));
      } catch {
        DialogUtils.showErrorDialog(TR(I18nConstants.TR_ERROR_NO_SE_HAN_PODIDO_ANYADIR_LOS_PRODUCTOS_AL_CARRITO));
      }
    });
  },

  openMKTCode({ redirects: { mktCode = "" }, title, analytics }: BannerEntity) {
    const list = {
      title: title.text ?? "",
      initialFilters: { promotionCodeClient: mktCode, showRecommendations: true },
      promotionInfoAnalytics: analytics,
      listType: new VisualizationListTypeMKTGrid(mktCode),
    };
    openProductList(list, { isPushed });
  },

  /** If the landing cannot be loaded nothing opens, and there is no message. */
  async openLanding({ redirects: { landing = "" }, title, analytics }: BannerEntity) {
    const isStillInFront = watchScreen();
    const found = await asUserGetLandingByCode(landing).catch(() => undefined);
    if (!found || !isStillInFront()) return;
    openLandingList(found, {
      isPushed,
      title: found.landingCode.name || title.text,
      promotionInfoAnalytics: analytics,
    });
  },

  /** Savings bundles have no page for banners. */
  openBundle(_banner: BannerEntity) {},
};

/** Opens what the chain's editors have put behind a banner. */
export const BannersService = { ...operations, getInstance: () => operations };
