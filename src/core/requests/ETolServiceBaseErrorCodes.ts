/** Why a call to the online store failed; the last three are the store's own codes for a placed order. */
export const ETolServiceBaseErrorCodes = {
  NO_LOGGED_USER: "NO_LOGGED_USER",
  TOKEN_ERROR: "TOKEN_ERROR",
  GENERAL_ERROR: "GENERAL_ERROR",
  NO_LOADED_INITIAL_DATA: "NO_LOADED_INITIAL_DATA",
  NO_INTERNET: "NO_INTERNET",
  YA_SE_HA_REALIZADO_UNA_MODIFICACION_64: "64",
  YA_SE_ESTA_PREPARANDO_65: "65",
  NO_SE_PUEDE_MODIFCAR_EL_PEDIDO_66: "66",
} as const;
