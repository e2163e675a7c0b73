import type { Id } from "#/core/model/Id";
import { EModalConstants } from "#/core/navigation/EModalConstants";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate, navigatePush } from "#/core/navigation/navigationRef";
import { AppStore } from "#/core/state/AppStore";
import { isUserLogged } from "#/core/state/isUserLogged";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { AppImages } from "#/ui/theme/AppImages";
import { TaskGetSearchRecommendations, TaskTOLGetProductById, TaskTOLGetProductsByCategory } from "../api/productCalls";
import { OrderTypeConstants } from "../model/OrderTypeConstants";
import type { SearchRecommendation } from "../model/SearchRecommendation";
import type { TolProduct } from "../model/TolProduct";
import { VisualizationListTypeMostPurchased } from "../model/VisualizationListType";

const findByCodes = (codes: string[]) => new TaskTOLGetProductById().makeCallWithTokenControl({ codes });

/** Finds products, and searches for them. */
const tolProductsService = {
  /** Rejects unless exactly one product has the code. */
  async getTolProductByCode(code: string): Promise<TolProduct> {
    const { products, totalCount } = await findByCodes([code]);
    return totalCount === 1 && products?.[0] ? products[0] : Promise.reject();
  },

  /** Leaves out codes without a product. Rejects when no product is found. */
  async getTolProductByCodes(codes: string[]): Promise<TolProduct[]> {
    const { products, totalCount } = await findByCodes(codes);
    return products && !(totalCount < 1) ? products : Promise.reject();
  },

  getTolProductsByCategory: (category: Id) => new TaskTOLGetProductsByCategory(category).executeAsPromise(),

  /** Opens what the member buys most, which takes their consent to recommendations. */
  openUserMorePurchases() {
    const { UserReducer, TolMasterDataReducer } = AppStore.getState();
    const { configuracion } = UserReducer.userData ?? {};
    if (!isUserLogged()) {
      navigate(EModalConstants.REGISTRATION_REQUIRED_MODAL);
    } else if (configuracion?.isInfoSegmentationRestrained) {
      navigate(EModalConstants.INFO_TEXT_MODAL, {
        title: TR(I18nConstants.TR_UN_ULTIMO_PASO_PARA_VER_TUS_PRODUCTOS_MAS_COMPRADOS),
        body: TR(I18nConstants.TR_ACTIVA_LAS_RECOMEDACIONES_PERSONALIZADAS_AQUI),
        textButton: TR(I18nConstants.TR_MIS_PREFERENCIAS),
        image: AppImages.IC_INFO_CIRCLE,
        onPress: () => navigate(EScreenConstants.SETTINGS_SCREEN),
      });
    } else {
      const order = TolMasterDataReducer.types.find(({ id }) => id === OrderTypeConstants.MOST_PURCHASED_ORDER_ID);
      navigatePush(EScreenConstants.CATEGORY_SEARCH_RESULT_LIST_SCREEN, {
        title: TR(I18nConstants.TR_TUS_MAS_COMPRADOS),
        initialFilters: { orderId: order?.id, purchasedProducts: true, category: "", showRecommendations: true },
        listType: new VisualizationListTypeMostPurchased(),
      });
    }
  },

  /** Gives searches that begin like the typed text. */
  getSearchRecommendations: async (text: string): Promise<SearchRecommendation[]> =>
    text ? new TaskGetSearchRecommendations().makeCallForAnyone({ text }) : [],
};

export const TOLProductsService = { getInstance: () => tolProductsService };
