import type { Id } from "#/core/model/Id";
import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate, navigatePush } from "#/core/navigation/navigationRef";
import type { RouteParams } from "#/core/navigation/RootParamList";
import { whileLoading } from "#/core/state/whileLoading";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { DialogUtils } from "#/ui/dialogs/DialogUtils";
import type { LandingCode } from "../model/LandingCode";
import type { ProductListParams } from "../model/ProductListParams";
import { ProductOrigin } from "../model/ProductOrigin";
import type { TolProduct } from "../model/TolProduct";
import {
  VisualizationListTypeCategoryGrid,
  VisualizationListTypeGroupGrid,
  VisualizationListTypeLandingGrid,
} from "../model/VisualizationListType";
import { asUserGetLandingByCode } from "../use-cases/asUserGetLandingByCode";
import { CategoriesService } from "./CategoriesService";
import { TOLProductsService } from "./TOLProductsService";

type Way = {
  /** Goes to the home tab first: the way back leads there. */
  fromHome?: boolean;
  /** Opens another list above an open one, in place of going back to it. */
  isPushed?: boolean;
  /** The app takes no touches meanwhile, but shows no spinner. */
  isQuiet?: boolean;
  /** Tells that nothing was found; the connection-error modal unless given. */
  onFailure?: (failure: unknown) => void;
};

type ListWay = Way & {
  /** For a list without a name of its own. */
  title?: string;
  /** The promotion of the banner that leads there. */
  promotionInfoAnalytics?: ProductListParams["promotionInfoAnalytics"];
};

/** Looks something up while the app takes no touches. */
const lookUp = (task: () => Promise<void>, { isQuiet, onFailure = DialogUtils.showGeneralConnectionErrorModal }: Way) =>
  whileLoading(() => task().catch((failure) => onFailure(failure)), !isQuiet);

/** An `onFailure` that says that the category could not be loaded. */
export const tellMissingCategory = () =>
  DialogUtils.showErrorDialog(TR(I18nConstants.TR_ERROR_NO_SE_HA_PODIDO_RECUPERAR_LA_CATEGORIA));

/** Opens the result list for filters that are known already. */
export function openProductList(list: ProductListParams, { fromHome, isPushed }: Way = {}) {
  const screen = EScreenConstants.CATEGORY_SEARCH_RESULT_LIST_SCREEN;
  if (fromHome) {
    navigate(EScreenConstants.HOME_SCREEN);
    // The store's tab, which has such a screen too, stays in front until the home is drawn: it would take the list.
    navigate(EScreenConstants.MAIN_STACK, { screen, params: list });
  } else (isPushed ? navigatePush : navigate)(screen, list);
}

/** Opens the detail of a product that is loaded already. */
export function showProduct(product: TolProduct, { fromHome }: Way = {}) {
  if (fromHome) navigate(EScreenConstants.HOME_SCREEN);
  navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, { product, hasMore: false, origin: ProductOrigin.TIENDA });
}

type ListAround = Pick<RouteParams<"ProductDetailsTabStack">, "hasMore" | "updateFunc" | "visualizationListType">;

/** Opens a product above all that is open. From its detail one can swipe on through the list it was opened from. */
export function openProductOfList(product: TolProduct, products: TolProduct[], list: ListAround = {}) {
  navigatePush(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, {
    origin: ProductOrigin.TIENDA,
    product,
    index: products.findIndex(({ id }) => id === product.id),
    productsArray: products,
    hasMore: false,
    ...list,
  });
}

/** Opens the product of a code. */
export const openProduct = (code: Id, way: Way = {}) =>
  lookUp(async () => showProduct(await TOLProductsService.getInstance().getTolProductByCode(String(code)), way), way);

/** Opens the products of a category. */
export const openCategory = (id: Id, { promotionInfoAnalytics, ...way }: ListWay = {}) =>
  lookUp(async () => {
    const category = await CategoriesService.getCategory(id);
    const found = String(category.id);
    const list = {
      title: category.nombre,
      initialFilters: { category: found },
      listType: new VisualizationListTypeCategoryGrid(found),
      promotionInfoAnalytics,
    };
    openProductList(list, way);
  }, way);

/** Opens the products of a catalogue group, under the group's name. */
export const openGroup = (id: Id, way: Way = {}) =>
  lookUp(
    async () => {
      const group = await CategoriesService.getMoment(id);
      openProductList({ title: group.nombre, initialFilters: { category: String(group.id) } }, way);
    },
    { onFailure: tellMissingCategory, ...way },
  );

/** Opens the products of a catalogue group whose name does not matter, without asking for it. */
export const openGroupByCode = (group: string, { title = "", promotionInfoAnalytics, ...way }: ListWay = {}) =>
  openProductList(
    {
      title,
      initialFilters: { group },
      listType: new VisualizationListTypeGroupGrid(group),
      promotionInfoAnalytics,
    },
    way,
  );

/** Opens the products that a landing chooses. */
export function openLandingList(landing: LandingCode, { title = "", promotionInfoAnalytics, ...way }: ListWay) {
  const listType = new VisualizationListTypeLandingGrid(landing.landingCode.key);
  openProductList({ title, initialFilters: landing, listType, promotionInfoAnalytics }, way);
}

/** Opens the products of a landing, under its own name if it has one. */
export const openLanding = (code: string, { title = "", ...way }: ListWay = {}) =>
  lookUp(async () => {
    const landing = await asUserGetLandingByCode(code);
    openLandingList(landing, { ...way, title: landing.landingCode.name || title });
  }, way);
