import { EScreenConstants } from "#/core/navigation/EScreenConstants";
import { navigate } from "#/core/navigation/navigationRef";
import { TaskGetGetCategoryInfo } from "#/features/catalogue/api/TaskGetGetCategoryInfo";
import type { ProductListFilters } from "#/features/catalogue/model/ProductListFilters";
import { ProductOrigin } from "#/features/catalogue/model/ProductOrigin";
import {
  type VisualizationListType,
  VisualizationListTypeCategoryGrid,
  VisualizationListTypeGroupGrid,
  VisualizationListTypeLandingGrid,
} from "#/features/catalogue/model/VisualizationListType";
import { TOLProductsService } from "#/features/catalogue/services/TOLProductsService";
import { asUserGetLandingByCode } from "#/features/catalogue/use-cases/asUserGetLandingByCode";
import { BuildConfig } from "#/platform/buildConfig";
import { getLastUrlCode, isLinkTo, removeHTTPS, removeInitialAndFinalBar } from "./linkText";

/** The pieces of a path of the online store, such as "es", "p", a name and a code; none when the link is not for it. */
function storePath(link: string) {
  const host = BuildConfig.DEEP_LINKING_HOST_TOL;
  const [address] = link.split("?");
  if (!isLinkTo(host, address)) return [];
  return removeInitialAndFinalBar(removeHTTPS(address).replace(host, "")).split("/");
}

const openList = (title: string, initialFilters: ProductListFilters, listType: VisualizationListType) =>
  navigate(EScreenConstants.CATEGORY_SEARCH_RESULT_LIST_SCREEN, { title, initialFilters, listType });

export async function deepLinkingProduct(link: string) {
  const [, , nameOrCode, code = nameOrCode] = storePath(link);
  if (!code) return;
  const product = await TOLProductsService.getInstance().getTolProductByCode(code);
  navigate(EScreenConstants.HOME_SCREEN);
  navigate(EScreenConstants.PRODUCT_DETAILS_TAB_STACK, { product, hasMore: false, origin: ProductOrigin.TIENDA });
}

export async function deepLinkingCategory(link: string) {
  const [, , , wanted] = storePath(link);
  const category = wanted && (await new TaskGetGetCategoryInfo().makeCallWithTokenControl({ id: wanted }));
  if (!category) return;
  const id = String(category.id);
  navigate(EScreenConstants.HOME_SCREEN);
  openList(category.nombre, { category: id }, new VisualizationListTypeCategoryGrid(id));
}

export function deepLinkingGroup(link: string) {
  const group = getLastUrlCode(link.toLowerCase());
  if (group) openList("", { group }, new VisualizationListTypeGroupGrid(group));
}

export async function deepLinkingLanding(link: string) {
  const code = getLastUrlCode(link.toLowerCase());
  if (!code) return;
  const filters = await asUserGetLandingByCode(code);
  openList(filters.landingCode.name, filters, new VisualizationListTypeLandingGrid(code));
}
