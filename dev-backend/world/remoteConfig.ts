export type RemoteConfigValues = Record<string, string | number | boolean>;

/**
 * The chain's settings for the app. An empty version asks for no update and announces none. Text and address of a forced
 * update (`tol_update_…`) are not set: the app then has its own. The addresses of the login
 * page depend on the caller and are added when the values are read.
 */
export const createRemoteConfig = (): RemoteConfigValues => ({
  ob_api_version: "V1",
  maintenance: false,
  maintenance_es: "Estamos mejorando la aplicación. Volvemos en unos minutos.",
  maintenance_va: "Estem millorant l’aplicació. Tornem en uns minuts.",
  maintenance_whitelist: "",
  tol_min_version_android: "",
  tol_min_version_ios: "",
  app_new_version_android: "",
  app_new_version_ios: "",
  app_new_version_text_es: "Ya puedes usar la nueva versión, más rápida y más cómoda.",
  app_new_version_text_ca: "Ja pots usar la nova versió, més ràpida i més còmoda.",
  app_new_version_url_android: "",
  app_new_version_url_ios: "",
  iam_client_id: "ruvizi-app",
  iam_client_secret: "development",
  usuario_iam: "",
  api_login_ruvizi_token: "development",
  api_login_tol_token: "development",
  smart_list_name: "smartlist",
  smart_list_search_product: 10,
  next_gift_voucher_days_to_block_data: 0,
  max_number_of_online_ticket_request: 2,
  tol_banner_enabled: false,
  tol_banner_text_es: "",
  tol_banner_text_ca: "",
});
