import type { Id } from "#/core/model/Id";
import { get } from "#/core/requests/call";
import { storeCall } from "#/core/requests/storeCall";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fillAddress } from "#/core/urls/addresses";
import type { CatalogGroup } from "../model/CatalogGroup";
import type { Landing } from "../model/LandingCode";
import type { ShoppingCategory } from "../model/ShoppingCategory";
import { inAnyZone } from "./inAnyZone";

/** The online store's category menu. */
export const TaskGetShoppingCategoryMenu = storeCall(() =>
  inAnyZone(get<ShoppingCategory[]>(ApiUrls.URL_TOL_SHOPPING_CATEGORY_MENU())),
);

/** One category, at any level of the menu. */
export const TaskGetGetCategoryInfo = storeCall(({ id }: { id: Id }) =>
  inAnyZone(get<ShoppingCategory | undefined>(fillAddress(ApiUrls.URL_TOL_GET_CATEGORY_BY_ID(), id))),
);

/** The catalogue's thematic groups. */
export const TaskTolGetCatalogGroups = storeCall(() => get<CatalogGroup[]>(ApiUrls.URL_TOL_GET_CATALOG_GROUPS()));

/** What a landing shows. */
export const TaskGetLandingFilterValue = storeCall(({ code }: { code: string }) =>
  get<Landing | undefined>(ApiUrls.URL_GET_LANDINGS_FILTER_VALUE(code)),
);
