import { getLocale } from "#/i18n/locale";
import { BuildConfig } from "#/platform/buildConfig";
import { addressOn, fieldsText, type UrlValue } from "./addresses";

const panel = BuildConfig.BASE_URL_PANEL_RUVIZI;
const favourites = BuildConfig.BASE_URL_FAVORITOS;
const turns = BuildConfig.BASE_URL_WAVE_TEC;
const receipts = BuildConfig.BASE_URL_NMT;
const events = `${BuildConfig.TARGET_ONE_BASE_URL}/rest/events/${BuildConfig.TARGET_ONE_SITE_KEY}`;

const shops = addressOn(() => BuildConfig.BASE_URL_RUVIZI_ES);
const identity = addressOn(() => BuildConfig.BASE_URL_TOL_IAM);

type Search = { q: UrlValue; page: UrlValue; user: UrlValue; session: UrlValue; lang: UrlValue };
type FoundProduct = Search & { productId: UrlValue; position: UrlValue; title: UrlValue };

/** An address that reports what somebody did with the results of a search. */
const searchEvent = (action: string, fields: Record<string, UrlValue>) =>
  `${BuildConfig.EMPATHY_URL}/${action}?${fieldsText({ ...fields, user_type: "recurrent", scope: "app" })}`;

/** The service asks for the web page on which the product was found, but the app has none. */
const noPage = { url: " ", follow: false };

/** The chain's other services and the outside ones. "%s" is a place for the caller to fill with `fillAddress`. */
export const chainUrls = {
  URL_SERVICES_SHOPS_GET_ALL: () => shops`/services/shops/getAll/${getLocale()}`,
  URL_SERVICES_SHOPS_GET_BY_IP: (ip: UrlValue) => shops`/services/shops/getShopByIp/${getLocale()}/${ip}`,

  URL_NOTIFICATIONS: `${panel}/api/customers/list_notifications`,
  URL_READ_NOTIFICATIONS: `${panel}/api/customers/%s/notification_read/%s`,
  URL_BANNERS: `${panel}/api/%s/banners%s`,
  URL_STATISTICS_SCREEN: `${panel}/api/customers/%s/screen_time`,
  URL_STATISTICS_NEW_CUSTOMER: `${panel}/api/customers/%s/new_customer`,
  URL_STATISTICS_LOGOUT: `${panel}/api/customers/%s/logout`,

  URL_FAV_PERMISSION: `${favourites}/app/permissions`,
  URL_FAV_CATEGORIES: `${favourites}/app/category/index`,
  URL_FAV_PRODUCTS: `${favourites}/app/product/index`,
  URL_FAV_ADD_PRODUCT: `${favourites}/app/product/%s/addToFavourites`,
  URL_FAV_REMOVE_PRODUCT: `${favourites}/app/product/%s/removeFromFavourites`,

  /** The counter turns take their fields behind the address, joined by "|". */
  URL_TURN_GET_CATEGORIES: `${turns}/GetCategoriesByBranch/`,
  URL_TURN_TICKET_INFO: `${turns}/TicketInfo/`,
  URL_TURN_SERVICE_INFO: `${turns}/ServiceInfo/`,
  URL_TURN_ISSUE_TICKET: `${turns}/IssueTicket/`,
  URL_TURN_CANCEL_TICKET: `${turns}/CancelTicket/`,

  URL_GET_TICKETS: `${receipts}/api/tickets`,
  URL_SHOW_TICKET: `${receipts}/app/detailticket.html`,

  URL_TOL_IAM_AUTH: () => identity`/oauth2/token`,
  URL_TOL_IAM_AUTH_REFRESH: () => identity`/oauth2/token?scope=openid`,
  URL_TOL_IAM_GET_TOKEN: () => identity`/oauth2/token?scope=internal_user_mgt_list+internal_user_mgt_update`,
  URL_TOL_IAM_GET_USER_ID: () => identity`/scim2/Users`,
  URL_TOL_IAM_PATCH_PASSWORD: (userId: UrlValue) => identity`/scim2/Users/${userId}`,
  URL_TOL_IAM_AUTH_LOGOUT_WEBVIEW: (token: UrlValue, redirectURI: UrlValue) =>
    identity`/oidc/logout?id_token_hint=${token}&post_logout_redirect_uri=${redirectURI}`,

  URL_TARGET_ONE_MANTHAN: `${events}/eventGeneric`,
  URL_TARGET_ONE_MANTHAN_NOTIFICATION: `${events}/eventAppNotification`,

  URL_EMPATHY_QUERY: (search: Search & { totalHits: UrlValue; origin: UrlValue }) => searchEvent("query", search),
  URL_EMPATHY_CLICK: (product: FoundProduct) => searchEvent("click", { ...product, ...noPage }),
  URL_EMPATHY_ADD_2_CARD: (product: FoundProduct) => searchEvent("add2cart", { ...product, ...noPage }),
  URL_EMPATHY_CHECKOUT: (product: FoundProduct & { transactionId: UrlValue }) =>
    searchEvent("checkout", { ...product, ...noPage }),
};
