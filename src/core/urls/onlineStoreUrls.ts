import { usesNewService } from "#/core/remote-config/RemoteConfig";
import { BuildConfig } from "#/platform/buildConfig";
import { addressOn, type UrlValue } from "./addresses";

/** Each generation of the member service has an online store of its own, which accepts its logins. */
const TOL_BASE_URL = () =>
  usesNewService() ? BuildConfig.BASE_URL_API_TIENDA_ONLINE_TOL_V2 : BuildConfig.BASE_URL_API_TIENDA_ONLINE_TOL_V1;

const TOL_BASE_URL_API = () => `${TOL_BASE_URL()}/api/rest`;

const store = addressOn(TOL_BASE_URL_API);

/** The online store. "%s" and words after a colon are places for the caller to fill with `fillAddress`. */
export const onlineStoreUrls = {
  URL_TOL_GET_TOKEN: () => store`/V3.0/account/token`,
  URL_TOL_POST_EXTERNAL_TOKEN: () => store`/V1.0/account/externaltoken`,
  URL_TOL_USER: () => store`/V1.0/user`,
  URL_GET_SEGMENTS_DIMENSIONS: (userId: UrlValue) => store`/V1.0/user/${userId}/segmentation`,
  /** Stays with the generation known when the app starts, as both publish the same file. */
  URL_PLINDO_MASTERDATA: `${TOL_BASE_URL()}/config.json`,

  URL_TOL_SHOPPING_CATEGORY_MENU: () => store`/V1.0/shopping/category/menu`,
  URL_TOL_GET_CATEGORY_BY_ID: () => store`/V1.0/shopping/category/%s`,
  URL_TOL_GET_CATALOG_GROUPS: () => store`/V1.0/catalog/group`,
  URL_TOL_GET_CATALOG_GROUPS_BY_ID: (id: UrlValue) => store`/V1.0/catalog/group/${id}`,
  URL_TOL_PRODUCTS_ORDER_TYPES: () => store`/V1.0/catalog/orders`,
  URL_TOL_GET_PRODUCTS: () => store`/V1.0/catalog/product`,
  URL_TOL_GET_PRODUCTS_SEARCH: () => store`/V1.0/catalog/searcher/products`,
  URL_TOL_GET_PRODUCT_BY_ID: () => store`/V1.0/catalog/product?productCodes=%s`,
  URL_TOL_GET_PRODUCT_BY_CATEGORY: () => store`/V1.0/catalog/product?categories=%s`,
  URL_TOL_GET_PROMOTION: (promotionId: UrlValue) => store`/V1.0/catalog/product/bundle?promotionId=${promotionId}`,
  /** `query` comes ready: "&name=value" for each field, the values encoded. */
  URL_TOL_PRODUCT_FILTER: (visibleGrid = true, query = "") =>
    store`/V2.0/catalog/product/filter?visibleGrid=${visibleGrid}` + query,
  URL_TOL_GET_PRODUCT_AFFINITIES: () => store`/V1.0/carousel/state/PRODUCT_DETAIL_RIGHT`,
  URL_TOL_GET_PRODUCT_ALTERNATIVES: () => store`/V1.0/carousel/state/PRODUCT_SUBSTITUTION`,
  URL_TOL_GET_CATALOG_STATE_BY_CODE: () => store`/V1.0/carousel/state/VALIDAR_TUS_MAS_COMPRADOS`,
  URL_TOL_GET_SEARCH_RECOMMENDATIONS: (text: UrlValue, limit = 10) =>
    store`/V1.0/catalog/product/tag?q=${text}&limit=${limit}`,
  URL_GET_PLACEHOLDERS: () => store`/V1.0/searcher/attributes`,
  URL_GET_LANDINGS_MENU: () => store`/V1.0/landing/menu/list`,
  URL_GET_LANDINGS_FILTER_VALUE: (code: UrlValue) => store`/V1.0/landing/${code}`,

  URL_TOL_GET_DELIVERY_ADDRES: () => store`/V1.0/user/:userid/deliveryaddress`,
  URL_TOL_POST_SELECT_DELIVERY_ADDRESS: () => store`/V1.0/user/:userId/deliveryaddress/:addressId/select`,
  URL_TOL_GET_ZONES_BY_ZP: () => store`/V1.0/shipping/area`,
  URL_TOL_SHIPPING_METHOD_TIMEZONE: (zone: UrlValue) => store`/V1.0/shipping/area/${zone}/timezone`,
  URL_PROMOTIONAL_CODE_ENABLED: () => store`/V1.0/shipping/config?id=:zoneid`,
  URL_TOL_GET_LIST_OF_COUNTRIES: () => store`/V1.0/commons/country`,
  URL_TOL_GET_LIST_OF_REGIONS: () => store`/V1.0/commons/country/:idCountry/region`,
  URL_TOL_GET_LIST_OF_STREET_TYPE: () => store`/V1.0/commons/streettype`,
  URL_TOL_POST_CHECK_POST_CODE: () => store`/V1.0/commons/zipCode/validate`,
  URL_TOL_POST_GET_LOCATION_BY_POSTAL_CODE: () => store`/V1.0/commons/country/:idCountry/findByCp/:zipCode`,
  URL_TOL_BOOKING: (userId: UrlValue) => store`/V1.0/user/${userId}/booking`,
  URL_TOL_BOOKING_DELETE: (userId: UrlValue, slotId: UrlValue) => store`/V1.0/user/${userId}/booking/${slotId}`,

  URL_TOL_SHOPPING_CART: () => store`/V2.0/shopping/cart`,
  URL_TOL_SHOPPING_CART_ADD_PRODUCT: () => store`/V2.0/shopping/cart/products`,
  URL_TOL_SHOPPING_CART_REMOVE_PRODUCT: () => store`/V2.0/shopping/cart/products`,
  URL_TOL_SHOPPING_CART_COUPON: () => store`/V2.0/shopping/cart/coupon`,
  URL_TOL_SHOPPING_DELETE_NOT_PURCHASABLE_PRODUCTS: (id: UrlValue) =>
    store`/V2.0/shopping/cart/product/notPurchasable/${id}`,
  URL_TOL_GET_USER_COUPONS: () => store`/V2.0/user/coupons`,
  URL_TOL_GET_USER_COUPONS_IMPORT: () => store`/V1.0/user/coupons/import`,
  URL_TOL_VALIDATE_PROMOTIONAL_CODE: () => store`/V1.0/user/coupons/promotionalcode/:code`,

  URL_TOL_POST_CHECKOUT: () => store`/V1.0/order/process/checkout`,
  URL_TOL_POST_CHECKOUT_AP: () => store`/V1.0/order/process/checkoutAP`,
  URL_TOL_GET_PAYMENT_METHODS: () => store`/V1.0/payment/method`,
  URL_TOL_GET_USER_CARDS: () => store`/V1.0/user/cards`,
  URL_TOL_DELETE_USER_CARDS: () => store`/V1.0/user/cards/%s`,

  URL_TOL_MY_SHOPPING_ORDERS: () => store`/V1.0/user/orders`,
  URL_TOL_MY_SHOPPING_ORDER_DETAIL: () => store`/V1.0/user/orders/:id`,
  URL_TOL_MY_SHOPPING_ORDER_CHECK_ADD: (orderId: UrlValue) => store`/V1.0/user/orders/${orderId}/add`,
  URL_TOL_MY_SHOPPING_ORDER_CHECK_CANCEL: (orderId: UrlValue) => store`/V1.0/user/orders/${orderId}/cancel`,
  URL_TOL_MY_SHOPPING_ORDER_CANCEL: (orderId: UrlValue) => store`/V1.0/user/orders/${orderId}`,
  URL_TOL_TIMESLOT_MODIFY: () => store`/V1.0/user/orders/:id/timeslot/modify`,

  URL_TOL_GET_USER_SHOPPING_LIST: () => store`/V1.0/shoppinglist`,

  URL_TOL_GET_SMART_LIST: (name: UrlValue) => store`/V1.0/smart/list/name/${name}`,
  URL_TOL_GET_SMART_LIST_ADD_PRODUCT: (listId: UrlValue) => store`/V1.0/smart/list/${listId}/product`,
  URL_TOL_GET_SMART_LIST_MODIFY_PRODUCT: (listId: UrlValue, itemId: UrlValue) =>
    store`/V1.0/smart/list/${listId}/product/${itemId}`,
  URL_TOL_GET_SMART_LIST_DELETE_PRODUCT: (listId: UrlValue, itemId: UrlValue) =>
    store`/V1.0/smart/list/${listId}/product/${itemId}`,
  URL_TOL_GET_SMART_LIST_DELETE_ALL_PRODUCTS: (listId: UrlValue) => store`/V1.0/smart/list/${listId}`,
};
