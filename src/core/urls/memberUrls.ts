import { BuildConfig } from "#/platform/buildConfig";
import { addressOn, type UrlValue } from "./addresses";

const v1 = BuildConfig.BASE_URL_DEVIVOZ;
const v2 = addressOn(() => BuildConfig.BASE_URL_DEVIVOZ_NEW);

/** The club's member service. In the addresses of the old generation, upper and lower case matter. */
export const memberUrls = {
  URL_LOGIN: `${v1}/V1_auth/login_v2`,
  URL_GET_USER: `${v1}/V1_Account/getSocio`,
  URL_UPDATE_USER: `${v1}/V1_Account/updateUser`,
  URL_CHANGE_PASSWORD: `${v1}/V1_Account/changePassword`,
  URL_RECOVER_PASSWORD: `${v1}/V1_Account/resetPass`,
  URL_GET_COMMUNICATION_CHANNEL: `${v1}/V1_Account/getCanalComunicacion`,
  URL_CHANGE_COMMUNICATION_CHANNEL: `${v1}/V1_Account/changeCanalComunicacion`,
  URL_GET_RIVIRO_DEDUV_DISCOUNTS: `${v1}/V1_Account/getRiviroDeduv`,
  URL_GET_CHEQUES: `${v1}/V1_account/getCheques`,
  URL_OFFER_MONTH: `${v1}/V1_Ofertas/ofertastipo`,
  /** "%s": the member's token, then the scanned code. */
  URL_ADD_QR: `${v1}/V1_Ofertas/put_capturaQr?token=%s&vale=%s`,
  URL_GET_COUNTRIES: `${v1}/V1_sistemas/getPaises`,
  URL_GET_PROVINCES: `${v1}/V1_sistemas/getProvincias`,
  URL_GET_CITIES: `${v1}/V1_sistemas/getMunicipios`,
  URL_GET_STREET_TYPES: `${v1}/V1_sistemas/getTipoVias`,
  URL_HELP_VIDEOS: `${v1}/V1_sistemas/getAyudas`,
  URL_SHOPS_LIST: `${v1}/V1_shops/getAll`,
  URL_TURN_SHOP: `${v1}/V1_Shops/getShopByIp`,

  URL_APP_SOCIO: () => v2`/rest/app/socio`,
  URL_APP_CUPONES_AHORRO: () => v2`/rest/app/cupones-ahorro`,
  URL_APP_MIS_FAVORITOS: () => v2`/rest/app/mis-favoritos`,
  URL_APP_CHEQUE_REGALO: () => v2`/rest/app/cheque-regalo`,
  URL_APP_RIVIRO_DEDUV: () => v2`/rest/app/riviro-deduv`,
  URL_APP_PAISES: () => v2`/rest/app/paises`,
  URL_APP_POBLACION: () => v2`/rest/app/poblacion`,
  URL_APP_CALLEJERO: () => v2`/rest/app/callejero-cp`,
  URL_APP_TIPO_VIAS: () => v2`/rest/app/tipo-vias`,
  URL_APP_BUSQUEDA_VIAS: () => v2`/rest/app/via-tipo`,
  URL_APP_SELECCION_FAVORITOS_PERIODO: () => v2`/rest/app/seleccion-favoritos-periodo`,
  URL_APP_SELECCION_FAVORITOS: (date: UrlValue) => v2`/rest/app/seleccion-favoritos?fecha=${date}`,
  URL_APP_SELECCION_FAVORITOS_PRODUCTOS: () => v2`/rest/app/seleccion-favoritos-productos`,
  URL_APP_SELECCION_FAVORITOS_PRODUCTOS_ADD_REMOVE: (period: UrlValue, products: UrlValue) =>
    v2`/rest/app/seleccion-favoritos-productos?periodo=${period}&articulos=${products}`,
  URL_APP_CAPTURA_QR: () => v2`/rest/app/captura-qr`,
  URL_APP_CANALES: () => v2`/rest/app/canales`,
  URL_APP_FAMILIAS: () => v2`/rest/app/familias`,
  URL_EMAILS_PENDIENTES: () => v2`/rest/app/emails-pendientes`,
};
