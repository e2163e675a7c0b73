import type { TolProduct } from "#/features/catalogue/model/TolProduct";
import { storeLanguage } from "#/i18n/locale";
import { getDeviceFacts } from "#/platform/device";
import type { Id } from "../model/Id";
import { AppStore } from "../state/AppStore";
import { ApiUrls } from "../urls/ApiUrls";
import { TaskSendSearchReport } from "./TaskSendSearchReport";

let actualQuery = "";
/** The code of the product whose opening was reported last. */
let lastClick: string | undefined;

let visit: { user: string; session: string } | undefined;

function getVisit() {
  if (!visit) {
    const user = getDeviceFacts().buildId || String(Math.random());
    visit = { user, session: `${user} - ${Math.random()}` };
  }
  return visit;
}

const send = (url: string) => new TaskSendSearchReport(url).executeAsPromise();

const commonFields = () => ({ ...getVisit(), lang: storeLanguage() });

const idInZone = ({ id }: TolProduct) => `${id}-${AppStore.getState().TolUserDataReducer.selectedZoneId}`;

const isFoundBySearch = (product?: TolProduct): product is TolProduct & Required<Pick<TolProduct, "empathy">> =>
  actualQuery !== "" && product?.empathy !== undefined;

/** Tells the product search what members do with its results. Callers ignore failures. */
export const EmpathyQueryAnalytics = {
  /** Reports the first page of a new search. */
  async logQuery(query: string, page = 0, totalHits = 0, origin = "default"): Promise<void> {
    if (page !== 0 || !query || query === actualQuery) return;
    actualQuery = query;
    lastClick = undefined;
    try {
      await send(ApiUrls.URL_EMPATHY_QUERY({ totalHits, page, q: query, ...commonFields(), origin }));
    } catch (failure) {
      actualQuery = "";
      throw failure;
    }
  },

  /** Reports that a found product was opened. */
  async logClick(product?: TolProduct): Promise<void> {
    if (!isFoundBySearch(product)) return;
    const { code, empathy, productData } = product;
    const found = { q: actualQuery, ...empathy, productId: idInZone(product), title: productData.name };
    await send(ApiUrls.URL_EMPATHY_CLICK({ ...found, ...commonFields() }));
    lastClick = code;
  },

  /** Reports that a found product went into the cart, which counts as opening it too. */
  async logAdd2Card(product?: TolProduct): Promise<void> {
    if (!isFoundBySearch(product)) return;
    const { code, empathy, productData } = product;
    if (lastClick !== code) await EmpathyQueryAnalytics.logClick(product);
    const found = { q: actualQuery, ...empathy, productId: code, title: productData.name };
    await send(ApiUrls.URL_EMPATHY_ADD_2_CARD({ ...found, ...commonFields() }));
  },

  deleteClickData() {
    lastClick = undefined;
  },

  /** Reports the bought products that a search had found, one after the other. */
  async trackCheckout(products: TolProduct[], transactionId: Id): Promise<void> {
    for (const product of products) {
      const { searchTerm, name } = product.productData;
      if (!searchTerm) continue;
      const { position, page } = product.empathy ?? { position: 0, page: 0 };
      const found = { q: searchTerm, page, productId: idInZone(product), position, title: name };
      await send(ApiUrls.URL_EMPATHY_CHECKOUT({ ...found, ...commonFields(), transactionId })).catch(() => {});
    }
  },
};
