import { RemoteConfig, usesNewService } from "#/core/remote-config/RemoteConfig";
import { AppStore } from "#/core/state/AppStore";
import { type TolUserToken, TolUserTokenSliceActions } from "#/core/state/TolUserTokenReducer";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { fieldsText } from "#/core/urls/addresses";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { Base64Codec } from "./Base64Codec";
import { CancellableGenericRequest } from "./CancellableGenericRequest";
import { METHOD } from "./METHOD";

/** Gets the member a token of the online store, by the login at the identity provider or at the old member service. */
export class TaskTolPostToken extends CancellableGenericRequest<TolUserToken> {
  constructor() {
    super(
      METHOD.METHOD_POST,
      usesNewService() ? ApiUrls.URL_TOL_POST_EXTERNAL_TOKEN() : ApiUrls.URL_TOL_GET_TOKEN(),
      TR(I18nConstants.TR_HA_OCURRIDO_UN_ERROR_INESPERADO),
    );
    this.setNoConnectionMessage(I18nConstants.TR_NO_HAY_CONEXION_A_INTERNET);
    if (usesNewService()) {
      this.addHeader("Content-Type", "application/json");
      this.addHeader("Accept", "application/json");
    } else {
      this.addHeader("Content-Type", "application/x-www-form-urlencoded");
      this.addHeader("Authorization", `Bearer ${RemoteConfig.getTOLLoginToken()}`);
    }
  }

  override getRequest() {
    const { userLogin, userData } = AppStore.getState().UserReducer;
    if (usesNewService()) return { externalToken: userLogin.token, refreshToken: userLogin.refresh_token };
    return fieldsText({
      username: userData?.datosPersonales?.documentoIdentidad ?? "",
      password: userLogin.password,
      grant_type: "password",
      client_id: "vhg-td",
    });
  }

  override parseResponse(answer: Omit<TolUserToken, "tolUserId">) {
    const token = { ...answer, tolUserId: readStoreUserId(answer.access_token) };
    AppStore.dispatch(TolUserTokenSliceActions.onSetData({ responseData: token }));
    return token;
  }
}

/**
 * The token is a JWT. Its middle part says whose it is, in Base64 that may be the URL-safe kind. The id may come as a
 * number, and iPhones send no call with a header that is one.
 */
function readStoreUserId(accessToken: string): string {
  const payload = accessToken.split(".")[1].replace(/-/g, "+").replace(/_/g, "/");
  return String(JSON.parse(Base64Codec.atob(payload)).tolId);
}
