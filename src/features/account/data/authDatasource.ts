import { Platform } from "react-native";
import { EServiceErrorCodes } from "#/core/model/EServiceErrorCodes";
import { RemoteConfig } from "#/core/remote-config/RemoteConfig";
import { heldMember } from "#/core/state/heldMember";
import { ApiUrls } from "#/core/urls/ApiUrls";
import { getLocale } from "#/i18n/locale";
import { BuildConfig } from "#/platform/buildConfig";
import type { TokenAnswer } from "../api/identityCalls";
import {
  TaskGetAccessTokenWithAuthCode,
  TaskGetAccessTokenWithRefreshToken,
  TaskGetTokenIAM,
  TaskGetUserIAMId,
  TaskPatchUserPassword,
} from "../api/identityCalls";

/** A member's tokens at the identity provider. */
export type UserAuth = { token: string; refreshToken: string; expire: Date };

/** The addresses by which the app opens and follows the identity provider's login page. */
export type LoginWebviewConfig = {
  uri: string;
  redirectUrl: string;
  logoutUrl: (token: string) => string;
  /** Where the page goes when the member cancels. */
  abortUrl: string;
};

const PATCH_SCHEMAS = ["urn:ietf:params:scim:api:messages:2.0:PatchOp", "urn:ietf:params:scim:schemas:core:2.0:User"];

function toUserAuth({ access_token, refresh_token, expires_in }: TokenAnswer): UserAuth {
  // An answer without both tokens must not overwrite the stored ones.
  if (!access_token || !refresh_token) throw EServiceErrorCodes.GENERIC_ERROR;
  return {
    token: access_token,
    refreshToken: refresh_token,
    expire: new Date(Date.now() + expires_in * 1000),
  };
}

/**
 * Phones open the login page in private mode. A browser would remember the login, and let the next member in with it.
 */
const FRESH_LOGIN = Platform.OS === "web" ? "&prompt=login" : "";

/** The member's login at the identity provider. */
export const authDatasource = {
  getLoginWebviewConfig(): LoginWebviewConfig {
    const { clientId, redirectURI, abortUri } = RemoteConfig.getIAMConfigForLoginV2();
    const client = `client_id=${encodeURIComponent(clientId)}&response_type=code&scope=openid+email+profile`;
    const page = `redirect_uri=${encodeURIComponent(redirectURI)}&lang=${getLocale()}`;
    return {
      uri: `${BuildConfig.BASE_URL_TOL_IAM}/oauth2/authorize?${client}&${page}${FRESH_LOGIN}`,
      redirectUrl: redirectURI,
      logoutUrl: (token: string) => ApiUrls.URL_TOL_IAM_AUTH_LOGOUT_WEBVIEW(token, redirectURI),
      abortUrl: abortUri,
    };
  },

  async getUserAuthByCode(code: string) {
    const { clientId, clientSecret, redirectURI } = RemoteConfig.getIAMConfigForLoginV2();
    const request = new TaskGetAccessTokenWithAuthCode({
      grant_type: "authorization_code",
      client_id: clientId,
      client_secret: clientSecret,
      redirect_uri: redirectURI,
      code,
    });
    return toUserAuth(await request.executeAsPromise());
  },

  async getUserAuthByRefreshToken(refreshToken: string) {
    const request = new TaskGetAccessTokenWithRefreshToken({
      refresh_token: refreshToken,
      grant_type: "refresh_token",
    });
    return toUserAuth(await request.executeAsPromise());
  },

  async setUserPassword(password: string) {
    const { clientId, clientSecret } = RemoteConfig.getIAMConfigForLoginV2();
    const { token_type, access_token } = await new TaskGetTokenIAM({
      grant_type: "client_credentials",
      client_id: clientId,
      client_secret: clientSecret,
    }).executeAsPromise();
    const authorization = `${token_type} ${access_token}`;

    const email = heldMember()?.datosPersonales.contacto.email ?? "";
    const filter = `emails+Eq+${encodeURIComponent(email)}`;
    const { totalResults, Resources } = await new TaskGetUserIAMId({ filter }, authorization).executeAsPromise();
    const id = Resources?.[0]?.id;
    if (!totalResults || !id) throw EServiceErrorCodes.NO_DATA;

    const patch = { schemas: PATCH_SCHEMAS, Operations: [{ op: "replace" as const, value: { password } }] };
    await new TaskPatchUserPassword(id, patch, authorization).executeAsPromise();
  },
};
