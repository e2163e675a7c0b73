import { DateFormats } from "#/core/model/DateFormats";
import { dayjs } from "#/core/model/dayjs";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import type { Id } from "#/core/model/Id";
import { parseStoreError } from "#/core/requests/TolServiceError";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { TaskGetLandingFilterValue } from "../api/categoryCalls";
import {
  TaskGetCatalogState,
  TaskTolGetProduct,
  TaskTolGetProductAlternatives,
  TaskTolGetPromotionIdInfo,
  TaskTolPostProductAffinitiesList,
} from "../api/productCalls";
import { getFilterCodeByLandingFilter, type Landing, type LandingCode } from "../model/LandingCode";
import type { ProductListAnswer } from "../model/ProductListAnswer";
import type { ProductFilterValue, ProductListFilters } from "../model/ProductListFilters";
import type { ProductListPage } from "../model/ProductListPage";
import type { ProductFilterGroup } from "../model/ProductQuery";
import type { PromotionLoteInfo } from "../model/PromotionLoteInfo";
import { getLoteFromTolProduct } from "../model/savingsBundles";
import type { TolProduct } from "../model/TolProduct";

const { NO_DATA, GENERIC_ERROR } = EServiceErrorCodes;

const NOW_CHEAPER_CATEGORY = "99999";

const toPage = ({ products, hasMore, totalCount }: ProductListAnswer): ProductListPage => ({
  data: products,
  hasMore,
  totalItems: totalCount,
});

/** Brings the chosen values of each filter together. */
export function toFilterGroups(filters: ProductFilterValue[] = []): ProductFilterGroup[] {
  const groups = new Map<string, string[]>();
  for (const { groupName, value } of filters) groups.set(groupName, [...(groups.get(groupName) ?? []), value]);
  return [...groups].map(([type, values]) => ({ type, values }));
}

/** The delivery for which a similar product has to be available. */
interface Delivery {
  shippingMethod: string;
  shippingZoneId: Id;
  offset: number;
}

const readLanding = (landing?: Landing) => getFilterCodeByLandingFilter(landing) ?? Promise.reject(NO_DATA);

/** For lists that have a title of their own: they do not wait for the store's login, unless the store asks for one. */
async function getLandingFilters(code: string): Promise<LandingCode> {
  const task = new TaskGetLandingFilterValue();
  const landing = await task.makeSimplyCall({ code }).catch((failure) => {
    // Without any answer from the store, a second call would only take as long again.
    if (!parseStoreError(failure)) throw failure;
    return task.makeCallWithTokenControl({ code });
  });
  return readLanding(landing);
}

/** The online store's catalogue. */
export const catalogDatasource = {
  async getProductList(selection: ProductListFilters): Promise<ProductListPage> {
    const { landingCode, promotionCodeClient, promotionId } = selection;
    const request = {
      offset: selection.offset ?? 0,
      q: selection.query,
      showRecommendations: selection.showRecommendations,
      purchasedProducts: selection.purchasedProducts,
      orderById: selection.orderId,
      categories: selection.category,
      groups: selection.group || landingCode?.groupValue,
      promotionCodeClient: promotionCodeClient || undefined,
      promotionId: promotionId || undefined,
    };
    const query = { request, filters: toFilterGroups(selection.filters), landing: landingCode?.value };
    return toPage(await new TaskTolGetProduct().makeCallForAnyone(query));
  },

  /** The landing's name is in the member's language, which the store knows only after its login. */
  getLandingInfoById: async (code: string): Promise<LandingCode> =>
    readLanding(await new TaskGetLandingFilterValue().makeCallForAnyone({ code })),

  getNewsProductsLandingInfo: () => getLandingFilters("n"),
  getDiscountsLandingInfo: () => getLandingFilters("f"),
  getOurBrandsProductsLandingInfo: () => getLandingFilters("MMPP"),

  /** Gives a savings bundle. */
  async getPromotionInfo(id: Id): Promise<PromotionLoteInfo> {
    const products = await new TaskTolGetPromotionIdInfo()
      .makeCallForAnyone({ promotionId: id })
      .catch(() => Promise.reject());
    const bundle = getLoteFromTolProduct(products[0]).find(({ promotionId }) => String(promotionId) === String(id));
    if (!bundle) throw NO_DATA;
    const [from, to] = [bundle.from, bundle.to].map((day) => (day ? dayjs(day, DateFormats.YYYYMMDD) : undefined));
    return { id, products, title: bundle.shortDescription ?? "", from, to };
  },

  getUserProductsSuggested: (): Promise<TolProduct[]> =>
    new TaskGetCatalogState().makeCallWithTokenControl().catch(() => Promise.reject(GENERIC_ERROR)),

  /** Gives products that go with another one. `productId` is that product's code. */
  async getAffinityProductsByCode({ productId, ...query }: Delivery & { productId: string; modeAp: boolean }) {
    const request = { productCode: productId, loadCoupons: true as const, ...query };
    return toPage(await new TaskTolPostProductAffinitiesList().makeCallForAnyone(request));
  },

  /** Gives products to take in place of another one. */
  async getProductAlternatives({ isApMode, ...query }: Delivery & { productCode: string; isApMode: boolean }) {
    const request = { modeAp: isApMode, loadCoupons: true as const, ...query };
    return toPage(await new TaskTolGetProductAlternatives().makeCallForAnyone(request));
  },

  /** Chooses the products whose discount goes into the member's Riviro Deduv. */
  getRiviroDeduvFilter: async (): Promise<ProductFilterValue> => ({
    id: "filter.offerDeferred:true",
    value: "true",
    groupName: "filter.offerDeferred",
    name: TR(I18nConstants.TR_RIVIRO_DEDUV),
  }),

  getNowMoreCheaperCategoryId: () => NOW_CHEAPER_CATEGORY,
};
